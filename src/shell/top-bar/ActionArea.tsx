import { type ReactNode, Suspense, useState } from 'react';
import type { ZodMiniType } from 'zod/mini';
import type { FormElements } from '../../controls/forms/formValues';
import { lazyComponent } from '../../controls/lazyComponent';
import { SyncStatusButton } from '../replication/SyncStatusButton';
import { BarEnd } from './BarEnd';
import { FilterToggle } from './FilterToggle';

// Loaded lazily: forms are a large download, which the sign-in page does without.
const FilterFormSheet = lazyComponent(
  async () => (await import('../../controls/filters/FilterFormSheet')).FilterFormSheet,
);

export interface ActionAreaProps {
  /** Begins with the state of the tablet's own database. */
  showSynchronisation?: boolean;
  /** With `showAdvancedResearch`: the button that opens the filters. */
  showResearch?: boolean;
  showAdvancedResearch?: boolean;
  /** When present, the filter toggle counts the filled filters. */
  chipComponent?: unknown;
  customActionBtns?: ReactNode;
  advancedSearchTitle?: string;
  advancedSearchFormElements?: FormElements;
  advancedSearchValidationObj?: Record<string, ZodMiniType>;
  customSubmitBtn?: ReactNode;
  onSubmitAdvancedResearch?: (values: Record<string, string>) => void;
  clearAdvancedResearchData?: () => void;
  advancedResearchZIndex?: number;
  /** Element id of the bar, which new results bring into view. */
  customTopId?: string;
}

/** The screen's own buttons. A click between them opens the filters too, so each of them stops its own click. */
export function ActionArea({ minWidth, ...props }: ActionAreaProps & { minWidth?: string }) {
  const { showAdvancedResearch, advancedSearchTitle = '', advancedSearchFormElements = [] } = props;
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const filledFilters = advancedSearchFormElements.filter((field) => field && field.value !== undefined).length;

  return (
    <>
      <BarEnd
        style={{ minWidth }}
        onClick={(event) => showAdvancedResearch && setAnchor(anchor ? null : event.currentTarget)}
      >
        {props.showSynchronisation && <SyncStatusButton />}
        {showAdvancedResearch && props.showResearch && (
          <FilterToggle
            label={advancedSearchTitle}
            isOpen={anchor !== null}
            filled={props.chipComponent ? filledFilters : 0}
          />
        )}
        {props.customActionBtns}
      </BarEnd>
      {anchor && (
        <Suspense>
          <FilterFormSheet
            title={advancedSearchTitle}
            anchor={anchor}
            close={() => setAnchor(null)}
            elements={advancedSearchFormElements}
            validationObj={props.advancedSearchValidationObj}
            customSubmitBtn={props.customSubmitBtn}
            submit={(values) => props.onSubmitAdvancedResearch?.(values)}
            clear={props.clearAdvancedResearchData}
            zIndex={props.advancedResearchZIndex}
            topId={props.customTopId}
          />
        </Suspense>
      )}
    </>
  );
}
