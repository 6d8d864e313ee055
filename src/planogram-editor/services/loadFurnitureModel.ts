import { logError } from '../../core/server/envelope';
import { parseFurnitureXml } from '../exchange/readPlanogram';
import { assertDefined } from '../programmingError';
import { briselActions } from '../store/briselStore';
import { loadedPlanogram } from '../store/loadedPlanogram';
import { selectLibraryInfos } from '../store/selectors';
import { notifyFailure, planogramTask } from './briselTask';
import { fetchFurnitureXml } from './furnitureLibrary';

/** Loads a model of the library, which becomes the gondola being created. */
export const loadFurnitureModel = (index: number) =>
  planogramTask(async ({ begun, now, change }) => {
    change(briselActions.selectFurniture(undefined));
    change(briselActions.setSelectedFurnitureLoading(true));
    try {
      const model = selectLibraryInfos(begun)[index];
      assertDefined(model, `no furniture model ${index}`);
      const { furniture, shelves } = parseFurnitureXml(await fetchFurnitureXml(model.code));
      // The user may have closed the panel while the model was loading.
      if (now()?.editor.mode !== 'create') return;

      const backgroundUid = loadedPlanogram(begun).background.uid;
      change(
        briselActions.addNewFurniture({
          furniture: { ...furniture, backgroundUid },
          shelves: shelves.map((shelf) => ({ ...shelf, massIds: [] })),
        }),
      );
      change(briselActions.selectFurniture(furniture.uid));
      change(briselActions.selectLibraryItem(index));
    } catch (error) {
      logError(error);
      if (now()) notifyFailure('BRS:error-loading-furniture', error);
    } finally {
      change(briselActions.setSelectedFurnitureLoading(false));
    }
  });
