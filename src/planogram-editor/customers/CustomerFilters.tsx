import Check from '@mui/icons-material/Check';
import Box from '@mui/material/Box';
import MenuItem from '@mui/material/MenuItem';
import Select from '@mui/material/Select';
import { useTranslation } from 'react-i18next';
import { keysOf } from '../../core/values/objects';
import { BriselFormInput } from '../controls/BriselFormInput';
import { BriselFilterChipRow } from '../filters/BriselFilterChipRow';
import { FilterMenu } from '../filters/FilterMenu';
import { type CustomerFilter, initialBriselState } from '../store/editorState';
import type { CustomerSearchState } from './useCustomerSearch';

const filterLabels: Record<keyof CustomerFilter, string> = {
  name: 'customer:last-name',
  code: 'customer:client-code',
  'cmrch-name': 'customer:banner',
  zip: 'customer:zip-code',
  city: 'customer:city',
};

const sortLabels: Record<string, string> = {
  name: 'customer:name-asc',
  '-name': 'customer:name-desc',
  city: 'customer:city-asc',
  '-city': 'customer:cit-desc',
  zip: 'customer:zip-asc',
  '-zip': 'customer:zip-desc',
};

/** The filter of the customer search with its chips, and the select for the order. */
export function CustomerFilters({ search: { filter, applyFilter, sort, setSort } }: { search: CustomerSearchState }) {
  const { t } = useTranslation();
  return (
    <Box sx={{ paddingBlock: '0.75rem' }}>
      <Box
        sx={{ display: 'flex', flexWrap: 'wrap', justifyContent: 'space-between', alignItems: 'center', gap: '0.5rem' }}
      >
        <FilterMenu applied={filter} blank={initialBriselState.customersearch.params} apply={applyFilter}>
          {(draft, change) =>
            keysOf(filterLabels).map((key) => (
              <BriselFormInput
                key={key}
                inputType="text"
                label={t(filterLabels[key])}
                value={draft[key]}
                changed={(text) => change({ [key]: text })}
              />
            ))
          }
        </FilterMenu>
        <BriselCustomerSortSelect sort={sort} setSort={setSort} />
      </Box>
      <BriselFilterChipRow
        applied={filter}
        apply={applyFilter}
        describe={(key) => [t(filterLabels[key]), filter[key]]}
      />
    </Box>
  );
}

function BriselCustomerSortSelect({ sort, setSort }: { sort: string; setSort: (sort: string) => void }) {
  const { t } = useTranslation();
  const shown = sort || 'name';
  return (
    <Select
      size="small"
      displayEmpty
      value={sort}
      onChange={(event) => setSort(event.target.value)}
      renderValue={() => t(sortLabels[shown] ?? shown)}
      inputProps={{ 'aria-label': t('customer:sort-by') }}
      sx={{
        borderRadius: '10px',
        fontWeight: 'bold',
        color: 'var(--primary)',
        backgroundColor: 'white',
        '& .MuiSelect-select': { fontSize: 12 },
        '& fieldset': { borderColor: 'rgb(0 0 0 / 12%)' },
        '& .MuiSelect-select::after': { content: '""', position: 'absolute', inset: '-5px 0' },
      }}
    >
      {Object.entries(sortLabels).map(([key, label]) => (
        <MenuItem key={key} value={key} sx={{ justifyContent: 'space-between', gap: '1rem', minHeight: { sm: 44 } }}>
          {t(label)}
          {key === shown && <Check fontSize="small" />}
        </MenuItem>
      ))}
    </Select>
  );
}
