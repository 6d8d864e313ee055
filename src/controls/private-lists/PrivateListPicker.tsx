import AddIcon from '@mui/icons-material/Add';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../buttons/AppButton';
import { DividedListRow } from '../lists/ListRows';
import { pressable } from '../lists/pressable';
import { tintUnderMouse } from '../lists/underMouse';
import type { PrivateList } from './privateList';

interface PrivateListPickerProps<List> {
  listBag: List[];
  selected?: List;
  select: (bag: List) => void;
}

const ScrollingList = styled('div')({ maxHeight: '60vh', overflowY: 'auto' });

const Row = styled('div')({
  padding: '0.75rem 1rem',
  borderBottom: '1px solid var(--divider)',
  cursor: 'pointer',
  overflowWrap: 'anywhere',
  ...tintUnderMouse,
  '&[aria-pressed="true"]': { background: 'var(--blue-selection)' },
});

/** The user's lists, to choose the one that takes the customer or product. */
export function PrivateListPicker<List extends PrivateList>({
  listBag,
  selected,
  select,
}: PrivateListPickerProps<List>) {
  const { t } = useTranslation();
  if (listBag.length === 0) {
    return (
      <Typography sx={{ padding: '1rem', textAlign: 'center', color: 'var(--text-disabled)' }}>
        {t('no-bags-available')}
      </Typography>
    );
  }
  return (
    <ScrollingList>
      {listBag.map((bag) => (
        <Row key={bag['id-resource']} {...pressable(() => select(bag))} aria-pressed={bag === selected}>
          <Typography sx={{ fontWeight: 700 }}>{bag.name}</Typography>
          <Typography variant="body2" style={{ color: 'var(--text-secondary)' }}>
            {bag.note}
          </Typography>
        </Row>
      ))}
    </ScrollingList>
  );
}

export function CreateListButton({ setIsCreatingNewBag }: { setIsCreatingNewBag: (isCreating: true) => void }) {
  const { t } = useTranslation();
  return (
    <DividedListRow style={{ justifyContent: 'center' }}>
      <AppButton startIcon={<AddIcon />} onClick={() => setIsCreatingNewBag(true)}>
        {t('create-list')}
      </AppButton>
    </DividedListRow>
  );
}
