import Typography from '@mui/material/Typography';
import { type ComponentType, type CSSProperties, type PropsWithChildren, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { kindSquare } from '../pictures/RecordKindIcon';
import { ExpandableSectionAccordion } from './ExpandableSectionAccordion';
import { ShowMoreButton } from './ShowMoreButton';

interface TitleProps {
  title: string;
  Icon?: ComponentType<{ style?: CSSProperties }>;
  count?: number;
  hideCount?: boolean;
  /** Offers "show all" when there is something to show. */
  showMore?: boolean;
  onClickShowMore?: () => void;
}

function CollapsibleSectionTitle({ title, Icon, count = 0, hideCount }: TitleProps) {
  return (
    <Typography
      component="span"
      sx={{ display: 'flex', alignItems: 'center', gap: '0.5rem', minWidth: 0, fontWeight: 700 }}
    >
      {Icon && <Icon style={{ ...kindSquare, boxSizing: 'border-box', color: 'var(--text-tertiary)' }} />}
      <span style={{ overflow: 'hidden', textOverflow: 'ellipsis' }}>
        {title}
        {!hideCount && <small style={{ color: 'var(--text-tertiary)' }}> ({count})</small>}
      </span>
    </Typography>
  );
}

function ShowAll({ title, count = 0, showMore, onClickShowMore }: TitleProps) {
  const { t } = useTranslation();
  if (!showMore || count <= 0) return null;
  return <ShowMoreButton text={t('show-all')} section={title} onClick={onClickShowMore} />;
}

interface CollapsibleSectionProps extends TitleProps {
  /** Decides whether the section is open, in place of its own state. */
  expandedOverride?: boolean;
  /** Called with the opposite of `expandedOverride` when the user presses the header. */
  setExpandedOverride?: (expanded: boolean) => void;
  sectionStyle?: CSSProperties;
  headerStyle?: CSSProperties;
  bodyStyle?: CSSProperties;
}

/** A titled section, open at first, with the number of records in it. */
export function CollapsibleSection(props: PropsWithChildren<CollapsibleSectionProps>) {
  const { expandedOverride, setExpandedOverride, sectionStyle, headerStyle, bodyStyle, children, ...title } = props;
  const [isOpen, setIsOpen] = useState(true);
  return (
    <ExpandableSectionAccordion
      expanded={expandedOverride ?? isOpen}
      toggle={() => {
        setIsOpen(!isOpen);
        setExpandedOverride?.(!expandedOverride);
      }}
      header={<CollapsibleSectionTitle {...title} />}
      aside={<ShowAll {...title} />}
      style={sectionStyle}
      headerStyle={{ minHeight: 44, ...headerStyle }}
      bodyStyle={bodyStyle}
    >
      {children}
    </ExpandableSectionAccordion>
  );
}

type PlainTitle = Omit<TitleProps, 'hideCount' | 'showMore'>;

/** A titled section, open at first, that does not show the number of its records. */
export const SectionAccordion = (props: PropsWithChildren<PlainTitle & CollapsibleSectionProps>) => (
  <CollapsibleSection {...props} hideCount showMore={Boolean(props.onClickShowMore)} />
);
