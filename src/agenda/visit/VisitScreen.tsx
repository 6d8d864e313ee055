import MailIcon from '@mui/icons-material/MailOutlined';
import { useTranslation } from 'react-i18next';
import { RoundIconButton } from '../../controls/buttons/RoundIconButton';
import { filledChannel, mailLink, nameAndCode } from '../../core/customers/customerDisplay';
import { formatDayMonthYear } from '../../core/values/dates';
import { ActivityCreationDialog } from '../../customers/activities/ActivityCreationDialog';
import { visitKinds } from '../../customers/activities/activityNames';
import { ActivityPage } from '../../customers/activities/pages/ActivityPage';
import { VisitSummaryChip } from '../../customers/activities/visits/VisitSummaryChip';
import { Screen } from '../../shell/screen/Screen';
import { recordTitle } from '../../shell/top-bar/titleLooks';
import { EventKindIcon } from '../events/EventKindIcon';
import { StartReminder } from './StartReminder';
import { useRunningVisit } from './useRunningVisit';
import { VisitMenu } from './VisitMenu';
import { VisitOverview } from './VisitOverview';

const RoundIconLink = RoundIconButton.withComponent('a');

/** One visit from its start to its validation, with everything about the shop at hand. */
export function VisitScreen() {
  const { t } = useTranslation();
  const running = useRunningVisit(visitKinds);
  const { visit, customer, activities } = running;
  const { openKind } = activities;
  const email = filledChannel(customer?.email);

  const buttons = (
    <>
      {email && (
        <RoundIconLink href={mailLink(email)} aria-label={`${t('email')} : ${email}`}>
          <MailIcon />
        </RoundIconLink>
      )}
      <VisitMenu running={running} editText={t('modify-visit')} confirmText={t('delete')} />
    </>
  );

  return (
    <Screen
      {...running.history}
      screenTitle={visit ? `${t('visit-of')} ${formatDayMonthYear(visit['cll-date'])}` : ''}
      subtitle={nameAndCode(customer)}
      logo={<EventKindIcon kind="visit" />}
      customActionBtns={buttons}
      {...recordTitle}
      // A full page has a bar of its own.
      hideTopHeader={openKind !== undefined}
      hideBottomMenu
      hideSettings
      fullWidth
      disablePaddingLeftRight
      greyBg
    >
      {visit && !openKind && <VisitOverview running={running} visit={visit} />}
      {visit && openKind && (
        <ActivityPage
          key={openKind.name}
          activities={activities}
          kind={openKind}
          topId="top-visit-detail"
          buttons={<VisitSummaryChip visit={visit} />}
          {...recordTitle}
        />
      )}
      <ActivityCreationDialog activities={activities} />
      <StartReminder running={running} />
    </Screen>
  );
}
