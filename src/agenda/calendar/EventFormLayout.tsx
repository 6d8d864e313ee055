/*
 * Arranges the form of a visit or task together with its calendar and buttons, and supplies the
 * two frames that can hold it. The layout places three named parts in one CSS grid whose template
 * changes at 600 pixels. It needs a parent of definite height that is a flex column. The screen
 * frame builds such a column from `--below-header`, while the dialog passes its children straight
 * to `Modal`.
 */
import { styled } from '@mui/material/styles';
import type { PropsWithChildren, ReactNode } from 'react';
import { useIsTablet } from '../../controls/breakpoints';
import { Modal } from '../../controls/dialogs/Modal';
import { Screen, type ScreenProps } from '../../shell/screen/Screen';
import { titleBesideLogo } from '../../shell/top-bar/titleLooks';
import { EventKindIcon } from '../events/EventKindIcon';

/**
 * On a phone the whole grid scrolls and the buttons stick to its bottom; their `zIndex` of 60
 * keeps them above the calendar's drag preview, which has 50. From 600 pixels the day spans both
 * rows and the fields scroll by themselves. There `contain: 'size'` stops the tall calendar from
 * stretching the rows.
 */
const Halves = styled('div')({
  display: 'grid',
  flex: 1,
  gridTemplate: '"fields" auto "day" 28rem "buttons" auto / minmax(0, 1fr)',
  minHeight: 0,
  padding: '0 1rem',
  overflowY: 'auto',
  '& > .fields': { paddingTop: '0.5rem' },
  '& > .buttons': {
    position: 'sticky',
    bottom: 0,
    zIndex: 60,
    display: 'flex',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: '0.5rem',
    padding: '0.75rem 0',
    background: '#fff',
    '& button': { paddingInline: '1.25rem' },
  },
  '@media (min-width: 600px)': {
    gridTemplate:
      '"fields day" minmax(0, max-content) "buttons day" minmax(min-content, 1fr) / minmax(0, 1fr) minmax(0, 1fr)',
    columnGap: '1.5rem',
    '& > .fields': { overflowY: 'auto' },
    '& > .day': { padding: '0.5rem 0', contain: 'size' },
    '& > .buttons': { alignSelf: 'start' },
  },
});

interface EventFormLayoutProps {
  calendar: ReactNode;
  buttons: ReactNode;
}

/** The fields of a visit or task beside its day's calendar, or above it on a phone. Fills a flex column's height. */
export const EventFormLayout = ({ calendar, buttons, children }: PropsWithChildren<EventFormLayoutProps>) => (
  <Halves>
    <div className="fields" style={{ gridArea: 'fields' }}>
      {children}
    </div>
    <div className="day" style={{ gridArea: 'day', minHeight: 0 }}>
      {calendar}
    </div>
    <div className="buttons" style={{ gridArea: 'buttons' }}>
      {buttons}
    </div>
  </Halves>
);

/** The dialog around the form of a visit or task. */
export function EventFormModal({ title, close, children }: PropsWithChildren<{ title: string; close: () => void }>) {
  const isTablet = useIsTablet();
  // The tablet height limit takes the larger value: where 80% comes to 480 pixels, 34rem (544 at a
  // 16 pixel root font) wins.
  const size = isTablet
    ? { $maxWidth: '85%', $maxHeight: 'max(80%, 34rem)' }
    : { $maxWidth: '100%', $maxHeight: '100%' };
  return (
    <Modal $show modalClosed={close} title={title} $width="60rem" $height="50rem" overflow="hidden" {...size}>
      {children}
    </Modal>
  );
}

/** The screen around the form of a visit or task. */
export const EventFormScreen = ({ kind, children, ...screen }: ScreenProps & { kind: 'visit' | 'task' }) => (
  <Screen
    logo={<EventKindIcon kind={kind} />}
    {...titleBesideLogo}
    hideSettings
    hideBottomMenu
    disablePaddingLeftRight
    {...screen}
  >
    <div style={{ display: 'flex', flexDirection: 'column', height: 'var(--below-header)' }}>{children}</div>
  </Screen>
);
