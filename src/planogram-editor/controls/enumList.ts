export interface EnumItem {
  Value: string | number;
  Text: string;
}

export interface SelectOption {
  label: string;
  value: string;
}

type SortOrder = 'asc' | 'desc';

/** Values with their texts, for chips and selects; without a list it offers nothing. */
export class BriselEnumList<T extends EnumItem = EnumItem> {
  constructor(private readonly list?: readonly T[]) {}

  /** The entry of exactly this value: the text "2" does not find the number 2. */
  lookup(value: EnumItem['Value'] | null | undefined): T | undefined {
    return this.list?.find((item) => item.Value === value);
  }

  /** Sorts by characters, not by a language's rules, so that the order is the same on every device. */
  itemsSorted(order: SortOrder): T[] | undefined {
    const direction = order === 'asc' ? 1 : -1;
    return this.list
      ?.map((item) => ({ item, key: item.Text.toLowerCase() }))
      .sort((a, b) => (a.key === b.key ? 0 : a.key < b.key ? -direction : direction))
      .map(({ item }) => item);
  }

  items(order?: SortOrder): readonly T[] | undefined {
    return order ? this.itemsSorted(order) : this.list;
  }

  getFirst(order?: SortOrder): T | undefined {
    return this.items(order)?.[0];
  }

  map<R>(transform: (item: T) => R, order?: SortOrder): R[] {
    return (this.items(order) ?? []).map((item) => transform(item));
  }

  getSelectOptions(order?: SortOrder): SelectOption[] {
    return this.map((item) => ({ label: item.Text, value: String(item.Value) }), order);
  }

  getSelectOptionsSorted(order: SortOrder = 'asc'): SelectOption[] {
    return this.getSelectOptions(order);
  }
}
