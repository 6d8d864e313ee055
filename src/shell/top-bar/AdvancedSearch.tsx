import { AnchoredSheet, dimmedSheet } from '../../controls/BottomSheet';
import { GenericForm } from '../../controls/GenericForm';
import { SheetTitleBar } from '../../controls/SheetTitleBars';
import { blurActiveInput, scrollToTop } from '../../core/page/pageActions';
import type { TopBarProps } from './TopBar';

interface AdvancedSearchProps extends TopBarProps {
  anchor: HTMLElement;
  close: () => void;
}

const asTrimmedText = (values: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, String(value).trim()]));

/** The sheet in which a list is filtered by several fields. */
export function AdvancedSearch({ anchor, close, ...bar }: AdvancedSearchProps) {
  const submit = (values: Record<string, unknown>) => {
    bar.onSubmitAdvancedResearch?.(asTrimmedText(values));
    scrollToTop(bar.customTopId);
    blurActiveInput();
    close();
  };

  return (
    <AnchoredSheet {...dimmedSheet()} anchorRef={anchor} modalClosed={close} zIndex={bar.advancedResearchZIndex}>
      <SheetTitleBar
        title={bar.advancedSearchTitle ?? ''}
        close={close}
        clearData={() => {
          bar.clearAdvancedResearchData?.();
          close();
        }}
      />
      <GenericForm
        elements={bar.advancedSearchFormElements ?? []}
        validationObj={bar.advancedSearchValidationObj}
        customSubmitBtn={bar.customSubmitBtn}
        isMentrel
        disabledWhenUnchanged
        onSubmitHandler={submit}
      />
    </AnchoredSheet>
  );
}
