import Box from '@mui/material/Box';
import Menu, { type MenuProps } from '@mui/material/Menu';
import MenuList from '@mui/material/MenuList';
import Popover from '@mui/material/Popover';
import Portal from '@mui/material/Portal';
import { styled } from '@mui/material/styles';
import { Suspense } from 'react';
import { ownProps } from '../../core/style/ownProps';
import { lazyPart } from './lazyPart';

// Loaded lazily: Brisel's own page has no `modalBottomPortal` to hold this drawer.
const SwipeableDrawer = lazyPart(async () => (await import('@mui/material/SwipeableDrawer')).default);

/** Whether the sheets of settings and filters hang from the control that opened them: true on every device. */
export const floatingModals = true;

const SheetMenuList = styled(MenuList)({ padding: 0, outline: 'none' });

const SheetContentBox = styled(
  Box,
  ownProps,
)<{ $noPadding?: boolean }>(({ $noPadding }) => ({
  position: 'relative',
  ...(!$noPadding && { padding: '1.5rem 1rem 1rem' }),
}));

const SheetGrabHandle = styled('div')({
  position: 'absolute',
  top: 8,
  left: 'calc(50% - 25px)',
  width: 50,
  height: 4,
  borderRadius: 3,
  backgroundColor: 'var(--medium-grey)',
});

interface BriselSheetModalProps {
  show?: boolean;
  modalClosed?: () => void;
  style?: React.CSSProperties;
  noPadding?: boolean;
  /** A menu that hangs from `anchorRef`, instead of a drawer at the bottom of the page. */
  isFloating?: boolean;
  anchorRef?: HTMLElement | null;
  setAnchorEl?: (element: null) => void;
  /** Makes the sheet a dialog of this name, as fields need it: a menu takes letters for shortcuts and closes at Tab. */
  dialogLabel?: string;
  /** Look of the floating sheet. */
  PaperProps?: { style?: React.CSSProperties; sx?: MenuProps['sx'] };
  children?: React.ReactNode;
}

interface BriselAnchoredSheetModalProps extends BriselSheetModalProps {
  anchorReference?: MenuProps['anchorReference'];
  anchorPosition?: { left: number };
  zIndex?: number;
}

/** A sheet of choices or fields, floating or from the bottom. */
export const BriselSheetModal = (props: BriselSheetModalProps) => <BriselAnchoredSheetModal {...props} />;

/** A `BriselSheetModal` that can also stand at the top of the page, `anchorPosition.left` from its left edge. */
function BriselAnchoredSheetModal(props: BriselAnchoredSheetModalProps) {
  return props.isFloating ? <FloatingSheet {...props} /> : <BottomSheet {...props} />;
}

function FloatingSheet(props: BriselAnchoredSheetModalProps) {
  const { anchorRef, anchorPosition, style, children } = props;
  const close = () => {
    props.setAnchorEl?.(null);
    props.modalClosed?.();
  };
  const hanging = {
    open: Boolean(anchorRef),
    anchorEl: anchorRef,
    anchorOrigin: { vertical: 'bottom', horizontal: 'left' },
    anchorReference: props.anchorReference,
    anchorPosition: anchorPosition && { top: 0, left: anchorPosition.left },
    onClose: close,
    onClick: (event: React.MouseEvent) => event.stopPropagation(),
    style: { zIndex: props.zIndex },
  } as const;

  if (props.dialogLabel) {
    const paper = { ...props.PaperProps, role: 'dialog', 'aria-modal': true, 'aria-label': props.dialogLabel };
    return (
      <Popover {...hanging} slotProps={{ paper, backdrop: { style: { backgroundColor: 'var(--backdrop-bg-color)' } } }}>
        {children}
      </Popover>
    );
  }
  return (
    <Menu
      {...hanging}
      id="simple-menu"
      keepMounted
      slots={{ list: SheetMenuList }}
      slotProps={{ paper: props.PaperProps, list: { style } }}
    >
      {children}
    </Menu>
  );
}

function BottomSheet({ show = false, modalClosed, style, noPadding, children }: BriselSheetModalProps) {
  const container = document.getElementById('modalBottomPortal');
  if (!container) return null;
  return (
    <Portal container={container}>
      <Suspense fallback={null}>
        <SwipeableDrawer
          anchor="bottom"
          open={show}
          onOpen={() => undefined}
          onClose={() => modalClosed?.()}
          swipeAreaWidth={56}
          disableSwipeToOpen
          disableEnforceFocus
        >
          <SheetContentBox $noPadding={noPadding} style={style}>
            <SheetGrabHandle />
            {children}
          </SheetContentBox>
        </SwipeableDrawer>
      </Suspense>
    </Portal>
  );
}
