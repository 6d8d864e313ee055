import { styled } from '@mui/material/styles';
import { useCallback, useMemo, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../controls/breakpoints';
import { OnceRead } from '../../controls/lists/OnceRead';
import { notify } from '../../core/page/notify';
import { fetchCatalogTreeByCode } from '../../core/products/productCatalogs';
import { type ReadState, useRead } from '../../core/reading/useRead';
import { hasDraft } from '../../core/store/drafts';
import { ScanOrSearchOverlay } from '../../shell/scanners/ScanOverlays';
import { hasActiveCollectionFilter, sortedLines } from '../collections/lines/lineFilters';
import { EndCollectionDialog } from '../collections/open/CheckDialogs';
import { AddCheckPicture } from '../collections/open/CheckPictures';
import { CheckProvider } from '../collections/open/CheckProvider';
import { CheckScreen, OnceLinesRead } from '../collections/open/CheckScreen';
import { saveCollection } from '../collections/open/checkActions';
import { useCheckState, useMatchingLines, useOpenCheck } from '../collections/open/useOpenCheck';
import { usePreviousCheck } from '../collections/open/usePreviousCheck';
import { useProductScan } from '../collections/open/useProductScan';
import type { AuditCatalog } from '../shelf-lengths/LengthsPanel';
import { CollectionMenuHeader, type HeaderMenu } from './CollectionMenuHeader';
import { LineEditorDrawer } from './drawer/LineEditorDrawer';
import { CollectionTable, type CollectionTableHandle } from './rows/CollectionTable';
import { firstView, type TableView, type TableViewProps } from './tableView';
import { CollectionToolbar } from './toolbar/CollectionToolbar';
import { KpiRow } from './toolbar/KpiRow';
import { useTypeAndLevels } from './useTypeAndLevels';

/** A store check as one table, typed cell by cell. Its columns follow its type, not its address. */
export const CollectionDetailScreen = () => (
  <CheckProvider>
    <TableScreen />
  </CheckProvider>
);

function TableScreen() {
  const { t } = useTranslation();
  const check = useOpenCheck();
  const type = useTypeAndLevels();
  const [view, setView] = useState(firstView);
  const catalog = useRead('SHELF_AUDIT', fetchCatalogTreeByCode);
  const [menu, setMenu] = useState<HeaderMenu>();
  const [isEnding, setIsEnding] = useState(false);

  const askToValidate = async () => {
    if (hasDraft(check.draftNames.lengths)) {
      notify('warning', t('collection-lengths-wait'));
      setMenu('lengths');
    } else setIsEnding(await saveCollection(check));
  };

  return (
    <CheckScreen
      greyBg
      header={<CollectionMenuHeader {...{ menu, setMenu, catalog }} />}
      view={view}
      restoreView={(left) => setView(left as TableView)}
    >
      <TablePage
        {...{ view, type, catalog, askToValidate }}
        changeView={(change) => setView((old) => ({ ...old, ...change }))}
      />
      <EndCollectionDialog isOpen={isEnding} close={() => setIsEnding(false)} />
      <AddCheckPicture />
    </CheckScreen>
  );
}

const Page = styled('div')(({ theme }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.25rem',
  boxSizing: 'border-box',
  height: 'var(--below-header)',
  // On a phone held sideways the page scrolls, rather than leave the table one row.
  minHeight: '32rem',
  padding: '0.5rem 0.5rem 0',
  [theme.breakpoints.up('sm')]: { padding: '0.75rem 1rem' },
}));

interface TablePageProps extends TableViewProps {
  type: ReadState<boolean>;
  catalog: AuditCatalog;
  askToValidate: () => unknown;
}

function TablePage({ view, changeView, type, catalog, askToValidate }: TablePageProps) {
  const { language } = useTranslation().i18n;
  const check = useOpenCheck();
  usePreviousCheck(useIsTablet(), { underOverlay: true });
  const table = useRef<CollectionTableHandle>(null);
  const scan = useProductScan(() => table.current?.reveal(check.state.currPrdIndex));
  const [isDrawerOpen, setIsDrawerOpen] = useState(false);
  const matching = useMatchingLines(view);
  const shown = useMemo(() => sortedLines(matching, view.sortMode, language), [matching, view.sortMode, language]);
  const isFiltered = hasActiveCollectionFilter(view);
  const is4P = useCheckState(({ typeCode }) => typeCode === '4P_MENTREL');

  const openLine = useCallback(
    (currPrdIndex: number) => {
      check.show({ currPrdIndex });
      setIsDrawerOpen(true);
    },
    [check],
  );
  const narrow = (change: Partial<TableView>) => {
    changeView(change);
    table.current?.scrollToTop();
  };
  const addProduct = async () => {
    await saveCollection(check);
    scan.setShow(true);
  };

  return (
    <Page>
      <KpiRow matching={isFiltered ? matching : undefined} askToValidate={askToValidate} />
      <CollectionToolbar
        {...{ view, is4P, catalog, addProduct }}
        changeView={narrow}
        matchCount={isFiltered ? matching.length : undefined}
      />
      <OnceLinesRead>
        <OnceRead read={type}>{() => <CollectionTable ref={table} {...{ shown, is4P, openLine }} />}</OnceRead>
      </OnceLinesRead>
      <LineEditorDrawer
        isOpen={isDrawerOpen}
        close={() => setIsDrawerOpen(false)}
        is4P={is4P}
        canMove={!isFiltered && view.sortMode === 'default'}
      />
      <ScanOrSearchOverlay {...scan} />
    </Page>
  );
}
