import Popover, { type PopoverProps } from '@mui/material/Popover';
import SwipeableDrawer from '@mui/material/SwipeableDrawer';
import { styled } from '@mui/material/styles';
import { type CSSProperties, type ReactNode, type SyntheticEvent, useId } from 'react';
import { createPortal } from 'react-dom';
import { EventCatcher } from '../EventCatcher';
import { SurfaceBox } from '../SurfaceBox';
import { SheetList } from './SheetList';
import { SheetTitleId } from './SheetTitleBars';

export interface BottomSheetProps {
  /** Opens the drawer; the floating sheet ignores it. */
  show?: boolean;
  /** Called when the user closes the sheet: its owner then resets `show` or the anchor. */
  modalClosed: () => void;
  children?: ReactNode;
  /** The name that a screen reader gives to a sheet without a title. */
  label?: string;
  /** A sheet that hangs from `anchorRef` instead of a drawer. It is open while there is an anchor. */
  isFloating?: boolean;
  anchorRef?: Element | null;
  setAnchorEl?: (anchor: null) => void;
  /** "anchorPosition" places the floating sheet at a point of the screen. */
  anchorReference?: PopoverProps['anchorReference'];
  anchorPosition?: PopoverProps['anchorPosition'];
  /** The look of the floating sheet's card. */
  PaperProps?: { style?: CSSProperties; className?: string };
  /** The look of the layer between the floating sheet and the screen. */
  style?: CSSProperties;
  noPadding?: boolean;
  /** Puts the content in a centred column. */
  centered?: boolean;
  zIndex?: number;
}

/** Makes a floating sheet a card of this width over the dimmed screen: `<AnchoredSheet {...dimmedSheet()} />`. */
export const dimmedSheet = (width: number | string = 500) => ({
  isFloating: true,
  PaperProps: { style: { width, boxSizing: 'border-box' as const, padding: '1rem', borderRadius: 10 } },
  style: { width: '100%', height: '100%', backgroundColor: 'var(--backdrop-bg-color)' },
});

const stop = (event: SyntheticEvent) => event.stopPropagation();

/** A sheet for options, filters and small pickers: a drawer from the bottom, or floating beside what opened it. */
export function BottomSheet(props: BottomSheetProps) {
  const titleId = useId();
  const Form = props.isFloating ? FloatingSheet : Drawer;
  return (
    <SheetTitleId value={titleId}>
      <Form {...props} titleId={titleId} />
    </SheetTitleId>
  );
}

type FormProps = BottomSheetProps & { titleId: string };

const nameOf = (titleId: string, label?: string) => (label ? { 'aria-label': label } : { 'aria-labelledby': titleId });

const SheetContentBox = styled(SurfaceBox)({ borderRadius: '10px 10px 0 0', paddingTop: 16 });

const SheetDragHandle = styled('div')({
  width: 50,
  height: 4,
  margin: '-8px auto 8px',
  borderRadius: 3,
  backgroundColor: 'var(--medium-grey)',
});

function Drawer({ show = false, modalClosed, children, noPadding, centered, zIndex, titleId, label }: FormProps) {
  const page = document.getElementById('modalBottomPortal');
  if (!page) return null;
  return createPortal(
    // Clicks in the sheet must not reach the card that opened it.
    <EventCatcher className="modal" onClick={stop}>
      <SwipeableDrawer
        anchor="bottom"
        open={show}
        onClose={() => modalClosed()}
        onOpen={() => {}}
        disableSwipeToOpen
        swipeAreaWidth={56}
        disableEnforceFocus
        style={{ zIndex }}
        slotProps={{
          paper: { ...nameOf(titleId, label), style: { maxHeight: '90%', borderRadius: '10px 10px 0 0' } },
        }}
      >
        <SheetContentBox style={{ padding: noPadding ? '16px 0 0' : 16 }}>
          <SheetDragHandle />
          <SheetList open={show} centered={centered}>
            {children}
          </SheetList>
        </SheetContentBox>
      </SwipeableDrawer>
    </EventCatcher>,
    page,
  );
}

function FloatingSheet({ anchorRef, setAnchorEl, modalClosed, children, centered, zIndex, ...props }: FormProps) {
  const open = Boolean(anchorRef);
  return (
    <Popover
      id="simple-menu"
      open={open}
      keepMounted
      anchorEl={anchorRef}
      anchorReference={props.anchorReference}
      anchorPosition={props.anchorPosition}
      anchorOrigin={{ vertical: 'bottom', horizontal: 'left' }}
      onClose={() => {
        setAnchorEl?.(null);
        modalClosed();
      }}
      onClick={stop}
      style={{ zIndex, ...props.style }}
      slotProps={{
        paper: {
          ...props.PaperProps,
          role: 'dialog',
          ...nameOf(props.titleId, props.label),
        },
      }}
    >
      <SheetList open={open} centered={centered}>
        {children}
      </SheetList>
    </Popover>
  );
}

/** The name that filter, sort and option sheets use. @alias */
export const AnchoredSheet = BottomSheet;

/** The name that menus of a screen or record use. @alias */
export const PositionedBottomSheet = BottomSheet;

/** A sheet in which one setting is chosen or typed. */
export const SettingsPopover = (props: BottomSheetProps) => <BottomSheet {...props} centered />;

/** A sheet in which a code is typed instead of scanned. @alias */
export const ManualSearchSheet = SettingsPopover;
