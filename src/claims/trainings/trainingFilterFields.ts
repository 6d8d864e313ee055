import type { FormElement } from '../../controls/forms/formValues';
import { translator } from '../../core/translator';
import { enumToOptions } from '../../core/values/options';

/** The filled fields of the filter, by their keys in the query: `mko-info-a2`, `mko-info-n1` and `lieu`. */
export type TrainingFilter = Record<string, string>;

/** The labels of a select's options, by value. */
type Choices = Record<string, string>;

export function trainingFilterFields(
  filter: TrainingFilter | undefined,
  typologies: Choices,
  axes: Choices,
  cities: Choices,
): FormElement[] {
  const { compare } = new Intl.Collator(translator.language);
  const select = (label: string, accessor: string, choices: Choices): FormElement => ({
    inputType: 'select',
    label: translator.t(label),
    accessor,
    value: filter ? filter[accessor] : null,
    options: [
      { value: null, label: '' },
      ...enumToOptions(choices).sort((one, other) => compare(one.label, other.label)),
    ],
  });
  return [
    select('typology', 'mko-info-a2', typologies),
    select('axis', 'mko-info-n1', axes),
    select('city', 'lieu', cities),
  ];
}
