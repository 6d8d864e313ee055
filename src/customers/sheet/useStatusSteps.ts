import type { Step } from '../../controls/buttons/StepButtons';
import { useEnumOptions } from '../../core/enums/enumHooks';
import type { CustomerRecord } from '../../core/records/customer';

const stages = ['100', '101', '102', '103'];

/**
 * The stages of a prospect on the way to a customer, with those reached. Empty when the installation has other stages.
 */
export function useStatusSteps(customer: CustomerRecord): Step[] {
  const options = useEnumOptions('CmrStatus') ?? [];
  if (options.length !== stages.length || !options.every(({ value }) => stages.includes(value))) return [];
  return options.map(({ value, label }) => ({
    state: Number(customer.status) >= Number(value) ? 'validate' : 'disabled',
    label,
    onClick: () => {},
  }));
}
