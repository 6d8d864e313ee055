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
import { fetchCollectionMedia } from '../../../content/media/mediaRequests';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { listOfOne, onlyRecord } from '../../../core/lists/recordLists';
import { notify } from '../../../core/page/notify';
import { useIsShown } from '../../../core/page/useIsShown';
import { useReading } from '../../../core/reading/useRead';
import { logError } from '../../../core/server/envelope';
import { failureText } from '../../../core/server/failureKinds';
import { Screen } from '../../../shell/screen/Screen';
import { useGoBack } from '../../../shell/screen/useGoBack';
import { saveOnLeaving } from './checkActions';
import { OpenCheck } from './OpenCheck';
import { CheckPicturesContext, OpenCheckContext, useCheckState, useOpenCheck } from './useOpenCheck';

/**
 * The check itself stays in its object: here lie the view, and the lists that others read and change. Each list stays
 * the same object while its records do, so that a tap does not copy the others into the history.
 */
function useCheckEntry(loaded: boolean) {
  const { id } = useOpenCheck();
  const collection = useCheckState((state) => state.collection);
  const customer = useCheckState((state) => state.customer);
  const pictures = useContext(CheckPicturesContext)?.answer;
  const currPrdIndex = useCheckState((state) => state.currPrdIndex);
  const modeList = useCheckState((state) => state.modeList);
  const tableScroll = useCheckState((state) => state.tableScroll);
  const lists = useMemo(
    () => ({
      checkId: id,
      collectionList: listOfOne(collection),
      customerList: listOfOne(customer),
      mediaList: pictures,
    }),
    [id, collection, customer, pictures],
  );
  return useMemo(
    () => ({ ...lists, loaded, customData: { modeList, currPrdIndex, tableScroll } }),
    [lists, loaded, modeList, currPrdIndex, tableScroll],
  );
}

const LeaveContext = createContext(() => {});

/** Goes back without a post; not once the user has left, or a failed request has led to the service page or sign-in. */
export const useLeaveCheck = () => useContext(LeaveContext);

/** Where a failed request leads. What is unsaved waits in its draft, since a post would fail there too. */
const failureWays = ['/service-unavailable', '/logout'];

/** Gives the way out for the screen's own buttons, which post first. By any other, what is unsaved follows the user. */
function useLeaving(check: OpenCheck): () => void {
  const goBack = useGoBack();
  const isShown = useIsShown();
  const hasLeft = useRef(false);
  const [path] = useState(window.location.pathname);

  useEffect(
    () => () => {
      if (hasLeft.current || failureWays.includes(window.location.pathname)) return;
      // After the rows have gone too: each hands over a number that was being typed.
      queueMicrotask(() => check.state.isUnsaved && void saveOnLeaving(check));
    },
    [check],
  );

  return () => {
    if (hasLeft.current || !isShown() || window.location.pathname !== path) return;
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
  const [check] = useState(() => OpenCheck.of(id));
  const pictures = useReading(() => fetchCollectionMedia(id), 'mediaList');
  return (
    <OpenCheckContext value={check}>
      <CheckPicturesContext value={pictures}>
        <LeaveContext value={useLeaving(check)}>{children}</LeaveContext>
      </CheckPicturesContext>
    </OpenCheckContext>
  );
}

/** The frame of the three screens. */
export function CheckScreen({ header, view, restoreView, greyBg, children }: PropsWithChildren<CheckScreenProps>) {
  const { t } = useTranslation();
  const check = useOpenCheck();
  const pictures = useContext(CheckPicturesContext);
  const leave = useLeaveCheck();
  const [isRead, setIsRead] = useState(false);
  const checkEntry = useCheckEntry(isRead);
  const entry = useMemo(() => ({ ...checkEntry, view }), [checkEntry, view]);

  const load = async () => {
    void pictures?.load();
    try {
      await check.load();
      setIsRead(true);
    } catch (failure) {
      notify('error', failureText(failure, { refused: t('collection-not-found') }));
      leave();
      throw failure;
    }
  };
  const restore = (left: typeof entry) => {
    if (left.view) restoreView?.(left.view);
    // It may have been deleted since, which the server will say.
    if (!check.state.collection || !onlyRecord(left.collectionList)) return void load().catch(logError);
    check.show({ ...left.customData, customer: onlyRecord(left.customerList) });
    void pictures?.restore(left.mediaList);
    if (!check.state.lines) void check.readLines();
    setIsRead(true);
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
