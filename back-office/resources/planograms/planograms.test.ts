import { expect, test } from 'vitest';
import { buildFamilyCatalog } from '../../../src/planogram-editor/catalogue/familyCatalogue';
import { parseCatalogLevels } from '../../../src/planogram-editor/catalogue/parseCatalogue';
import { refreshMassesFromCatalog } from '../../../src/planogram-editor/catalogue/refreshMasses';
import { parsePlanogramXml } from '../../../src/planogram-editor/exchange/readPlanogram';
import { samplePlanogram } from '../../sample/samplePlanogram';
import { startServer } from '../../server';

test('the editor can open every sample planogram, and of their masses only those without a family have to go', async () => {
  const server = await startServer({ port: 0 });
  const ask = async (path: string, body?: string) => {
    const method = body === undefined ? 'GET' : 'POST';
    const answer = await fetch(`${server.url}/v1.1/${path}`, { method, body, headers: { Authorization: token } });
    return answer.text();
  };
  let token = '';
  const signedIn = await ask('token?format=json', 'grant_type=password&username=demo&password=corvia');
  token = `Bearer ${JSON.parse(signedIn).access_token}`;

  const reply = JSON.parse(await ask('masses?format=json', '<PARAMETERS><PLANO/></PARAMETERS>'));
  const catalog = buildFamilyCatalog(parseCatalogLevels(reply));
  const removed: string[] = [];
  for (const id of ['1,5001', '1,5002', '1,5003', '1,5004']) {
    const xml = new DOMParser().parseFromString(await ask(`planogram2/${id}/full-content`), 'application/xml');
    const planogram = parsePlanogramXml(xml, samplePlanogram([]).info);
    const report = refreshMassesFromCatalog(planogram, catalog, { red: 0, green: 0, blue: 0 });
    expect(report.renamed).toEqual([]);
    removed.push(...report.removed.map(({ familyCode }) => `${id} ${familyCode}`));
  }
  expect(removed).toEqual(['1,5001 F399', '1,5002 F399']);
  await server.close();
});
