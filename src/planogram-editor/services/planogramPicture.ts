import { saveFile } from '../../core/files/saveFile';
import { logError } from '../../core/server/envelope';
import type { PlanogramThumbnail } from '../exchange/headerDocuments';
import { appConfig, type PictureSettings } from '../launch/editorConfig';
import { selectContentRectWithMargin } from '../store/drawingSelectors';
import type { BriselState } from '../store/editorState';
import { selectPlanogramInfo } from '../store/selectors';
import { briselTranslate } from '../texts/briselI18n';
import { type BriselTask, notifyFailure } from './briselTask';
import { encodeBase64, renderSvgToBitmap } from './drawingToPicture';

function drawn(id: string): Element {
  const element = document.getElementById(id);
  if (!element) throw new Error(`id ${id} not found in DOM`);
  return element;
}

/** A picture of the whole planogram, taken from the minimap: the only drawing that always shows all of it. */
async function planogramPicture(state: BriselState, settings: PictureSettings): Promise<Blob> {
  const rect = selectContentRectWithMargin(settings.margin)(state);
  return renderSvgToBitmap(drawn('minimapSvg'), rect, drawn('minimapRect'), settings);
}

/** Draws the planogram's thumbnail. Undefined when that fails: a planogram is worth saving without one. */
export async function makeThumbnail(state: BriselState): Promise<PlanogramThumbnail | undefined> {
  try {
    const picture = await planogramPicture(state, appConfig.planogram.thumbnail.image);
    return { mimeType: picture.type, base64: encodeBase64(new Uint8Array(await picture.arrayBuffer())) };
  } catch (error) {
    logError(error);
    return undefined;
  }
}

const extensions: Record<string, string> = { 'image/jpeg': '.jpg', 'image/png': '.png' };

/** Saves the drawing as a picture on the device. */
export const exportPlanogram = (): BriselTask => async (_dispatch, getState) => {
  const info = selectPlanogramInfo(getState());
  if (!info) return console.error('Cannot download planogram image : no planogram loaded');
  console.info('Download planogram image');
  try {
    const settings = appConfig.planogram.export.image;
    const picture = await planogramPicture(getState(), settings);
    saveFile(picture, `${info.title || briselTranslate('PLANOGRAM:planogram')}${extensions[settings.mimeType] ?? ''}`);
  } catch (error) {
    notifyFailure('BRS:error-export', error);
    throw error;
  }
};
