import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { isPdf, type MediaRecord } from '../../../content/media/mediaRecord';
import { useMediaUrls } from '../../../content/media/useMediaUrls';
import noImagePromoUrl from './noImagePromo-crv.jpg';

interface OperationPictureProps {
  /** The operation's newest one. */
  document: MediaRecord | undefined;
  name: string | undefined;
  height: number;
}

/** The packaged picture, until the operation's own has loaded. */
export function OperationPicture({ document, name, height }: OperationPictureProps) {
  const { t } = useTranslation();
  const { imageUrl } = useMediaUrls(document && !isPdf(document) ? document : undefined);
  const [loadedUrl, setLoadedUrl] = useState<string>();
  const isLoaded = imageUrl !== undefined && imageUrl === loadedUrl;
  const alt = name || t('promotion-picture');
  const style = { width: '100%', height, objectFit: 'contain', objectPosition: 'left', verticalAlign: 'top' } as const;
  return (
    <div style={{ background: '#fff' }}>
      {!isLoaded && <img src={noImagePromoUrl} alt={alt} style={style} />}
      {imageUrl && (
        <img src={imageUrl} alt={alt} style={style} hidden={!isLoaded} onLoad={() => setLoadedUrl(imageUrl)} />
      )}
    </div>
  );
}
