import { useTranslation } from 'react-i18next';
import { FormInput } from '../../../controls/forms/FormInput';
import { useEnumOptions } from '../../../core/enums/enumHooks';
import { appStore } from '../../../core/store/appStore';
import { LinkPickerField } from '../links/LinkPickerField';
import { invoiceLink, orderLink } from '../links/linkKinds';
import { type LitigationFields, LONGEST_DESCRIPTION } from '../litigationRecord';
import { AssigneeField } from './AssigneeField';

export interface FieldsProps {
  record: LitigationFields;
  setFields: (changes: Partial<LitigationFields>) => void;
  isLocked?: boolean;
}

/** The `usr-uid` of a claim's assignee. A claim without one is assigned to the user who saves it. */
export const assigneeOf = (claim: Partial<LitigationFields>) =>
  claim['lit-info-n2'] || (appStore.getState().user.user?.['usr-uid'] ?? '');

export function DescriptionField({ record, setFields, isLocked, rows = 8 }: FieldsProps & { rows?: number }) {
  const { t } = useTranslation();
  return (
    <FormInput
      inputType="text"
      variant="outlined"
      multiline
      rows={rows}
      maxlength={LONGEST_DESCRIPTION}
      label={t('description')}
      value={record['lit-note']}
      changed={(text) => setFields({ 'lit-note': text })}
      disabled={isLocked}
    />
  );
}

/** The fields of a claim, for every form that creates or changes one. None is required. */
export function ClaimFields(props: FieldsProps & { rows?: number }) {
  const { record, setFields, isLocked } = props;
  const { t } = useTranslation();
  const types = useEnumOptions('LitType') ?? [];
  const origins = useEnumOptions('LitOrgType') ?? [];
  const none = { value: '', label: t('no-selection') };
  const picker = { cmrUid: record['cmr-uid'], readonly: isLocked };

  return (
    <>
      <FormInput
        inputType="select"
        label={t('type')}
        options={[none, ...types]}
        value={record['lit-type']}
        changed={(type) => setFields({ 'lit-type': type })}
        disabled={isLocked}
      />
      <AssigneeField
        usrUid={assigneeOf(record)}
        changed={(usrUid) => setFields({ 'lit-info-n2': usrUid })}
        disabled={isLocked}
      />
      <FormInput
        inputType="select"
        label={t('origin')}
        options={[none, ...origins]}
        value={record['lit-org-type']}
        changed={(origin) => setFields({ 'lit-org-type': origin })}
        disabled={isLocked}
      />
      <LinkPickerField
        {...picker}
        link={invoiceLink}
        reference={record['lit-invoice-ref']}
        changed={(reference) => setFields({ 'lit-invoice-ref': reference })}
      />
      <LinkPickerField
        {...picker}
        link={orderLink}
        reference={record['lit-discount-ref']}
        changed={(reference) => setFields({ 'lit-discount-ref': reference })}
      />
      <DescriptionField {...props} />
    </>
  );
}
