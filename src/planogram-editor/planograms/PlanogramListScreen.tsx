import Box from '@mui/material/Box';
import { BriselPagination } from '../layout/BriselPagination';
import { BriselScreenLayout } from '../layout/BriselScreenLayout';
import { useSelectedMenuItem } from '../layout/BriselSideMenu';
import { isSameSearch, usePaging } from '../layout/usePaging';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { type PlanogramFilter, SideMenuItem } from '../store/editorState';
import { selectPlanogramSearchPageNumber, selectPlanogramSearchParams } from '../store/selectors';
import { PlanogramCreation } from './PlanogramCreation';
import { PlanogramFilters } from './PlanogramFilters';
import { PlanogramListItems } from './PlanogramListItems';
import { usePlanogramList } from './usePlanogramList';

const TOP_ID = 'planogram-list-scroll-top';

/** The list of all planograms. The store keeps its filter and page, so that they outlast a visit to the editor. */
export function PlanogramListScreen() {
  useSelectedMenuItem(SideMenuItem.Planograms);
  const dispatch = useBriselDispatch();
  const filter = useBriselSelector(selectPlanogramSearchParams);
  const pageNumber = useBriselSelector(selectPlanogramSearchPageNumber);
  const list = usePlanogramList(filter, pageNumber);

  const setPage = (page: number) => void dispatch(briselActions.setPlanogramSearchPageNumber(page));
  const { isBeyondLast, pagination } = usePaging(list.page, pageNumber, setPage);
  const applyFilter = (chosen: PlanogramFilter) => {
    setPage(0);
    dispatch(briselActions.setPlanogramSearchParams(chosen));
    if (list.types.failure || isSameSearch(pageNumber, filter, chosen)) list.retry();
  };

  return (
    <BriselScreenLayout title="Recherche planogramme" showMenu>
      <Box sx={{ paddingInline: { xs: '0.5rem', sm: '1rem' } }}>
        <Box id={TOP_ID} sx={{ paddingBlock: '0.75rem' }}>
          <PlanogramFilters filter={filter} apply={applyFilter} types={list.types.answer} />
        </Box>
        <PlanogramListItems list={list} planograms={isBeyondLast ? undefined : list.page?.resource} />
        <BriselPagination {...pagination} scrollToTopCustomId={TOP_ID} />
      </Box>
      <PlanogramCreation types={list.types} />
    </BriselScreenLayout>
  );
}
