import type { ComponentType } from 'react';
import { useTranslation } from 'react-i18next';
import { FormInput } from '../../../controls/forms/FormInput';
import { WholeDateInput } from '../../../controls/forms/WholeDateInput';
import { formatIsoDay } from '../../../core/values/dates';
import { type DetailName, type DetailText, detailField, detailLabel } from '../detailFields';
import { LabelledDetail } from '../LabelledDetail';
import { OpeningHoursEditor } from '../opening-hours/OpeningHoursEditor';
import { openingHoursOf } from '../opening-hours/openingHours';
import type { DetailsEdit } from './useDetailsEdit';

interface DetailInputProps {
  name: DetailName;
  edit: DetailsEdit;
}

function TypeInput({ name, edit }: DetailInputProps) {
  const { t } = useTranslation();
  const { types } = edit.lists;
  const choose = (value: unknown) => edit.change({ type: types.find((type) => type.value === value) });
  return (
    <FormInput
      inputType="select"
      customMargin="0"
      label={t(detailLabel(name))}
      options={types}
      value={edit.type}
      changed={choose}
    />
  );
}

function ChainInput({ name, edit }: DetailInputProps) {
  const { t } = useTranslation();
  const { chains } = edit.lists;
  const none = { label: t('no-selection'), value: null };
  const options = chains.map(({ label, 'cmrch-uid': value }) => ({ label, value }));
  const choose = (uid: unknown) => edit.change({ chain: chains.find((one) => one['cmrch-uid'] === uid) ?? null });
  return (
    <FormInput
      inputType="select"
      customMargin="0"
      label={t(detailLabel(name))}
      options={[none, ...options]}
      placeholder={none.label}
      value={edit.chain}
      changed={choose}
    />
  );
}

const HoursInput = ({ name, edit }: DetailInputProps) => (
  <LabelledDetail label={name}>
    <OpeningHoursEditor openingHours={openingHoursOf(edit.texts)} setOpeningHours={edit.changeHours} />
  </LabelledDetail>
);

function ConsentDayInput({ name, edit }: DetailInputProps) {
  const { t } = useTranslation();
  return (
    <WholeDateInput
      variant="standard"
      customMargin="0"
      label={t(name)}
      value={edit.consentDay}
      changed={(day) => edit.change({ consentDay: formatIsoDay(day) })}
    />
  );
}

function ConsentInput({ name, edit }: DetailInputProps) {
  const { t } = useTranslation();
  const tick = (isTicked: boolean) => edit.change({ 'info-n2': isTicked ? 1 : 0 });
  return (
    <LabelledDetail label={name}>
      <FormInput
        inputType="checkbox"
        customMargin="0"
        label={t(name)}
        value={edit.texts['info-n2'] === 1}
        changed={tick}
      />
    </LabelledDetail>
  );
}

function TextInput({ name, edit, text }: DetailInputProps & { text: DetailText }) {
  const { t } = useTranslation();
  const { member, label, inputType = 'text', maxlength, multiline } = text;
  const isWrong = edit.wrong.includes(member);
  return (
    <FormInput
      inputType={inputType}
      customMargin="0 0 0.25rem"
      label={t(label ?? detailLabel(name))}
      testId={member}
      maxlength={maxlength}
      multiline={multiline}
      inputMode={member === 'phone' || member === 'fax' ? 'tel' : undefined}
      value={edit.texts[member]}
      changed={(typed) => edit.change({ [member]: inputType === 'email' ? typed.trim() : typed })}
      blurred={edit.leave}
      error={isWrong && t(inputType === 'email' ? 'invalid-email' : 'invalid-number')}
      touched
    />
  );
}

const ownInputs: Partial<Record<DetailName, ComponentType<DetailInputProps>>> = {
  type: TypeInput,
  banner: ChainInput,
  'banner-group': ChainInput,
  'openning-hours': HoursInput,
  'consent-date': ConsentDayInput,
  'consent-colleted': ConsentInput,
};

/** The inputs that edit one field of the details forms. */
export function DetailInput(props: DetailInputProps) {
  const OwnInput = ownInputs[props.name];
  if (OwnInput) return <OwnInput {...props} />;
  return detailField(props.name).inputs?.map((text) => <TextInput key={text.member} {...props} text={text} />);
}
