import { logError } from '../../core/server/envelope';
import { parseFurnitureXml } from '../exchange/readPlanogram';
import { assertDefined } from '../programmingError';
import { briselActions } from '../store/briselStore';
import { loadedPlanogram } from '../store/loadedPlanogram';
import { selectCreateMode, selectLibraryInfos } from '../store/selectors';
import { type BriselTask, notifyFailure } from './briselTask';
import { fetchFurnitureXml } from './furnitureLibrary';

/** Makes a model of the library the gondola being created. */
export const loadFurnitureModel =
  (index: number): BriselTask =>
  async (dispatch, getState) => {
    dispatch(briselActions.selectFurniture(undefined));
    dispatch(briselActions.setSelectedFurnitureLoading(true));
    try {
      const model = selectLibraryInfos(getState())[index];
      assertDefined(model, `no furniture model ${index}`);
      const { furniture, shelves } = parseFurnitureXml(await fetchFurnitureXml(model.code));
      // The user may have closed the panel meanwhile.
      if (!selectCreateMode(getState())) return;

      const backgroundUid = loadedPlanogram(getState()).background.uid;
      dispatch(
        briselActions.addNewFurniture({
          furniture: { ...furniture, backgroundUid },
          shelves: shelves.map((shelf) => ({ ...shelf, massIds: [] })),
        }),
      );
      dispatch(briselActions.selectFurniture(furniture.uid));
      dispatch(briselActions.selectLibraryItem(index));
    } catch (error) {
      logError(error);
      notifyFailure('BRS:error-loading-furniture', error);
    } finally {
      dispatch(briselActions.setSelectedFurnitureLoading(false));
    }
  };
