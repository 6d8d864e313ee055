import { useEffect } from 'react';
import { useAppDispatch } from '../../core/store/appStore';
import { setBottomMenuValue } from '../../core/store/uiSlice';
import { Screen, type ScreenProps } from './Screen';

interface MainListScreenProps<State> extends Omit<ScreenProps<State>, 'onFirstLoad'> {
  /** The screen's title, also the text of its entry in the menu. */
  title: string;
  load: () => unknown;
}

/** A list that the menu opens. It starts the history anew, and shows its own placeholders while it loads. */
export function MainListScreen<State>({ load, ...screen }: MainListScreenProps<State>) {
  const { title } = screen;
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(setBottomMenuValue(title));
  }, [dispatch, title]);

  return (
    <Screen
      greyBg
      {...screen}
      isMainScreen
      hideSettings
      fullWidth
      disablePaddingLeftRight
      disableLoadingSpinner
      onFirstLoad={async () => void load()}
    />
  );
}
