import SettingsIcon from '@mui/icons-material/Settings';
import Box from '@mui/material/Box';
import IconButton from '@mui/material/IconButton';
import Typography from '@mui/material/Typography';
import { type CSSProperties, type ReactNode, Suspense, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import type { ZodMiniType } from 'zod/mini';
import type { FormElements } from '../../controls/formValues';
import { lazyComponent } from '../../controls/lazyComponent';
import { SyncStatusButton } from '../replication/SyncStatusButton';
import { BackButton } from '../screen/BackButton';
import { FilterToggle } from './FilterToggle';

// The sign-in page shows none of these, and must open fast.
const AdvancedSearch = lazyComponent(async () => (await import('./AdvancedSearch')).AdvancedSearch);
const AvatarMenu = lazyComponent(async () => (await import('./AvatarMenu')).AvatarMenu);
const NavTabs = lazyComponent(async () => (await import('./NavTabs')).NavTabs);

export interface TopBarProps {
  title?: ReactNode;
  subtitle?: string;
  titleAlign?: CSSProperties['textAlign'];
  subtitleAlign?: CSSProperties['textAlign'];
  titleColor?: string;
  /** Before the title. */
  logo?: ReactNode;
  centerRegionFitContent?: boolean;
  centerRegionMargin?: string;
  /** Least width of the left area, width of the centre, least width of the right area. */
  areasSizes?: [left?: string, centre?: string, right?: string];
  /** In place of the back button. */
  customLeftArea?: ReactNode;
  hideBackButton?: boolean;
  /** Prefix of the back button's test id. */
  customId?: string;
  noBackButtonText?: boolean;
  /** The navigation tabs in place of the title. */
  displayNav?: boolean;
  /** The screen's own buttons at the right, in place of the account. */
  hideSettings?: boolean;
  /** The state of the tablet's own database first. */
  showSynchronisation?: boolean;
  showResearch?: boolean;
  showAdvancedResearch?: boolean;
  /** When present, the filter toggle counts the filled filters. */
  chipComponent?: unknown;
  customActionBtns?: ReactNode;
  customRightArea?: ReactNode;
  /** The avatar menu in place of the settings link. */
  settingsAvatar?: boolean;
  settingsOnClick?: () => unknown;
  /** Awaited before every navigation that the bar starts; a rejection cancels it. */
  beforeNavigateNavFnc?: (path?: string) => Promise<unknown>;
  advancedSearchTitle?: string;
  advancedSearchFormElements?: FormElements;
  advancedSearchValidationObj?: Record<string, ZodMiniType>;
  customSubmitBtn?: ReactNode;
  onSubmitAdvancedResearch?: (values: Record<string, string>) => void;
  clearAdvancedResearchData?: () => void;
  advancedResearchZIndex?: number;
  customTopId?: string;
  customZindex?: number;
  /** Transparent, as on the sign-in page. */
  $isLogin?: boolean;
  $customPadding?: string;
}

/** The strip above every screen: back, title, and the screen's buttons or the user's account. */
export function TopBar(props: TopBarProps) {
  const { customTopId = 'top', customZindex = 10, $isLogin, $customPadding = '10px', areasSizes = [] } = props;

  return (
    <Box
      component="header"
      id={customTopId}
      sx={{
        position: 'sticky',
        top: 0,
        zIndex: customZindex,
        display: 'flex',
        flexShrink: 0,
        alignItems: 'center',
        boxSizing: 'border-box',
        width: '100%',
        // Screens are laid out below exactly this height.
        height: 'var(--header-height)',
        p: $customPadding,
        backgroundColor: $isLogin ? 'transparent' : '#fff',
        borderBottom: $isLogin ? 'none' : '1px solid var(--divider)',
      }}
    >
      <Box
        sx={{ display: 'flex', flexGrow: props.customLeftArea && props.displayNav ? 0 : 1, minWidth: areasSizes[0] }}
      >
        {props.customLeftArea ??
          (!props.hideBackButton && <BackButton customId={props.customId} noText={props.noBackButtonText} />)}
      </Box>
      {props.displayNav ? (
        <Suspense>
          <NavTabs beforeNavigate={props.beforeNavigateNavFnc} />
        </Suspense>
      ) : (
        <TitleArea {...props} />
      )}
      {props.hideSettings ? <ActionArea {...props} /> : <AccountArea {...props} />}
    </Box>
  );
}

const oneLine = { overflow: 'hidden', whiteSpace: 'nowrap', textOverflow: 'ellipsis' } as const;

function TitleArea(props: TopBarProps) {
  const { logo, title, subtitle, areasSizes = [], centerRegionFitContent, centerRegionMargin = '0 auto' } = props;
  const areaWidth = areasSizes[1] ?? '70vw';
  const columnWidth = areaWidth === 'auto' ? 'auto' : `calc(${areaWidth} - 2rem${logo ? ' - 40px' : ''})`;

  return (
    <Box sx={{ display: 'flex', alignItems: 'center', justifyContent: 'center', width: areaWidth, minWidth: 0 }}>
      {logo}
      <Box
        sx={{
          margin: centerRegionMargin,
          width: centerRegionFitContent ? 'fit-content' : columnWidth,
          maxWidth: columnWidth === 'auto' ? undefined : columnWidth,
          minWidth: 0,
        }}
      >
        <Typography
          component="h1"
          data-testid="customer-title"
          sx={{
            ...oneLine,
            fontWeight: 'bold',
            textAlign: props.titleAlign ?? 'center',
            color: props.titleColor ?? 'var(--text-primary)',
          }}
        >
          {title}
        </Typography>
        {subtitle && (
          <Typography
            variant="body2"
            data-testid="customer-subtitle"
            sx={{ ...oneLine, textAlign: props.subtitleAlign ?? 'center', color: 'var(--text-secondary)' }}
          >
            {subtitle}
          </Typography>
        )}
      </Box>
    </Box>
  );
}

const rightArea = { display: 'flex', flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end', gap: '0.25rem' };

/** A click between the buttons opens the filters too, so a button of the screen stops its own click. */
function ActionArea(props: TopBarProps) {
  const { showAdvancedResearch, showResearch, areasSizes = [], advancedSearchFormElements = [] } = props;
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  // Nothing at the right: the title moves to the middle.
  const hasButtons = Boolean(props.customActionBtns || showAdvancedResearch);
  const filledFilters = advancedSearchFormElements.filter((field) => field && field.value !== undefined).length;

  return (
    <>
      <Box
        sx={{ ...rightArea, width: hasButtons ? '30%' : undefined, minWidth: areasSizes[2] }}
        onClick={(event) => showAdvancedResearch && setAnchor(anchor ? null : event.currentTarget)}
      >
        {props.showSynchronisation && <SyncStatusButton />}
        {showAdvancedResearch && showResearch && (
          <FilterToggle
            label={props.advancedSearchTitle ?? ''}
            isOpen={anchor !== null}
            filled={props.chipComponent ? filledFilters : 0}
          />
        )}
        {props.customActionBtns}
      </Box>
      {anchor && (
        <Suspense>
          <AdvancedSearch {...props} anchor={anchor} close={() => setAnchor(null)} />
        </Suspense>
      )}
    </>
  );
}

function AccountArea(props: TopBarProps) {
  const { t } = useTranslation();
  const { beforeNavigateNavFnc } = props;
  return (
    <Box sx={{ ...rightArea, minWidth: props.areasSizes?.[2] }}>
      {props.showSynchronisation && <SyncStatusButton />}
      {props.customRightArea}
      {props.settingsAvatar ? (
        <Suspense fallback={<Box sx={{ width: 44, height: 44 }} />}>
          <AvatarMenu
            settingsOnClick={async () => {
              await beforeNavigateNavFnc?.();
              await props.settingsOnClick?.();
            }}
          />
        </Suspense>
      ) : (
        <IconButton component={Link} to="/settings" aria-label={t('settings')} sx={{ width: 44, height: 44 }}>
          <SettingsIcon sx={{ color: 'var(--primary)' }} />
        </IconButton>
      )}
    </Box>
  );
}
