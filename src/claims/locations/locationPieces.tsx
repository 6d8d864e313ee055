import Add from '@mui/icons-material/Add';
import Tab from '@mui/material/Tab';
import Tabs from '@mui/material/Tabs';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { FloatingActionButton } from '../../controls/buttons/FloatingActionButton';
import { OnceRead } from '../../controls/lists/OnceRead';
import type { ListResult } from '../../core/lists/recordLists';
import type { ReadState } from '../../core/reading/useRead';
import { pathPart } from '../../core/server/urls';
import { upTo } from '../../core/values/objects';
import { CustomerCardSkeleton } from '../../customers/cards/CustomerCardSkeleton';
import type { LitigationRecord } from '../litigations/litigationRecord';
import { type AskProduct, TicketCard } from '../tickets/TicketCard';

/** Tabs of equal width, for `TabPanel`s. `labels` are translated texts, not keys. */
export const LocationTabs = ({
  labels,
  value,
  setValue,
}: {
  labels: string[];
  value: number;
  setValue(tab: number): void;
}) => (
  <Tabs
    variant="fullWidth"
    value={value}
    onChange={(_, tab: number) => setValue(tab)}
    slotProps={{ indicator: { sx: { backgroundColor: 'var(--red-logo)' } } }}
    sx={{ marginBottom: '1rem', borderBottom: '1px solid var(--divider)', '& .Mui-selected': { fontWeight: 700 } }}
  >
    {labels.map((label, index) => (
      <Tab
        key={label}
        label={label}
        id={`full-width-tab-${index}`}
        aria-controls={`full-width-tabpanel-${index}`}
        sx={{ minWidth: 'min-content', textTransform: 'none', paddingInline: 0 }}
      />
    ))}
  </Tabs>
);

/** Says that a list is empty. `text` is a translation key. */
export function None({ text, isBold }: { text: string; isBold?: boolean }) {
  const { t } = useTranslation();
  return (
    <p style={{ margin: '0.75rem 0', fontWeight: isBold ? 700 : 400, color: 'var(--text-secondary)' }}>{t(text)}</p>
  );
}

interface CardListProps<T> {
  read: ReadState<ListResult<T>>;
  /** How many cards to show, for an overview. Without it all show. */
  count?: number;
  /** The translation key of the text for an empty list. */
  noneText: string;
  children: (record: T, isLast: boolean) => ReactNode;
}

export function CardList<T>({ read, count, noneText, children: cardOf }: CardListProps<T>) {
  const placeholders = upTo(count ? 4 : 7).map((place) => <CustomerCardSkeleton key={place} $divider />);
  return (
    <OnceRead read={read} placeholder={placeholders}>
      {({ resource }) =>
        resource.length === 0 ? (
          <None text={noneText} isBold={!count} />
        ) : (
          resource.slice(0, count).map((record, place, shown) => cardOf(record, place === shown.length - 1))
        )
      }
    </OnceRead>
  );
}

interface TicketListProps {
  tickets: ReadState<ListResult<LitigationRecord>>;
  askProduct: AskProduct;
  /** The number of tickets to show. If set, the tickets have no pictures; if missing, all show with pictures. */
  count?: number;
}

export const TicketList = ({ tickets, askProduct, count }: TicketListProps) => (
  <CardList read={tickets} count={count} noneText="no-ticket">
    {(ticket, isLast) => (
      <TicketCard
        key={ticket['id-resource']}
        ticket={ticket}
        askProduct={askProduct}
        displayImage={!count}
        noDivider={isLast}
      />
    )}
  </CardList>
);

export function AddTicketButton({ cmrUid, elementKey }: { cmrUid: string; elementKey?: string }) {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const path = `/add-ticket/${pathPart(cmrUid)}${elementKey ? `/inventory/${pathPart(elementKey)}` : ''}`;
  return <FloatingActionButton icon={<Add />} label={t('create-new-ticket')} onClick={() => void navigate(path)} />;
}
