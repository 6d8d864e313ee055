import { useTranslation } from 'react-i18next';
import { RecordKindIcon } from '../../controls/pictures/RecordKindIcon';
import { ActivityPage } from '../activities/ActivityPage';
import type { ActivityKind } from '../activities/activityKind';
import { SheetPage, sheetPageTopId, titleIcon } from './SheetPage';
import type { CustomerSheet } from './useCustomerSheet';

/** The page of the sheet that lists all records of one kind. */
export function ActivityTabPage({ sheet, kind }: { sheet: CustomerSheet; kind: ActivityKind }) {
  const { t } = useTranslation();
  return (
    <SheetPage
      sheet={sheet}
      title={t(kind.texts.page)}
      subtitle={sheet.customer?.name}
      logo={<RecordKindIcon kind={kind.kind} style={titleIcon} />}
    >
      <ActivityPage
        kind={kind}
        state={sheet.listOf(kind)}
        screen={sheet.screenOf(kind)}
        retry={() => sheet.read(kind)}
        view={sheet.view}
        changeView={sheet.changeView}
        topId={sheetPageTopId}
      />
    </SheetPage>
  );
}
