import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { MediaDateFilterChip } from '../../../controls/filters/DateFilterChips';
import { useIsNorvaneClient } from '../../../core/config/clientMode';
import { mediaPresets } from '../../../core/values/periodPresets';
import { periodText } from '../../../customers/activities/activityFilter';
import { MainListScreen } from '../../../shell/screen/MainListScreen';
import { MediaCategoryFilterChip } from '../themes/MediaCategoryFilterChip';
import { useMediaCategories } from '../themes/useMediaCategories';
import { useOwnDivisionMedia } from '../useOwnDivisionMedia';
import { PagedPictures } from './PagedPictures';
import { useMediaLibrary } from './useMediaLibrary';

/** The pictures that representatives took at their customers. */
export function MediaLibraryScreen() {
  const { t } = useTranslation();
  const isNorvane = useIsNorvaneClient();
  const categories = useMediaCategories();
  const library = useMediaLibrary();
  const shown = useOwnDivisionMedia(library.pictures, isNorvane);
  const [isDateSheetOpen, setIsDateSheetOpen] = useState(false);
  const { period, dcclaUid = null } = library.filter;
  const preset = mediaPresets.find(({ flag }) => period[flag]);
  const hasThemeChip = categories.length > 0 && !isNorvane;

  const filters = (
    <>
      {hasThemeChip && (
        <MediaCategoryFilterChip
          value={dcclaUid}
          options={categories}
          changed={(uid) => library.changeFilter({ dcclaUid: uid ?? undefined })}
        />
      )}
      <MediaDateFilterChip
        advancedFilter={period}
        setAdvancedFilter={(chosen) => library.changeFilter({ period: chosen })}
        chipText={preset ? t(preset.text) : periodText(period)}
        chipActive
        showAdvancedResearch={isDateSheetOpen}
        setShowAdvancedResearch={setIsDateSheetOpen}
        disableFuture
        noMarginBottom
      />
    </>
  );

  return (
    <MainListScreen
      title={t('media')}
      load={library.load}
      hasStickyBar
      breadcrumbsState={library.entry}
      restoreFromBreadcrumb={library.restore}
    >
      <div style={{ padding: '0 0.75rem' }}>
        <PagedPictures
          {...library}
          filters={filters}
          pictures={shown.pictures}
          isLoading={library.isLoading || shown.isLoading}
          retry={library.load}
          noCategory={!hasThemeChip}
        />
      </div>
    </MainListScreen>
  );
}
