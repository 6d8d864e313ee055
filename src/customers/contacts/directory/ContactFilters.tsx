import Chip from '@mui/material/Chip';
import { ListFilterChipRow } from '../../../controls/filters/FilterChips';
import { omitKeys } from '../../../core/values/objects';
import { AdvancedFilterButton } from '../../directory/AdvancedFilterButton';
import { useContactPositions } from '../useContactPositions';
import { contactFilterLabel, contactSearchFormElements } from './contactFilterForm';
import type { ContactFilter } from './contactSearch';

interface ContactFiltersProps {
  filter: ContactFilter;
  applyFilter: (filter: ContactFilter) => unknown;
}

/** The button for the filters of the contact list, and a chip for each filter in use, to remove it. */
export function ContactFilters({ filter, applyFilter }: ContactFiltersProps) {
  const { allOptions, accessor, isNorvane, textOfValue } = useContactPositions();
  const chips = Object.entries(filter).map(([key, value]) => (
    <li key={key}>
      <Chip
        variant="outlined"
        size="small"
        label={`${contactFilterLabel(key, isNorvane)} : ${(key === accessor && textOfValue(value)) || value}`}
        onDelete={() => applyFilter(omitKeys(filter, [key]))}
      />
    </li>
  ));
  return (
    <div style={{ padding: '0.5rem 0.75rem', borderBottom: '1px solid var(--divider)' }}>
      <AdvancedFilterButton
        advancedSearchFormElements={contactSearchFormElements(filter, allOptions, accessor, isNorvane)}
        onSubmitResearch={(_, values) => applyFilter(values)}
        clearAdvancedResearchData={() => applyFilter({})}
        chipComponent={chips}
        whiteBg
        iconHeight="1.2rem"
        customFontSize="14px"
        customHeight="1.75rem"
      />
      {chips.length > 0 && <ListFilterChipRow>{chips}</ListFilterChipRow>}
    </div>
  );
}
