import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { CancelButton } from '../../../controls/buttons/CancelButton';
import { FormInput } from '../../../controls/forms/FormInput';
import type { FieldValue, InputType } from '../../../controls/inputs/formInputProps';
import type { ContactRecord } from '../contactRecord';
import { ContactFormActions } from './ContactFormActions';
import { useContactEdit } from './useContactEdit';
import { useContactFields } from './useContactFields';

interface ContactEditFormProps {
  contact: ContactRecord;
  end: () => void;
  /** Keeps the buttons at the bottom of the screen. */
  fixedActions?: boolean;
}

/** The form to edit a contact. */
export function ContactEditForm({ contact, end, fixedActions }: ContactEditFormProps) {
  const { t } = useTranslation();
  const { edited, errors, check, save, change, cancel } = useContactEdit(contact, end);
  const fields = useContactFields(edited);

  return (
    <form
      noValidate
      onSubmit={(event) => {
        event.preventDefault();
        void save();
      }}
    >
      {fields.map(({ accessor, inputType, value, ...field }) => {
        const error = errors[accessor];
        return (
          <FormInput
            key={accessor}
            {...field}
            inputType={inputType as InputType}
            variant="standard"
            customMargin="0.75rem 0"
            value={value as FieldValue}
            changed={(changed) => change(accessor, changed)}
            blurred={check}
            error={error && t(error)}
            touched
          />
        );
      })}
      <ContactFormActions fixed={fixedActions}>
        <CancelButton onClick={cancel} />
        <AppButton type="submit" disabled={Object.keys(errors).length > 0}>
          {t('save')}
        </AppButton>
      </ContactFormActions>
    </form>
  );
}
