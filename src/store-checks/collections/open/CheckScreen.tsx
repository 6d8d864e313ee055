import { type PropsWithChildren, type ReactNode, useContext, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { listOfOne, onlyRecord } from '../../../core/lists/recordLists';
import { notify } from '../../../core/page/notify';
import { logError } from '../../../core/server/envelope';
import { failureText } from '../../../core/server/failureKinds';
import { Screen } from '../../../shell/screen/Screen';
import { useLeaveCheck } from './leaveCheck';
import { CheckPicturesContext, useCheckState, useOpenCheck } from './useOpenCheck';

/**
 * The part of a check that its history entry keeps: the view, and the lists that other screens read and change. The
 * check itself stays in its `OpenCheck`. Each list stays the same object while its records do, so that a tap does not
 * copy the others into the history.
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

interface CheckScreenProps {
  header: ReactNode;
  /** Further state that the history entry keeps; `restoreView` gets it back when the user returns. */
  view?: object;
  restoreView?: (view: unknown) => void;
  greyBg?: boolean;
}

/** The frame of the three screens that show a store check. */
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
      check.endIfGone(failure);
      leave();
      throw failure;
    }
  };
  const restore = (left: typeof entry) => {
    if (left.view) restoreView?.(left.view);
    // The check may have been deleted since: reading it again tells.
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

/**
 * Renders its children once the lines are read. Until then shows a placeholder or the failure, never an empty check.
 */
export function OnceLinesRead({ children }: PropsWithChildren) {
  const check = useOpenCheck();
  const isRead = useCheckState(({ lines }) => lines !== undefined);
  const failure = useCheckState(({ linesFailure }) => linesFailure);
  if (isRead) return children;
  return failure ? <LoadFailure failure={failure} retry={() => check.readLines()} /> : <ListSkeleton count={4} />;
}
