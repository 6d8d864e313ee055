import Box from '@mui/material/Box';
import Menu, { type MenuProps } from '@mui/material/Menu';
import MenuList from '@mui/material/MenuList';
import Portal from '@mui/material/Portal';
import { styled } from '@mui/material/styles';
import { lazy, Suspense } from 'react';
import { ownProps } from './ownProps';

// The editor's own page has no place for it.
const SwipeableDrawer = lazy(() => import('@mui/material/SwipeableDrawer'));

export const SheetMenuList = styled(MenuList)({ padding: 0, outline: 'none' });

export const SheetContentBox = styled(
  Box,
  ownProps,
)<{ $noPadding?: boolean }>(({ $noPadding }) => ({
  position: 'relative',
  ...(!$noPadding && { padding: '1.5rem 1rem 1rem' }),
}));

export const SheetGrabHandle = styled('div')({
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

/** The same, which can also stand at the top of the page, at a given distance from its left edge. */
export function BriselAnchoredSheetModal(props: BriselAnchoredSheetModalProps) {
  return props.isFloating ? <FloatingSheet {...props} /> : <BottomSheet {...props} />;
}

function FloatingSheet(props: BriselAnchoredSheetModalProps) {
  const { anchorRef, anchorPosition, style, children } = props;
  const close = () => {
    props.setAnchorEl?.(null);
    props.modalClosed?.();
  };
  return (
    <Menu
      id="simple-menu"
      keepMounted
      open={Boolean(anchorRef)}
      anchorEl={anchorRef}
      anchorOrigin={{ vertical: 'bottom', horizontal: 'left' }}
      anchorReference={props.anchorReference}
      anchorPosition={anchorPosition && { top: 0, left: anchorPosition.left }}
      onClose={close}
      onClick={(event) => event.stopPropagation()}
      style={{ zIndex: props.zIndex }}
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
