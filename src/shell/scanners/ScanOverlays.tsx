import SearchIcon from '@mui/icons-material/Search';
import Typography from '@mui/material/Typography';
import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../controls/breakpoints';
import { AppButton } from '../../controls/buttons/AppButton';
import { FullScreenOverlayPage } from '../FullScreenOverlayPage';
import { CodeScanner, type CodeScannerProps } from './CodeScanner';
import { ManualEanSearchPopover, type TypedEanProps } from './ManualEanSearchPopover';

interface ScanOverlayProps extends Pick<CodeScannerProps, 'setValue' | 'setShow'> {
  show: boolean;
  subtitle?: string;
  /** Shown after the subtitle. */
  screenTitle?: string;
}

interface ScanPageProps extends ScanOverlayProps, CodeScannerProps {
  /** The keys of the texts for title and help line. */
  title: string;
  help: string;
  /** Shown above the help line. */
  children?: ReactNode;
}

function ScanPage({ show, title, help, subtitle, screenTitle, children, ...scanner }: ScanPageProps) {
  const { t } = useTranslation();
  return (
    <FullScreenOverlayPage
      $show={show}
      setShow={scanner.setShow}
      title={t(title)}
      subtitle={[subtitle, screenTitle].filter(Boolean).join(' ')}
      customTopId="scanner-top"
      displayInPortal
    >
      <div style={{ display: 'flex', flexDirection: 'column', alignItems: 'center', padding: '1rem 2rem' }}>
        {children}
        <Typography variant="h3" component="h2" sx={{ my: '1rem', fontWeight: 600, textAlign: 'center' }}>
          {t(help)}
        </Typography>
        <CodeScanner {...scanner} />
      </div>
    </FullScreenOverlayPage>
  );
}

/** A full-screen scanner for the QR code with a server's address. */
export const ServerUrlQrScanOverlay = (props: ScanOverlayProps) => (
  <ScanPage {...props} title="scan-qr-code" help="help-qr-scan" qrOnly />
);

/** A full-screen scanner for the barcode of a product. */
export const BarcodeScanOverlay = ({ hidecamera, ...props }: ScanOverlayProps & { hidecamera?: boolean }) => (
  <ScanPage {...props} title="scan-br-code" help="help-bar-scan" pause={hidecamera} />
);

interface ScanOrSearchOverlayProps extends ScanOverlayProps, TypedEanProps {
  showEanSearch: boolean;
  setShowEanSearch: (show: boolean) => void;
}

/** A full-screen scanner for a product's barcode, which can also be typed; `useEanEntry` holds what is typed. */
export function ScanOrSearchOverlay({ showEanSearch, setShowEanSearch, ...props }: ScanOrSearchOverlayProps) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const [anchor, setAnchor] = useState<Element | null>(null);
  return (
    <ScanPage {...props} title="scan-br-code" help="help-bar-scan" pause={showEanSearch}>
      <AppButton
        variant="text"
        endIcon={<SearchIcon />}
        onClick={(event) => {
          setAnchor(event.currentTarget);
          setShowEanSearch(true);
        }}
      >
        {t('manual-search')}
      </AppButton>
      <Typography sx={{ color: 'var(--text-tertiary)' }}>{t('or')}</Typography>
      <ManualEanSearchPopover
        {...props}
        show={showEanSearch}
        setShow={setShowEanSearch}
        isFloating={isTablet}
        anchorRef={anchor}
      />
    </ScanPage>
  );
}
