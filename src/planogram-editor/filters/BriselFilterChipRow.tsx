import Chip from '@mui/material/Chip';
import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { keysOf } from '../../core/values/objects';
import type { TextFilter } from './FilterMenu';

const Row = styled('ul')({
  display: 'flex',
  flexWrap: 'wrap',
  gap: '0.2rem',
  margin: 0,
  padding: '0.5rem 0 0',
  listStyle: 'none',
  '& li': { maxWidth: '100%' },
});

const FilterChip = styled(Chip)({
  position: 'relative',
  height: 30,
  '&, &.MuiChip-clickable:hover, &.Mui-focusVisible': { color: 'white', backgroundColor: 'var(--text-secondary)' },
  '& .MuiChip-deleteIcon, & .MuiChip-deleteIcon:hover': { color: 'white' },
  '&::after': { content: '""', position: 'absolute', inset: '-8px 0' },
});

interface BriselFilterChipRowProps<Filter> {
  applied: Filter;
  apply: (filter: Filter) => void;
  /** Gives a condition's name and value as the user reads them. */
  describe: (key: keyof Filter) => [name: string, value: string];
}

/** A list's conditions as chips. A tap anywhere on a chip removes it: its cross alone is too small for a finger. */
export function BriselFilterChipRow<Filter extends TextFilter<Filter>>({
  applied,
  apply,
  describe,
}: BriselFilterChipRowProps<Filter>) {
  const { t } = useTranslation();
  const keys = keysOf(applied).filter((key) => applied[key]);
  if (keys.length === 0) return null;

  return (
    <Row>
      {keys.map((key) => {
        const label = describe(key).join(' : ');
        const remove = () => apply({ ...applied, [key]: '' });
        return (
          <li key={key}>
            <FilterChip
              size="small"
              variant="outlined"
              label={label}
              aria-label={`${t('customer:clear-search')} ${label}`}
              onClick={remove}
              onDelete={remove}
            />
          </li>
        );
      })}
    </Row>
  );
}
