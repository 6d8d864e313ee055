import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import type { CSSProperties, ReactNode } from 'react';

type StepState = 'active' | 'validate' | 'disabled';

/** How a step is drawn. A user who may not act sees every step grey, also those that are done. */
export function stepState(isCurrent: boolean, isDone: boolean, isAllowed: boolean): StepState {
  if (!isAllowed) return 'disabled';
  if (isCurrent) return 'active';
  return isDone ? 'validate' : 'disabled';
}

export interface Step {
  state: StepState;
  label: string;
  /** Shows only the icon; a screen reader still says the label. */
  hidesLabel?: boolean;
  /** Called only while the step is active. */
  onClick: () => void;
  icon?: ReactNode;
}

/** How deep a step's point reaches into the notch of the next one. */
const point = '1rem';

const StepRow = styled('div')({ display: 'flex' });

const StepButton = styled(ButtonBase)({
  gap: '0.25rem',
  minHeight: 44,
  fontFamily: 'inherit',
  fontSize: '0.875rem',
  lineHeight: '1.25rem',
  fontWeight: 700,
});

function chevron(isFirst: boolean, isLast: boolean) {
  const right = isLast ? '100% 0, 100% 100%' : `calc(100% - ${point}) 0, 100% 50%, calc(100% - ${point}) 100%`;
  const notch = isFirst ? '' : `, ${point} 50%`;
  return {
    clipPath: `polygon(0 0, ${right}, 0 100%${notch})`,
    borderRadius: isFirst ? '3rem 0 0 3rem' : isLast ? '0 3rem 3rem 0' : 0,
  };
}

function Steps({ steps, sizeOf }: { steps: readonly Step[]; sizeOf?: (index: number) => CSSProperties }) {
  return steps.map(({ state, label, hidesLabel, onClick, icon }, index) => {
    const isFirst = index === 0;
    return (
      <StepButton
        // biome-ignore lint/suspicious/noArrayIndexKey: a step is its place in the row
        key={index}
        disabled={state === 'disabled'}
        aria-current={state === 'active' ? 'step' : undefined}
        aria-label={hidesLabel ? label : undefined}
        onClick={() => state === 'active' && onClick()}
        style={{
          ...chevron(isFirst, !isFirst && index === steps.length - 1),
          ...sizeOf?.(index),
          color: `var(--visit-${state}-button-text)`,
          backgroundColor: `var(--visit-${state}-button-bg)`,
        }}
      >
        {!hidesLabel && label}
        {icon}
      </StepButton>
    );
  });
}

interface StepButtonsProps {
  buttonList: readonly Step[];
  /** The width of each button; without it a button is as wide as its content. */
  buttonWidth?: string;
}

/** The steps of a workflow in one row, each pointing to the next. */
export function StepButtons({ buttonList, buttonWidth }: StepButtonsProps) {
  const sizeOf = (index: number) => ({
    left: `${-0.6 * index}rem`,
    width: buttonWidth,
    // A step that shows only its icon is narrower, which leaves room for the long words of some languages.
    minWidth: buttonList[index]?.hidesLabel ? '5rem' : '8rem',
    padding: '0.5rem 1.25rem',
  });
  return (
    <StepRow style={{ marginLeft: `${0.6 * buttonList.length}rem` }}>
      <Steps steps={buttonList} sizeOf={sizeOf} />
    </StepRow>
  );
}

/** A row whose steps shrink with it, down to the room that a phone or the column of an upright tablet has. */
const StepBar = styled(StepRow)({
  flex: 1,
  containerType: 'inline-size',
  '& > button': {
    minWidth: 'min(8rem, 24cqw)',
    padding: '0.25rem clamp(1.1rem, 4cqw, 2rem)',
    fontSize: 'clamp(0.75rem, 3.6cqw, 0.875rem)',
    lineHeight: '1rem',
    flexShrink: 0,
  },
  // Only the first step has a text of several words, which may take two lines.
  '& > button:first-of-type': { flexShrink: 1 },
  '& > button + button': { marginLeft: '-0.6rem' },
});

/** The steps of a workflow in one row that is as wide as its container allows. Made for three steps. */
export const StepButtonBar = ({ buttonList, centerAlign }: { buttonList: readonly Step[]; centerAlign?: boolean }) => (
  <StepBar style={{ justifyContent: centerAlign ? 'center' : undefined }}>
    <Steps steps={buttonList} />
  </StepBar>
);
