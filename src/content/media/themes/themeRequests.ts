import { apiClient } from '../../../core/server/apiClient';
import { resourceList } from '../../../core/server/envelope';
import { buildQueryString } from '../../../core/server/urls';
import type { MediaCategoryRecord } from './mediaCategories';

export const fetchMediaHierarchy = async () =>
  resourceList<MediaCategoryRecord>(await apiClient.apiGet(`media-hierarchy${buildQueryString()}`));
