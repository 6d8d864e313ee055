import { useTranslation } from 'react-i18next';
import { AppButton } from '../../controls/buttons/AppButton';
import { CancelButton } from '../../controls/buttons/CancelButton';
import { EditActionBar } from '../../controls/forms/EditActionBar';
import { DetailSections } from './DetailSections';
import { DistributionChannels } from './DistributionChannels';
import { type DetailForm, detailForms } from './detailForms';
import { type ConsentProps, type DetailsPanelProps, useDetailsEdit } from './editing/useDetailsEdit';

type PanelProps = DetailsPanelProps & ConsentProps;

/** A customer's details, which can be edited while `isEditingDetails` is set. */
function DetailsPanel({ form, ...props }: PanelProps & { form: DetailForm }) {
  const edit = useDetailsEdit(form, props);
  const source = { customer: props.customerObj, consentDay: edit.consentDay, setShowNav: props.setShowNav };
  return (
    <>
      <DetailSections sections={form.sections} source={source} edit={edit} />
      {props.isEditingDetails && <EditBar {...edit} />}
    </>
  );
}

function EditBar({ cancel, save, wrong }: Pick<ReturnType<typeof useDetailsEdit>, 'cancel' | 'save' | 'wrong'>) {
  const { t } = useTranslation();
  return (
    <EditActionBar style={{ justifyContent: 'flex-end' }}>
      <CancelButton onClick={cancel} />
      <AppButton disabled={wrong.length > 0} onClick={save}>
        {t('save-2')}
      </AppButton>
    </EditActionBar>
  );
}

/** The details of a pharmacy. */
export const CustomerDetailsEditor = (props: PanelProps) => (
  <>
    <DetailsPanel form={detailForms.pharmacy} {...props} />
    <DistributionChannels cmrUid={props.customerObj['cmr-uid']} />
  </>
);

/** The details of a supermarket. */
export const CustomerDetailsGmsPanel = (props: DetailsPanelProps) => <DetailsPanel form={detailForms.gms} {...props} />;

/** The details of a prospect, whatever his kind of shop. */
export const ProspectDetailsPanel = (props: DetailsPanelProps) => (
  <DetailsPanel form={detailForms.prospect} {...props} />
);
