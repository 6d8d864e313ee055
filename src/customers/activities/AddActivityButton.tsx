import Add from '@mui/icons-material/Add';
import { Suspense } from 'react';
import { useTranslation } from 'react-i18next';
import { AddLinkButton, outlinedPill } from '../../controls/buttons/AddLinkButton';
import { FloatingActionButton } from '../../controls/buttons/FloatingActionButton';
import { useAppSelector } from '../../core/store/appStore';
import type { ActivityKind } from './activityKind';
import type { Activities } from './useActivities';

interface AddActivityButtonProps {
  activities: Activities;
  kind: ActivityKind;
  /** Floats over the full page. Otherwise the button stands under a section of the overview. */
  isFloating?: boolean;
}

/**
 * The button that adds a record of one kind, as `kind.creation` describes. Renders nothing for a kind that cannot be
 * added.
 */
export function AddActivityButton({ activities, kind, isFloating = false }: AddActivityButtonProps) {
  const { t } = useTranslation();
  const config = useAppSelector((state) => state.user.config);
  const { creation, name } = kind;
  if (!creation || (isFloating && creation.isOnPage?.(config) === false)) return null;

  const isAllowed = activities.canCreate(name);
  if ('Button' in creation) {
    return (
      <Suspense>
        <creation.Button {...activities.propsOf(kind)} isAllowed={isAllowed} isFloating={isFloating} />
      </Suspense>
    );
  }
  const button = { disabled: !isAllowed, onClick: () => activities.startCreation(name) };
  return isFloating ? (
    <FloatingActionButton icon={<Add />} label={t(creation.text)} testId={`${creation.text}-fab`} {...button} />
  ) : (
    <AddLinkButton title={t(creation.text)} noMargin style={outlinedPill} {...button} />
  );
}
