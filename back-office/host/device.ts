/** The state that the tablet remembers when the app is closed. */
interface Device {
  database: 'missing' | 'inactive' | 'active';
  variables: Record<string, string>;
}

const entry = 'native-host';

const newDevice: Device = { database: 'missing', variables: { 'tcp-address': 'synchro.example:5025' } };

export const readDevice = (): Device => ({ ...newDevice, ...JSON.parse(localStorage.getItem(entry) ?? '{}') });

export function writeDevice(changes: Partial<Device>): void {
  localStorage.setItem(entry, JSON.stringify({ ...readDevice(), ...changes }));
}
