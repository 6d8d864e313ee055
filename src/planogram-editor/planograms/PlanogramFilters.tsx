import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useRead } from '../../core/reading/useRead';
import type { CustomerRecord } from '../../core/records/customer';
import { BriselFormInput } from '../controls/BriselFormInput';
import type { BriselEnumList } from '../controls/enumList';
import { useConfigEnum } from '../controls/useConfigEnum';
import type { PlanogramTypeList } from '../controls/usePlanogramTypes';
import { CustomerField } from '../customers/CustomerField';
import { BriselFilterChipRow } from '../filters/BriselFilterChipRow';
import { FilterMenu } from '../filters/FilterMenu';
import { appConfig } from '../launch/editorConfig';
import { fetchBriselCustomer } from '../services/customerRequests';
import { initialBriselState, type PlanogramFilter } from '../store/editorState';
import { itemOf } from './planogramRules';

const filterLabels: Record<keyof PlanogramFilter, string> = {
  name: 'BRS:title',
  'cmr-uid': 'customer:customer',
  status: 'BRS:status',
  'smtpt-uid': 'BRS:type',
};

interface PlanogramFiltersProps {
  filter: PlanogramFilter;
  apply: (filter: PlanogramFilter) => void;
  types?: PlanogramTypeList;
}

/** The filter of the planogram list, with its chips. */
export function PlanogramFilters({ filter, apply, types }: PlanogramFiltersProps) {
  const { t } = useTranslation();
  const statuses = useConfigEnum('PlanogramStatus');
  const [picked, setPicked] = useState<CustomerRecord>();

  const lists: Partial<Record<keyof PlanogramFilter, BriselEnumList>> = { status: statuses, 'smtpt-uid': types };
  const valueText = (key: keyof PlanogramFilter) =>
    key in lists ? (itemOf(lists[key], filter[key])?.Text ?? '') : filter[key];

  function fields(draft: PlanogramFilter, change: (values: Partial<PlanogramFilter>) => void) {
    const select = (key: keyof PlanogramFilter) => (
      <BriselFormInput
        inputType="select"
        label={t(filterLabels[key])}
        options={[{ label: t('customer:not-filled-out'), value: '' }, ...(lists[key]?.getSelectOptionsSorted() ?? [])]}
        value={draft[key]}
        changed={(value) => change({ [key]: String(value) })}
      />
    );
    const pick = (customer: CustomerRecord) => {
      setPicked(customer);
      change({ 'cmr-uid': String(customer['cmr-uid']) });
    };
    return (
      <>
        <FilteredCustomer cmrUid={draft['cmr-uid']} picked={picked} pick={pick} />
        <BriselFormInput
          inputType="text"
          label={t(filterLabels.name)}
          value={draft.name}
          changed={(name) => change({ name })}
        />
        {appConfig.header.showPlanoType && select('smtpt-uid')}
        {select('status')}
      </>
    );
  }

  return (
    <>
      <FilterMenu applied={filter} blank={initialBriselState.planogramsearch.params} apply={apply}>
        {fields}
      </FilterMenu>
      {types && (
        <BriselFilterChipRow
          applied={filter}
          apply={apply}
          describe={(key) => [t(filterLabels[key]), valueText(key)]}
        />
      )}
    </>
  );
}

interface FilteredCustomerProps {
  cmrUid: string;
  picked?: CustomerRecord;
  pick: (customer: CustomerRecord) => void;
}

/** The customer of the filter. The store keeps only his number, so he is read again after a visit to the editor. */
function FilteredCustomer({ cmrUid, picked, pick }: FilteredCustomerProps) {
  const isPicked = String(picked?.['cmr-uid']) === cmrUid;
  const read = useRead(!isPicked && cmrUid, fetchBriselCustomer).answer;
  return <CustomerField value={isPicked ? picked : read} onChange={pick} />;
}
