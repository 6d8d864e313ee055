import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import type { MediaRecord } from '../../../content/media/mediaRecord';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { listOfOne, onlyRecord, savedList } from '../../../core/lists/recordLists';
import { notify } from '../../../core/page/notify';
import type { CustomerRecord } from '../../../core/records/customer';
import { failureText } from '../../../core/server/failureKinds';
import type { HistoryEntry } from '../../../core/store/historySlice';
import { Screen } from '../../../shell/screen/Screen';
import { browserStep } from '../../../shell/screen/screenEntries';
import { useGoBack } from '../../../shell/screen/useGoBack';
import type { CollectionProductRecord, CollectionRecord } from '../collectionRecords';
import { saveOnLeaving } from './checkActions';
import { type KeptCheck, OpenCheck } from './OpenCheck';
import { OpenCheckContext, useCheckState, useOpenCheck } from './useOpenCheck';

interface CustomData extends Partial<Pick<KeptCheck, 'modeList' | 'currPrdIndex' | 'tableScroll'>> {
  collectionProducts?: CollectionProductRecord[];
}

function keptIn(entry: HistoryEntry): KeptCheck {
  const {
    modeList = false,
    currPrdIndex = 0,
    tableScroll,
    collectionProducts,
  } = (entry.customData ?? {}) as CustomData;
  return {
    collection: onlyRecord<CollectionRecord>(entry.collectionList),
    customer: onlyRecord<CustomerRecord>(entry.customerList),
    pictures: savedList<MediaRecord>(entry.mediaList)?.resource ?? [],
    previous: entry.previousCheck as KeptCheck['previous'],
    lines: collectionProducts,
    modeList,
    currPrdIndex,
    tableScroll,
  };
}

/** Each list stays the same object while its records do, so that a tap does not copy the others into the history. */
function useCheckEntry() {
  const { collection, customer, pictures, previous, lines, modeList, currPrdIndex, tableScroll } = useCheckState(
    (state) => state,
  );
  const around = useMemo(
    () => ({
      loaded: collection !== undefined,
      collectionList: listOfOne(collection),
      customerList: listOfOne(customer),
      mediaList: { resource: pictures },
      previousCheck: previous,
    }),
    [collection, customer, pictures, previous],
  );
  return useMemo(
    () => ({ ...around, customData: { modeList, currPrdIndex, tableScroll, collectionProducts: lines } }),
    [around, modeList, currPrdIndex, tableScroll, lines],
  );
}

const LeaveContext = createContext(() => {});

/** Goes back without a post. It does nothing once a failed request has led to the service page or the sign-in. */
export const useLeaveCheck = () => useContext(LeaveContext);

/** Gives the way out for the screen's own buttons; the device's back key posts what is unsaved behind the user. */
function useLeaving(check: OpenCheck): () => void {
  const goBack = useGoBack();
  const hasLeft = useRef(false);
  const [path] = useState(window.location.pathname);

  useEffect(() => {
    const step = browserStep() ?? 0;
    return () => {
      if (hasLeft.current || (browserStep() ?? 0) >= step) return;
      // After the rows have gone too: each hands over a number that was being typed.
      queueMicrotask(() => check.state.isUnsaved && void saveOnLeaving(check));
    };
  }, [check]);

  return () => {
    if (hasLeft.current || window.location.pathname !== path) return;
    hasLeft.current = true;
    goBack();
  };
}

interface CheckScreenProps {
  header: ReactNode;
  /** What else the screen wants to find again, and how it takes it back. */
  view?: object;
  restoreView?: (view: unknown) => void;
  greyBg?: boolean;
}

/** Holds the store check that the address names, for the screen below it. */
export function OpenedCheck({ children }: PropsWithChildren) {
  const { id_resource: id = '' } = useParams();
  const [check] = useState(() => new OpenCheck(id));
  return (
    <OpenCheckContext value={check}>
      <LeaveContext value={useLeaving(check)}>{children}</LeaveContext>
    </OpenCheckContext>
  );
}

/** The frame of the three screens. It is drawn at each tap, for the history's sake; its header and children are not. */
export function CheckScreen({ header, view, restoreView, greyBg, children }: PropsWithChildren<CheckScreenProps>) {
  const { t } = useTranslation();
  const check = useOpenCheck();
  const leave = useLeaveCheck();
  const checkEntry = useCheckEntry();
  const entry = useMemo(() => ({ ...checkEntry, view }), [checkEntry, view]);

  const load = () =>
    check.load().catch((failure) => {
      notify('error', failureText(failure, { refused: t('collection-not-found') }));
      leave();
      throw failure;
    });
  const restore = (left: HistoryEntry) => {
    check.restore(keptIn(left));
    if (left.view) restoreView?.(left.view);
  };

  return (
    <Screen
      title={t('collection')}
      hideBottomMenu
      fullWidth
      disablePaddingLeftRight
      greyBg={greyBg}
      customTopHeader={header}
      onFirstLoad={load}
      breadcrumbsState={entry}
      restoreFromBreadcrumb={restore}
    >
      {entry.loaded && children}
    </Screen>
  );
}

/** Its children once the lines are there; until then what failed, never an empty check. */
export function OnceLinesRead({ children }: PropsWithChildren) {
  const check = useOpenCheck();
  const isRead = useCheckState(({ lines }) => lines !== undefined);
  const failure = useCheckState(({ linesFailure }) => linesFailure);
  if (isRead) return children;
  return failure ? <LoadFailure failure={failure} retry={() => check.readLines()} /> : <ListSkeleton count={4} />;
}
