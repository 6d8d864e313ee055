import { toArray } from '../../core/server/envelope';
import { pathPart } from '../../core/server/urls';
import { connexionManager } from '../connection/connexionManager';
import type { FurnitureModelInfo } from '../store/editorState';

interface ModelReply {
  PRD_CODE: string | number;
  PRD_NAME: string;
}

async function fetchFurnitureModels(): Promise<FurnitureModelInfo[]> {
  const { data } = await connexionManager.json.post('/furnitures', undefined, { repeatable: true });
  const models = toArray<ModelReply>(data?.OT?.FURNITURES?.FURNITURE);
  return models.map(({ PRD_CODE, PRD_NAME }) => ({ code: String(PRD_CODE), name: PRD_NAME }));
}

/** Reads the gondolas that the library offers; none when the server has no library. */
export async function fetchFurnitureLibrary(): Promise<FurnitureModelInfo[]> {
  try {
    return await fetchFurnitureModels();
  } catch {
    console.info('webservice /furnitures absent');
    return [];
  }
}

export async function fetchFurnitureXml(code: string): Promise<Document> {
  const resource = connexionManager.embedded ? '/furniture2' : '/furniture';
  const { data } = await connexionManager.xml.get(`${resource}/${pathPart(code)}/full-content`);
  if (!data) throw new Error('empty response');
  return data;
}
