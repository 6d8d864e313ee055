/*
 * Returns the open planogram, or throws when there is none.
 */
import type { BriselState } from './editorState';

export function loadedPlanogram({ planogram }: Pick<BriselState, 'planogram'>) {
  if (!planogram.current) throw new Error('planogram not loaded');
  return planogram.current;
}
