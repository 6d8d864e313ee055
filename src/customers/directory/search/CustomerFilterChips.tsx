import Chip from '@mui/material/Chip';
import { ListFilterChipRow } from '../../../controls/filters/FilterChips';
import { keysOf } from '../../../core/values/objects';
import { customerFilterLabel } from './customerFilterForm';
import type { CustomerFilterKey } from './customerQuery';
import type { CustomerSearchState } from './useCustomerSearch';

interface CustomerFilterChipsProps {
  search: CustomerSearchState;
  /** Filters that get no chip, because they show elsewhere. */
  except: readonly CustomerFilterKey[];
  /** Shows only the value of a filter, without its name. */
  isShort?: boolean;
}

/** A chip for each filter in use, to remove it. */
export function CustomerFilterChips({ search, except, isShort }: CustomerFilterChipsProps) {
  const { filter, removeFilter } = search;
  const keys = keysOf(filter).filter((key) => !except.includes(key));
  if (keys.length === 0) return null;
  return (
    <ListFilterChipRow>
      {keys.map((key) => (
        <li key={key}>
          <Chip
            variant="outlined"
            size="small"
            label={isShort ? filter[key] : `${customerFilterLabel(key)} : ${filter[key]}`}
            onDelete={() => removeFilter(key)}
          />
        </li>
      ))}
    </ListFilterChipRow>
  );
}
