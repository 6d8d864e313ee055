import { apiClient } from '../server/apiClient';
import { singleRecord } from '../server/envelope';
import { requiredRecord } from '../server/requiredRecord';
import { lastingAnswer } from './lastingAnswer';

/** A named value that the server keeps for the signed-in user or for the whole installation. */
export interface ServerVariableRecord {
  /** "/variables/<name>" */
  '@href': string;
  '@rel': 'variables';
  variable: ServerVariable;
  /** Empty when unset. */
  value?: string;
}

type ServerVariable = 'Client.Name' | 'OT.User.current-shelf' | 'ot.user.usr-uid' | 'MyDatabase.DtbId';

export async function fetchVariable(name: ServerVariable): Promise<ServerVariableRecord | undefined> {
  return singleRecord(await apiClient.apiGet(`variables/${name}?format=json`));
}

export async function fetchVariableValue(name: ServerVariable): Promise<string | undefined> {
  return (await fetchVariable(name))?.value;
}

/** Reads the name of the firm that runs the app; gives the last known one when that fails. Never rejects. */
export const fetchClientName = async (): Promise<string> =>
  (await lastingAnswer('variables/Client.Name?format=json', requiredRecord<ServerVariableRecord>))?.value ?? '';
