import type { EnumTable } from '../config/configEnums';
import { appStore } from '../store/appStore';
import { castEnumValue } from './enumList';

const colorTables: Record<string, string> = {
  LitStatus: 'LitStatusColor',
  OrderFormStatus: 'OrderStatusColor',
  MkoctStatus: 'MkoctStatusColor',
  PlanogramStatus: 'PlanogramStatusColor',
};

/** CSS colours by value. */
export class EnumColors {
  constructor(readonly colors: EnumTable = {}) {}

  lookupColor(value: unknown): string | undefined {
    const code = castEnumValue(value);
    return code === undefined ? undefined : this.colors[code];
  }
}

/** The colours of an enumeration, from the configuration. Only the four in `colorTables` have some. */
export function enumColors(name: string): EnumColors | undefined {
  const table = colorTables[name];
  if (table) return new EnumColors(appStore.getState().user.config.enums[table]);
  console.error(`cannot get color for enum id ${name}`);
  return undefined;
}
