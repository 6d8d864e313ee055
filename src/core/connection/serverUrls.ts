let apiRoot = '';
let imageRoot = '';

/** Roots without a slash at the end; an empty one means the page's own origin. */
export const serverUrls = {
  baseUrl: () => apiRoot,
  baseUrlImg: () => imageRoot,
};

export const setApiRoot = (root: string) => {
  apiRoot = root;
};

export const setImageRoot = (root: string) => {
  imageRoot = root;
};
