/** The types of the host's messages about a run, by their ids. */
const syncMessageTypes = {
  0: 'RepMsgStatusId',
  1: 'RepMsgStatusString',
  2: 'RepMsgSendedCount',
  3: 'RepMsgReceivedCount',
  4: 'RepMsgUserStop',
  5: 'RepMsgAborted',
  6: 'RepMsgEnded',
  7: 'RepMsgBlob',
  8: 'RepMsgFile',
  9: 'RepMsgActivated',
  10: 'RepMsgNoMoreRetry',
  11: 'RepMsgOpenSocket',
  12: 'RepMsgCloseSocket',
  13: 'RepMsgStartProgress',
  14: 'RepMsgStopProgress',
  15: 'RepMsgProgressPos',
  16: 'RepMsgProgressOffset',
  17: 'RepMsgTableInsert',
  18: 'RepMsgTableUpdate',
  19: 'RepMsgTableDelete',
  20: 'RepMsgTableDeleteCascade',
  21: 'RepMsgQueueSendFile',
  22: 'RepMsgQueueReceiveFile',
  23: 'RepMsgSendingBlob',
  24: 'RepMsgSendingData',
  25: 'RepMsgDataSent',
  26: 'RepMsgReceivingData',
  27: 'RepMsgDataReceived',
  28: 'RepMsgProgressTic',
  29: 'RepMsgNewDatabase',
  30: 'RepMsgDatabaseClosed',
  31: 'RepMsgMaxConnexionReached',
  32: 'RepMsgStatusRepMessage',
} as const;

export type SyncMessageType = (typeof syncMessageTypes)[keyof typeof syncMessageTypes];

export interface SyncMessage {
  type: SyncMessageType;
  /** What the host reports: a text to show, a count or a position. */
  prompt: string;
  id: string;
}

function syncMessageTypeName(id: string): SyncMessageType | undefined {
  return Object.hasOwn(syncMessageTypes, id)
    ? syncMessageTypes[Number(id) as keyof typeof syncMessageTypes]
    : undefined;
}

function readObject(text: unknown): Record<string, unknown> {
  try {
    return JSON.parse(String(text)) ?? {};
  } catch {
    return {};
  }
}

/** Reads a message of the host about a run; undefined for all others, which frames and other windows post too. */
export function parseSyncMessage({ data, source, origin }: MessageEvent): SyncMessage | undefined {
  if (source !== window || origin !== window.location.origin) return undefined;
  const { uid, type, prompt, id } = readObject(data);
  if (uid !== '-1') return undefined;

  const name = syncMessageTypeName(String(type));
  if (!name) {
    console.warn('OTSync message type unexpected %s : %s', type, data);
    return undefined;
  }
  console.info('OTSync message %s : %s', name, data);
  return { type: name, prompt: String(prompt ?? ''), id: String(id ?? '') };
}
