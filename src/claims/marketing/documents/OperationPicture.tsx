import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { isPdf, type MediaRecord } from '../../../content/media/mediaRecord';
import { useMediaUrls } from '../../../content/media/useMediaUrls';
import { useIsTablet } from '../../../controls/breakpoints';
import noImagePromoUrl from './noImagePromo-crv.jpg';

interface OperationPictureProps {
  /** The newest document of the operation. */
  document: MediaRecord | undefined;
  name: string | undefined;
}

/** The picture of an operation. Until it has loaded, a picture that comes with the app shows. */
export function OperationPicture({ document, name }: OperationPictureProps) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const { imageUrl } = useMediaUrls(document && !isPdf(document) ? document : undefined);
  const [loadedUrl, setLoadedUrl] = useState<string>();
  const isLoaded = imageUrl !== undefined && imageUrl === loadedUrl;
  const alt = name || t('promotion-picture');
  // Lower on an upright tablet, where the column is too narrow for a picture of the full height.
  const place = isTablet ? { height: 'min(330px, 30vw)', objectPosition: 'left' } : { height: 230 };
  const style = { ...place, width: '100%', objectFit: 'contain', verticalAlign: 'top' } as const;
  return (
    <div style={{ background: '#fff' }}>
      {!isLoaded && <img src={noImagePromoUrl} alt={alt} style={style} />}
      {imageUrl && (
        <img src={imageUrl} alt={alt} style={style} hidden={!isLoaded} onLoad={() => setLoadedUrl(imageUrl)} />
      )}
    </div>
  );
}
