import { flushSync } from 'react-dom';
import { nowTimestamp } from '../../core/values/dates';
import { briselNotify } from '../controls/BriselToast';
import { appConfig } from '../launch/editorConfig';
import { briselActions } from '../store/briselStore';
import { checkPlanogram } from '../store/checkPlanogram';
import { loadedPlanogram } from '../store/loadedPlanogram';
import { briselTranslate } from '../texts/briselI18n';
import { type BriselTask, underOverlay } from './briselTask';
import { postValidateHook } from './planogramRequests';
import { persistPlanogram } from './savePlanogram';

const validate = underOverlay(async (store) => {
  const { info } = loadedPlanogram(store.begun);
  const { validateUrl } = appConfig.backend;
  await persistPlanogram(store, validateUrl ? undefined : appConfig.planogram.status.validation);
  if (validateUrl) await postValidateHook(validateUrl, info);
  // The header shows since when the planogram is validated.
  store.change(briselActions.setPlanogramInfo({ ...info, updateDate: nowTimestamp() }));
  store.change(briselActions.validatePlano());
  briselNotify('success', briselTranslate('BRS:success-validate'));
});

/**
 * Validates the planogram.
 * @param withCheck asks the user first when families are missing, or stand where they may not
 */
export const validatePlanogram =
  (withCheck = true): BriselTask =>
  async (dispatch, getState) => {
    const { useValidationControl, validationDeleteInvalidMass } = appConfig.planogram;
    const check = withCheck && useValidationControl ? checkPlanogram(getState()) : null;
    if (check) return void dispatch(briselActions.setCheck(check));
    // Renders at once, because the thumbnail is taken from the page.
    if (validationDeleteInvalidMass) flushSync(() => dispatch(briselActions.deleteAllInvalidMass()));
    await dispatch(validate);
  };
