import Typography from '@mui/material/Typography';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../controls/buttons/AppButton';
import { CancelButton } from '../../controls/buttons/CancelButton';
import { ListSkeleton } from '../../controls/lists/ListSkeleton';
import { LoadFailure } from '../../controls/lists/LoadFailure';
import { useDraftForm } from '../../core/page/useDraftForm';
import { useRead } from '../../core/reading/useRead';
import type { CatalogEntry, ProductFamilyRecord } from '../../core/records/product';
import { withFailureText } from '../../core/server/failureKinds';
import { fetchCollectionFamilies } from '../collections/collectionRequests';
import { MenuPanel } from '../collections/MenuPanel';
import { canEditCheck } from '../collections/open/checkState';
import { useCheckState, useOpenCheck } from '../collections/open/useOpenCheck';
import { familyRecords, inShelfOrder, type Lengths, lengthsIn } from './shelfLengths';

/** The catalogue of the families that are measured, as the screen has read it; null where the server has none. */
export type AuditCatalog = ReturnType<typeof useRead<string, CatalogEntry | null>>;

export interface ShelfLengthDialogProps {
  catalog: AuditCatalog;
  close: () => void;
}

export interface ShownLengths {
  families: ProductFamilyRecord[];
  /** The stored lengths, with those that the user has typed over them. */
  lengths: Lengths;
  previous: Lengths;
  /** Undefined when the user may not change the check. */
  change?: (typed: Lengths) => void;
}

interface LengthsPanelProps extends ShelfLengthDialogProps {
  /** True shows and posts only the top families, each with a length, 0 when it has none. */
  isFlat?: boolean;
  width?: string;
  maxHeight?: string;
  children: (shown: ShownLengths) => ReactNode;
}

/** Reads, keeps and saves the shelf lengths of the open check; `children` renders them. */
export function LengthsPanel({ catalog, close, isFlat, children, ...size }: LengthsPanelProps) {
  const { t, i18n } = useTranslation();
  const check = useOpenCheck();
  const canEdit = useCheckState(canEditCheck);
  const previousId = useCheckState(({ previous }) => previous?.collection?.['id-resource']);
  const records = useRead(`${check.id} ${previousId}`, () =>
    Promise.all([check.readLengths(), previousId ? fetchCollectionFamilies(previousId) : []]),
  );
  const form = useDraftForm<Lengths>(check.draftNames.lengths, { end: () => close() });

  const measured = catalog.answer?.families.filter((family) => !isFlat || family.level === 0) ?? [];
  const families = inShelfOrder(measured, i18n.language);
  const [stored = [], before = []] = records.answer ?? [];
  const zeros: Lengths = isFlat ? Object.fromEntries(families.map((family) => [family['id-resource'], 0])) : {};
  const lengths = { ...zeros, ...lengthsIn(stored, families), ...(form.typed as Lengths) };
  // Posted lengths replace the stored ones: a post before both reads have succeeded would erase them.
  const isRead = families.length > 0 && records.answer !== undefined;
  const failed = [catalog, records].find((read) => read.failure);

  const save = () =>
    form.send(async () => {
      const filled = Object.fromEntries(
        Object.entries(lengths).map(([id, length]) => [id, length ?? zeros[id] ?? null]),
      );
      const sent = familyRecords(families, filled, stored, check.id);
      await withFailureText(check.saveLengths(sent), { failed: t('update-collection-fam-error') });
      // When the user has typed since, the dialog stays open, and his lengths now lie over the saved ones.
      records.setAnswer([sent, before]);
    });

  const buttons = (
    <>
      <CancelButton disabled={!canEdit} onClick={form.cancel} />
      <AppButton disabled={!canEdit || !isRead} onClick={save}>
        {t('validate')}
      </AppButton>
    </>
  );
  const content = () => {
    if (failed?.failure) return <LoadFailure failure={failed.failure} retry={failed.retry} />;
    if (catalog.isLoading || records.isLoading)
      return (
        <div style={{ padding: '1rem' }}>
          <ListSkeleton count={2} />
        </div>
      );
    if (!isRead) return <Typography sx={{ padding: '1.5rem 1rem', fontWeight: 700 }}>{t('no-families')}</Typography>;
    return children({
      families,
      lengths,
      previous: lengthsIn(before, families),
      change: canEdit ? form.change : undefined,
    });
  };
  return (
    <MenuPanel {...size} title={t('enter-shelves-length')} buttons={buttons}>
      {content()}
    </MenuPanel>
  );
}
