import { serializePlanogramXml } from '../../../src/planogram-editor/exchange/writePlanogram';
import { jsonAnswer, Refusal, textAnswer } from '../../answers';
import { planogramFamilies } from '../../sample/planogramFamilies';
import { type SampleGondola, samplePlanogram } from '../../sample/samplePlanogram';
import { childNode, readXml } from '../../xml';
import type { Route } from '../resource';

const empty = (shelves: number) => Array.from({ length: shelves }, () => []);

const MODELS: (SampleGondola & { code: string; name: string })[] = [
  { code: 'GON100', name: 'Gondole 100 cm', width: 1000, shelves: empty(5) },
  { code: 'GON133', name: 'Gondole 133 cm', width: 1330, shelves: empty(6) },
  { code: 'TG60', name: 'Tête de gondole 60 cm', width: 600, height: 1500, depth: 600, shelves: empty(3) },
];

const modelRoute = (name: string): Route => ({
  method: 'GET',
  path: `${name}/:code/full-content`,
  answer: ({ part }) => {
    const model = MODELS.find(({ code }) => code === part('code'));
    if (!model) throw new Refusal(404, 'Modèle de meuble inconnu.');
    return textAnswer(serializePlanogramXml(samplePlanogram([model])).join(''), 'text/xml; charset=utf-8');
  },
});

/** The parts of planograms: gondolas to place, and families to fill them with. */
export const planogramLibraryRoutes: Route[] = [
  {
    method: 'POST',
    path: 'furnitures',
    answer: () =>
      jsonAnswer({
        OT: { FURNITURES: { FURNITURE: MODELS.map(({ code, name }) => ({ PRD_CODE: code, PRD_NAME: name })) } },
      }),
  },
  modelRoute('furniture'),
  modelRoute('furniture2'),
  {
    method: 'POST',
    path: 'masses',
    answer: ({ body, records }) => {
      if (!childNode(readXml(body), 'PLANO')) throw new Refusal(400, 'Planogramme manquant.');
      return jsonAnswer(planogramFamilies(records));
    },
  },
];
