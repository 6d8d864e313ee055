import { useAppSelector } from '../../core/store/appStore';
import { type MediaRecord, withImageUrls } from './mediaRecord';

/** The addresses of a picture's file and thumbnail, with the current access token. */
export function useMediaUrls(media: MediaRecord | undefined): Pick<MediaRecord, 'imageUrl' | 'imageThumbnailUrl'> {
  const token = useAppSelector((state) => state.auth.token);
  return withImageUrls(media && [media], token)[0] ?? {};
}
