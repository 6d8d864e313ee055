import CloseIcon from '@mui/icons-material/Close';
import ZoomInIcon from '@mui/icons-material/ZoomIn';
import ZoomOutIcon from '@mui/icons-material/ZoomOut';
import { Suspense, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { BarIconButton } from '../../controls/buttons/TouchIconButton';
import { lazyComponent } from '../../controls/lazyComponent';
import { FullScreenOverlayPage } from '../../shell/FullScreenOverlayPage';
import { PdfNotice } from './PdfNotice';

const PdfDocument = lazyComponent(async () => (await import('./PdfDocument')).PdfDocument);

const ZOOM_STEP = 0.25;

interface PdfViewerProps {
  /** The whole address of the file. */
  url: string;
  title: string;
  close: () => void;
}

/** Shows a PDF over the whole screen, page by page. Render it only while it is open. The first PDF loads the engine. */
export function PdfViewer({ url, title, close }: PdfViewerProps) {
  const { t } = useTranslation();
  const [scale, setScale] = useState(1);
  const buttons = (
    <>
      <BarIconButton aria-label={t('zoom-out')} onClick={() => setScale(scale > ZOOM_STEP ? scale - ZOOM_STEP : scale)}>
        <ZoomOutIcon />
      </BarIconButton>
      <BarIconButton aria-label={t('zoom-in')} onClick={() => setScale(scale + ZOOM_STEP)}>
        <ZoomInIcon />
      </BarIconButton>
      <BarIconButton aria-label={t('close')} onClick={close}>
        <CloseIcon />
      </BarIconButton>
    </>
  );

  return (
    <FullScreenOverlayPage
      $show
      setShow={close}
      title={title}
      areasSizes={['3rem', 'auto', '9rem']}
      customActionBtns={buttons}
      customTopId="top-pdf-viewer"
      $greyBg
      customOverflow="hidden"
      displayInPortal
      zIndex={20}
    >
      <Suspense fallback={<PdfNotice text={t('loading-pdf')} />}>
        <PdfDocument url={url} scale={scale} onLoad={() => setScale(1)} />
      </Suspense>
    </FullScreenOverlayPage>
  );
}
