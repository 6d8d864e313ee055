import CameraIcon from '@mui/icons-material/PhotoCameraOutlined';
import { useTranslation } from 'react-i18next';
import { SpeedDial, type SpeedDialAction } from '../../../controls/buttons/SpeedDial';
import { lookOf, ResourceKind } from '../../../controls/pictures/recordKinds';

type Created = 'Visit' | 'Note' | 'Collection' | 'Order' | 'Litigation' | 'Contact';

type CreationSpeedDialProps = Partial<
  Record<`canCreate${Created}`, boolean> & Record<`onCreate${Created}`, () => void>
> & {
  /** Shows the button. Without it nothing renders. */
  showFabs?: boolean;
  disabled?: boolean;
  /** Offers gallery and camera. They click the inputs of the screen's picture button, which must be on the page. */
  showAddPhotos?: boolean;
  /** Further entries, shown after the records named above. */
  others?: readonly SpeedDialAction[];
};

const creations: readonly { created: Created; text: string; color?: string }[] = [
  { created: 'Visit', text: 'visit' },
  { created: 'Note', text: 'note' },
  { created: 'Collection', text: 'collection' },
  { created: 'Order', text: 'order' },
  { created: 'Litigation', text: 'litigation' },
  { created: 'Contact', text: 'contact', color: 'var(--action)' },
];

const pictureSources = [
  { text: 'gallery', Icon: lookOf(ResourceKind.Media).Glyph, inputId: 'media-gallery' },
  { text: 'camera', Icon: CameraIcon, inputId: 'media-camera' },
];

/** The round button of the compact screens. It opens a menu of everything that can be added. */
export function CreationSpeedDial(props: CreationSpeedDialProps) {
  const { t } = useTranslation();
  const records = creations
    .filter(({ created }) => props[`canCreate${created}`])
    .map(({ created, text, color }): SpeedDialAction => {
      const { Glyph, color: kindColor } = lookOf(ResourceKind[created]);
      const onClick = () => props[`onCreate${created}`]?.();
      return { label: t(text), icon: <Glyph />, color: color ?? kindColor, onClick };
    });
  const pictures = (props.showAddPhotos ? pictureSources : []).map(({ text, Icon, inputId }) => ({
    label: t(text),
    icon: <Icon />,
    onClick: () => document.getElementById(inputId)?.click(),
  }));
  return (
    <SpeedDial
      label={t('create')}
      actions={[...records, ...(props.others ?? []), ...pictures]}
      hidden={!props.showFabs}
      disabled={props.disabled}
      testId="creation-speed-dial"
    />
  );
}
