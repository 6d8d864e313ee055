import TuneIcon from '@mui/icons-material/Tune';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { type ReactNode, Suspense, useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { FormElements } from '../../controls/forms/formValues';
import { lazyComponent } from '../../controls/lazyComponent';

// Loaded lazily, because forms are large and most lists are used without one.
const FilterFormSheet = lazyComponent(
  async () => (await import('../../controls/filters/FilterFormSheet')).FilterFormSheet,
);

interface AdvancedFilterButtonProps {
  advancedSearchFormElements: FormElements;
  /** Called with the filled fields, trimmed. The first argument is for screens that also search by a free text. */
  onSubmitResearch: (text: undefined, values: Record<string, string>) => void;
  clearAdvancedResearchData?: () => void;
  /** The chips of the filters in use. When given, the button shows how many fields are filled. */
  chipComponent?: ReactNode;
  zIndex?: number;
  whiteBg?: boolean;
  iconHeight?: string;
  customFontSize?: string;
  customHeight?: string;
}

const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem', whiteSpace: 'nowrap' });

const FilterButton = styled(ButtonBase)({
  gap: '0.4rem',
  padding: '0 0.75rem',
  borderRadius: 16,
  border: '0.8px solid var(--dark-light)',
  color: 'var(--dark-light)',
  fontFamily: 'inherit',
  // Makes the touch target larger than the drawn button.
  '&::after': { content: '""', position: 'absolute', inset: '-9px 0' },
});

const Count = styled('span')({
  minWidth: 18,
  height: 18,
  borderRadius: 9,
  fontSize: 12,
  lineHeight: '18px',
  color: '#fff',
  background: 'var(--action)',
});

const ResetLink = styled(ButtonBase)({
  minHeight: 44,
  fontFamily: 'inherit',
  fontSize: '0.875rem',
  color: 'var(--text-link)',
  '&:hover, &.Mui-focusVisible': { textDecoration: 'underline' },
});

/** The button that opens a form to filter a list, with the number of filled fields. */
export function AdvancedFilterButton(props: AdvancedFilterButtonProps) {
  const { advancedSearchFormElements: elements, clearAdvancedResearchData: clear, chipComponent } = props;
  const { customHeight = '1.75rem', customFontSize = '0.875rem', iconHeight = '1.1rem' } = props;
  const { t } = useTranslation();
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const filled = elements.filter((field) => field && field.value !== null && field.value !== undefined).length;
  const shownCount = chipComponent ? filled : 0;

  return (
    <Row>
      <FilterButton
        aria-haspopup="dialog"
        aria-expanded={anchor !== null}
        onClick={(event) => setAnchor(anchor ? null : event.currentTarget)}
        style={{ height: customHeight, fontSize: customFontSize, background: props.whiteBg ? '#fff' : undefined }}
      >
        <TuneIcon style={{ width: iconHeight, height: iconHeight }} />
        {t('filtres')} {shownCount > 0 && <Count>{shownCount}</Count>}
      </FilterButton>
      {clear && filled > 0 && <ResetLink onClick={clear}>{t('reset-all')}</ResetLink>}
      {anchor && (
        <Suspense>
          <FilterFormSheet
            title={t('filtres')}
            anchor={anchor}
            close={() => setAnchor(null)}
            elements={elements}
            submit={(values) => props.onSubmitResearch(undefined, values)}
            clear={clear}
            zIndex={props.zIndex}
          />
        </Suspense>
      )}
    </Row>
  );
}
