import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { isPdf, type MediaRecord } from '../../../content/media/mediaRecord';
import { useMediaUrls } from '../../../content/media/useMediaUrls';
import { useIsTablet } from '../../../controls/breakpoints';
import noImagePromoUrl from './noImagePromo-crv.jpg';

interface OperationPictureProps {
  /** The operation's newest one. */
  document: MediaRecord | undefined;
  name: string | undefined;
}

/** The packaged picture, until the operation's own has loaded. */
export function OperationPicture({ document, name }: OperationPictureProps) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const { imageUrl } = useMediaUrls(document && !isPdf(document) ? document : undefined);
  const [loadedUrl, setLoadedUrl] = useState<string>();
  const isLoaded = imageUrl !== undefined && imageUrl === loadedUrl;
  const alt = name || t('promotion-picture');
  // On an upright tablet the column is too narrow to fill the whole height.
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
