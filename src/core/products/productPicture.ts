import { pathPart, pictureUrl } from '../server/urls';
import { appStore } from '../store/appStore';

/** The address of a product's picture, `size` pixels square. `key` is the code or id of the product or of its case. */
export const productPictureUrl = (key: string, size: number) =>
  pictureUrl(
    `/product/${pathPart(key)}/main-image`,
    appStore.getState().auth.token,
    `width:${size},height:${size},format:png`,
  );
