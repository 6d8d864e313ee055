import ClearIcon from '@mui/icons-material/BackspaceOutlined';
import { styled } from '@mui/material/styles';
import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsLargeUp, useIsTablet } from '../../../controls/breakpoints';
import { AppButton } from '../../../controls/buttons/AppButton';
import { CancelButton } from '../../../controls/buttons/CancelButton';
import { TouchIconButton } from '../../../controls/buttons/TouchIconButton';
import { EmptyText } from '../../../controls/EmptyText';
import { ButtonRow } from '../../../controls/forms/ButtonRow';
import { FormInput } from '../../../controls/forms/FormInput';
import { AnchoredSheet, dimmedSheet } from '../../../controls/sheets/BottomSheet';
import { SheetTitleBar } from '../../../controls/sheets/SheetTitleBars';
import type { AppConfig } from '../../../core/config/defaultAppConfig';
import { useAppSelector } from '../../../core/store/appStore';
import { formatDecimal } from '../../../core/values/amounts';
import type { OrderLineRecord } from '../../editing/orderRecord';
import type { ManualValues } from '../state/lineActions';

export interface FreeAndDiscountProps {
  /** The line in the cart; undefined for a case that is not in the cart. */
  line?: Partial<OrderLineRecord>;
  canModify: boolean;
  saveFreeValues?: (values: ManualValues) => void;
}

const percent = (value: number | undefined) => `${formatDecimal(Number(value) || 0)} %`;

/**
 * The three levels of a line's discounts and free cases; the user types the third here. Render it anew for each
 * opening, since it reads the line's values only once.
 */
export function FreeAndDiscountPopover(props: FreeAndDiscountProps & { anchor: HTMLElement; close: () => void }) {
  const { line, canModify, close } = props;
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const isLarge = useIsLargeUp();
  const { discounts, free } = useAppSelector(({ user }) => user.config.order);
  const [freeQty, setFreeQty] = useState(Number(line?.['free3-qty']) || 0);
  const [discount, setDiscount] = useState(String(Number(line?.['discount3-percent']) || ''));
  // A popover that was typed into moves out of the keyboard's way, and stays there: a button that moved back under the
  // finger would not be pressed.
  const [wasTypedInto, setWasTypedInto] = useState(false);
  const place = wasTypedInto && !isLarge ? { top: 0, left: window.innerWidth / 2 - 100 } : undefined;

  const canTypeDiscount = canModify && Boolean(line && discounts[3]?.canEdit);
  const canTypeFree = canModify && Boolean(free[3]?.canEdit);
  const isDiscountUnfilled = discounts[3]?.canEdit && !discount;

  const validate = () => {
    props.saveFreeValues?.({ 'free3-qty': freeQty, 'discount3-percent': Number(discount) });
    close();
  };

  const discountInput = (
    <Typed clear={() => setDiscount('')} name={t('order-discount')}>
      <FormInput
        inputType="number-native"
        label={t('order-discount')}
        value={discount}
        changed={setDiscount}
        maximalValue={100}
        customMargin="0"
      />
      %
    </Typed>
  );
  const freeInput = (
    <Typed clear={() => setFreeQty(0)} name={t('free')}>
      <FormInput inputType="number" label={t('free')} value={freeQty} changed={setFreeQty} isBig customMargin="0" />
    </Typed>
  );

  return (
    <AnchoredSheet
      {...(isTablet && dimmedSheet())}
      show
      anchorRef={props.anchor}
      anchorReference={place && 'anchorPosition'}
      anchorPosition={place}
      modalClosed={close}
    >
      <SheetTitleBar title={t(line ? 'free-and-discount' : 'free')} close={close} hideDeleteBtn />
      <div onFocusCapture={({ target }) => target.matches('input') && setWasTypedInto(true)}>
        {line && (
          <Levels heading={t('discount1')} levels={discounts} manualLabel={t('manual')}>
            {percent(line['discount1-percent'])}
            {percent(line['discount2-percent'])}
            {canTypeDiscount ? discountInput : isDiscountUnfilled ? <EmptyText /> : percent(Number(discount))}
          </Levels>
        )}
        <Levels heading={t('free')} levels={free} manualLabel={t('free-manual')}>
          {line?.['free-qty'] ?? 0}
          {line?.['free2-qty'] ?? 0}
          {canTypeFree ? freeInput : freeQty}
        </Levels>
      </div>
      {(canTypeDiscount || canTypeFree) && (
        <ButtonRow style={{ marginTop: '0.5rem' }}>
          <CancelButton onClick={close} />
          <AppButton onClick={validate}>{t('validate')}</AppButton>
        </ButtonRow>
      )}
    </AnchoredSheet>
  );
}

const Section = styled('section')({
  padding: '0.75rem 0',
  '& + &': { borderTop: '1px solid var(--divider)' },
  '& h3': { margin: '0 0 0.5rem', fontSize: '1rem', color: 'var(--text-primary)' },
  '& dl': { display: 'flex', gap: '0.75rem', margin: 0 },
  '& dt': { fontSize: '0.8125rem', color: 'var(--text-tertiary)' },
  '& dd': { display: 'flex', alignItems: 'center', gap: '0.5rem', minHeight: 48, margin: 0, fontWeight: 600 },
});

interface LevelsProps {
  heading: string;
  levels: AppConfig['order']['discounts'];
  manualLabel: string;
  /** The values of the three levels. */
  children: [ReactNode, ReactNode, ReactNode];
}

/** A column for each level that the configuration shows, under the label that it may give. */
function Levels({ heading, levels, manualLabel, children }: LevelsProps) {
  const { t } = useTranslation();
  const labels = { 1: t('calculated-1'), 2: t('calculated-2'), 3: manualLabel };
  const shown = ([1, 2, 3] as const).filter((level) => levels[level]?.show);
  return (
    <Section>
      <h3>{levels[1]?.label || heading}</h3>
      <dl>
        {shown.map((level) => (
          <div key={level} style={{ flex: level === 3 ? '0 0 10.5rem' : 1 }}>
            <dt>{levels[level]?.label || labels[level]}</dt>
            <dd>{children[level - 1]}</dd>
          </div>
        ))}
      </dl>
    </Section>
  );
}

function Typed({ clear, name, children }: { clear: () => void; name: string; children: ReactNode }) {
  const { t } = useTranslation();
  return (
    <>
      <TouchIconButton aria-label={`${t('clear-search')} : ${name}`} onClick={clear}>
        <ClearIcon fontSize="small" />
      </TouchIconButton>
      {children}
    </>
  );
}
