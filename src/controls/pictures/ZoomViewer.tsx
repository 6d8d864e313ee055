import { useTranslation } from 'react-i18next';
import Lightbox from 'yet-another-react-lightbox';
import Zoom from 'yet-another-react-lightbox/plugins/zoom';
import 'yet-another-react-lightbox/styles.css';

interface ZoomViewerProps {
  src: string;
  alt: string;
  close: () => void;
}

const nothing = () => null;

/** Shows a picture over the whole screen, to pinch and to tap twice. A large download: import it lazily. */
export function ZoomViewer({ src, alt, close }: ZoomViewerProps) {
  const { t } = useTranslation();
  return (
    <Lightbox
      open
      close={close}
      slides={[{ src, alt }]}
      plugins={[Zoom]}
      carousel={{ finite: true, padding: 0 }}
      // Photos are sent small: a price label can only be read when they are enlarged beyond their own size.
      zoom={{ maxZoomPixelRatio: 4, scrollToZoom: true }}
      render={{ buttonPrev: nothing, buttonNext: nothing }}
      labels={{ Lightbox: alt, Close: t('close'), 'Zoom in': t('zoom-in'), 'Zoom out': t('zoom-out') }}
      // The white buttons need a dark ground: they lie over the enlarged picture, which may be white itself.
      styles={{
        icon: { width: 40, height: 40 },
        toolbar: { padding: 0, margin: 8, borderRadius: 28, background: '#0008' },
      }}
    />
  );
}
