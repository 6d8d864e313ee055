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

const validate = underOverlay(async (dispatch, getState) => {
  const { validationDeleteInvalidMass, status } = appConfig.planogram;
  const { validateUrl } = appConfig.backend;
  if (validationDeleteInvalidMass) dispatch(briselActions.deleteAllInvalidMass());
  if (validateUrl) {
    await dispatch(persistPlanogram());
    await postValidateHook(validateUrl, loadedPlanogram(getState()).info);
  } else {
    await dispatch(persistPlanogram(status.validation));
  }
  // The screen says since when it is validated.
  dispatch(briselActions.setPlanogramInfo({ ...loadedPlanogram(getState()).info, updateDate: nowTimestamp() }));
  dispatch(briselActions.validatePlano());
  briselNotify('success', briselTranslate('BRS:success-validate'));
});

/** @param withCheck asks the user first when families are missing, or stand where they may not */
export const validatePlanogram =
  (withCheck = true): BriselTask =>
  async (dispatch, getState) => {
    const check = withCheck && appConfig.planogram.useValidationControl ? checkPlanogram(getState()) : null;
    if (check) dispatch(briselActions.setCheck(check));
    else await dispatch(validate);
  };
