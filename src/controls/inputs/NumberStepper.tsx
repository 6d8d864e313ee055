import AddIcon from '@mui/icons-material/Add';
import RemoveIcon from '@mui/icons-material/Remove';
import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { type ComponentProps, type MouseEvent, useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { ControlProps } from './formInputProps';
import { belowMaximum, decimalText, settledNumber, stepDown, stepUp } from './numberBounds';

const StepperRow = styled('div')({
  display: 'inline-flex',
  alignItems: 'center',
  padding: '0 2px',
  border: '1px solid var(--light-grey)',
  borderRadius: '1rem',
  backgroundColor: '#fff',
});

/** Small to the eye, as large as a finger to the touch. */
const RoundButton = styled(ButtonBase)({
  position: 'relative',
  borderRadius: '50%',
  color: '#000',
  '&::after': { content: '""', position: 'absolute', inset: '-11px -8px' },
  '&:hover': { color: 'var(--primary)' },
  '&:active': { opacity: 0.6 },
  '&.Mui-disabled': { color: 'var(--medium-grey)' },
});

const PlusButton = styled(RoundButton)({
  '&, &:hover, &.Mui-disabled': { color: '#fff' },
  backgroundColor: 'var(--primary)',
  '&.Mui-disabled': { backgroundColor: 'var(--medium-grey)' },
});

const NumberText = styled(ButtonBase)({
  width: '3rem',
  height: '100%',
  fontFamily: 'inherit',
  fontSize: '1rem',
  color: 'var(--text-color)',
});

const NumberEntry = styled('input')({
  width: '3rem',
  height: '100%',
  padding: 0,
  border: 0,
  outline: 0,
  font: 'inherit',
  textAlign: 'center',
});

/** A card around the stepper must not open. */
const alone = (action: () => void) => (event: MouseEvent) => {
  event.preventDefault();
  event.stopPropagation();
  action();
};

/** A number between a minus and a plus button; a tap on the number lets it be typed. */
export function NumberStepper(props: ControlProps<'number'>) {
  const { changed, disabled, isBig, label } = props;
  const { t } = useTranslation();
  const [typed, setTyped] = useState<string>();
  const value = Number(props.value) || 0;
  const size = isBig ? 30 : 22;
  // A ripple would have the page drawn for half a second after each tap: in a long list that costs more than the tap.
  const button: ComponentProps<typeof ButtonBase> = {
    disabled,
    disableRipple: true,
    style: { width: size, height: size },
  };
  const icon = { style: { fontSize: size - 2 } };

  const type = (text: string) => {
    // Less than nothing becomes 0 when the field is left: without its minus, -3 would be taken for 3.
    const [, minus = '', digits = ''] = /^(-?)(.*)$/.exec(text) ?? [];
    const decimal = decimalText(digits);
    if (decimal !== undefined) setTyped(belowMaximum(minus + decimal, props));
  };

  const reportTyped = () => {
    if (typed === undefined || Number(typed) === value) return;
    changed(settledNumber(Number(typed) || 0, props));
  };
  const leave = () => {
    setTyped(undefined);
    reportTyped();
  };
  // A field that goes with its screen, or scrolls out of a long list, is never told that it was left.
  const reportAtEnd = useEffectEvent(reportTyped);
  useEffect(() => () => reportAtEnd(), []);

  return (
    <StepperRow role="group" aria-label={label} style={{ height: size + 6 }}>
      <RoundButton {...button} aria-label={t('decrease')} onClick={alone(() => changed(stepDown(value, props)))}>
        <RemoveIcon {...icon} />
      </RoundButton>
      {typed === undefined ? (
        <NumberText disabled={disabled} data-testid={props.testId} onClick={alone(() => setTyped(String(value)))}>
          {value}
        </NumberText>
      ) : (
        <NumberEntry
          className="inputNumber"
          autoFocus
          inputMode="decimal"
          aria-label={label ?? String(value)}
          value={typed}
          onFocus={(event) => event.target.select()}
          onClick={alone(() => {})}
          onChange={(event) => type(event.target.value)}
          onKeyDown={(event) => {
            if (event.key !== 'Enter') return;
            event.preventDefault();
            event.currentTarget.blur();
          }}
          onBlur={leave}
        />
      )}
      <PlusButton {...button} aria-label={t('increase')} onClick={alone(() => changed(stepUp(value, props)))}>
        <AddIcon {...icon} />
      </PlusButton>
    </StepperRow>
  );
}
