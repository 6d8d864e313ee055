import type { ReactNode } from 'react';
import type { ZodMiniType } from 'zod/mini';
import { blurActiveInput, scrollToTop } from '../../core/page/pageActions';
import type { FormElements, FormValues } from '../forms/formValues';
import { GenericForm } from '../forms/GenericForm';
import { AnchoredSheet, dimmedSheet } from '../sheets/BottomSheet';
import { SheetTitleBar } from '../sheets/SheetTitleBars';

interface FilterFormSheetProps {
  title: string;
  anchor: HTMLElement | null;
  close: () => void;
  elements: FormElements;
  validationObj?: Record<string, ZodMiniType>;
  customSubmitBtn?: ReactNode;
  /** Receives the filled fields, trimmed. */
  submit: (values: Record<string, string>) => void;
  clear?: () => void;
  zIndex?: number;
  /** The id of the element to scroll to when new results come. */
  topId?: string;
}

/** Trims the fields and drops the empty ones: a field with only blanks filters nothing. */
const asTrimmedText = (values: FormValues) =>
  Object.fromEntries(
    Object.entries(values)
      .map(([key, value]) => [key, String(value).trim()])
      .filter(([, text]) => text),
  );

/** The sheet in which a list is filtered by several fields. */
export function FilterFormSheet(props: FilterFormSheetProps) {
  const { title, anchor, close, elements, validationObj, customSubmitBtn, submit, clear, zIndex, topId } = props;
  return (
    <AnchoredSheet {...dimmedSheet()} anchorRef={anchor} modalClosed={close} zIndex={zIndex}>
      <SheetTitleBar
        title={title}
        close={close}
        clearData={() => {
          clear?.();
          close();
        }}
      />
      <GenericForm
        elements={elements}
        validationObj={validationObj}
        customSubmitBtn={customSubmitBtn}
        isMentrel
        disabledWhenUnchanged
        onSubmitHandler={(values) => {
          submit(asTrimmedText(values));
          scrollToTop(topId);
          blurActiveInput();
          close();
        }}
      />
    </AnchoredSheet>
  );
}
