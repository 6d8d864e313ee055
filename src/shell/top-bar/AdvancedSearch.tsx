import { FilterFormSheet } from '../../controls/filters/FilterFormSheet';
import type { TopBarProps } from './TopBar';

interface AdvancedSearchProps extends TopBarProps {
  anchor: HTMLElement;
  close: () => void;
}

/** The filters of the screen's list. */
export const AdvancedSearch = ({ anchor, close, ...bar }: AdvancedSearchProps) => (
  <FilterFormSheet
    title={bar.advancedSearchTitle ?? ''}
    anchor={anchor}
    close={close}
    elements={bar.advancedSearchFormElements ?? []}
    validationObj={bar.advancedSearchValidationObj}
    customSubmitBtn={bar.customSubmitBtn}
    submit={(values) => bar.onSubmitAdvancedResearch?.(values)}
    clear={bar.clearAdvancedResearchData}
    zIndex={bar.advancedResearchZIndex}
    topId={bar.customTopId}
  />
);
