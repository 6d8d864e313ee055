import ArrowBackIcon from '@mui/icons-material/ArrowBackIosNew';
import ButtonBase from '@mui/material/ButtonBase';
import Modal from '@mui/material/Modal';
import FocusTrap from '@mui/material/Unstable_TrapFocus';
import type { CSSProperties, ReactNode, Ref } from 'react';
import { createPortal } from 'react-dom';
import { useTranslation } from 'react-i18next';
import { OverlayContentArea } from '../controls/dialogs/OverlayContentArea';
import { useAppSelector } from '../core/store/appStore';
import type { ActionAreaProps } from './top-bar/ActionArea';
import { HomeLogo } from './top-bar/HomeLogo';
import type { TitleAreaProps } from './top-bar/TitleArea';
import { TopBar, type TopBarProps } from './top-bar/TopBar';

interface FullScreenOverlayPageProps
  extends TitleAreaProps,
    ActionAreaProps,
    Pick<TopBarProps, 'hideBackButton' | 'displayNav' | 'areasSizes'> {
  $show: boolean;
  /** Called when the user goes back: close the page. */
  setShow: (show: false) => void;
  hideTopHeader?: boolean;
  backButtonText?: string;
  $greyBg?: boolean;
  $customPadding?: string;
  customOverflow?: string;
  topHeaderHeight?: string;
  /** The element that scrolls. */
  containerRef?: Ref<HTMLDivElement>;
  style?: CSSProperties;
  zIndex?: number;
  /** Renders the page above the main area, not where it stands in the code. */
  displayInPortal?: boolean;
  /** With `displayInPortal`: above the whole page, side menu included. */
  displayPortalInBody?: boolean;
  /** Puts the page above everything, also above a dialog that opened it; escape closes only the page. */
  isModal?: boolean;
  children?: ReactNode;
}

/** A page over the current screen, which stays open behind it. The screen history knows nothing of it. */
export function FullScreenOverlayPage(props: FullScreenOverlayPageProps) {
  const { $show, $greyBg, zIndex, hideTopHeader, hideBackButton, displayNav } = props;
  const showMenu = useAppSelector((state) => state.ui.settings.showMenu);
  if (!$show) return null;

  // Inside the main area the page begins beside the side menu, which would cover its back button.
  const isAboveAll = props.isModal || (props.displayInPortal && props.displayPortalInBody);
  const left = showMenu && !isAboveAll ? 'var(--menu-width)' : 0;
  const leftArea = displayNav ? <HomeLogo /> : <CloseButton {...props} />;
  const page = (
    // The focus moves into the page, and back after it closes. Menus of the page render outside of it, and may take it.
    <FocusTrap open disableEnforceFocus>
      <div
        tabIndex={-1}
        style={{
          outline: 'none',
          position: 'fixed',
          inset: 0,
          left,
          zIndex: zIndex ?? (isAboveAll ? 101 : 11),
          backgroundColor: $greyBg ? 'var(--background-color)' : '#fff',
          ...props.style,
        }}
      >
        {!hideTopHeader && (
          <TopBar
            {...props}
            hideSettings
            customLeftArea={hideBackButton ? <span /> : leftArea}
            customZindex={12}
            advancedResearchZIndex={zIndex === undefined ? undefined : zIndex + 1}
            $customPadding={displayNav ? '0 1.25rem' : undefined}
          />
        )}
        <OverlayContentArea
          ref={props.containerRef}
          style={{ left }}
          $greyBg={$greyBg}
          $customPadding={props.$customPadding}
          $overflow={props.customOverflow}
          $topHeaderHeight={props.topHeaderHeight ?? (hideTopHeader ? '0px' : 'var(--header-height)')}
        >
          {props.children}
        </OverlayContentArea>
      </div>
    </FocusTrap>
  );

  if (props.isModal) {
    return (
      <Modal open hideBackdrop onClose={() => props.setShow(false)}>
        <div role="dialog" aria-modal aria-label={String(props.title)}>
          {page}
        </div>
      </Modal>
    );
  }
  if (!props.displayInPortal) return page;
  const mainArea = document.getElementById('content-main-html-element');
  return createPortal(page, props.displayPortalInBody || !mainArea ? document.body : mainArea);
}

function CloseButton({ setShow, backButtonText }: Pick<FullScreenOverlayPageProps, 'setShow' | 'backButtonText'>) {
  const { t } = useTranslation();
  return (
    <ButtonBase
      aria-label={backButtonText ?? t('back')}
      onClick={() => setShow(false)}
      sx={{ height: '100%', minHeight: 44, p: '.5rem 2rem .5rem 0.5rem', color: 'var(--primary)', font: 'inherit' }}
    >
      <ArrowBackIcon sx={{ fontSize: 18, mr: '0.25rem' }} />
      {backButtonText}
    </ButtonBase>
  );
}
