import { useAppSelector } from '../../core/store/appStore';
import { type MediaRecord, withImageUrls } from './mediaRecord';

/** The addresses of a picture, with the token in force. */
export function useMediaUrls(media: MediaRecord | undefined): Pick<MediaRecord, 'imageUrl' | 'imageThumbnailUrl'> {
  const token = useAppSelector((state) => state.auth.token);
  return withImageUrls(media && [media], token)[0] ?? {};
}
