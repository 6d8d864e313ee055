import ChevronRight from '@mui/icons-material/ChevronRight';
import Skeleton from '@mui/material/Skeleton';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { LoadFailure } from '../../../controls/lists/LoadFailure';
import { pressable } from '../../../controls/lists/pressable';
import { useRead } from '../../../core/reading/useRead';
import { LinkSelector } from './LinkSelector';
import { findLinked, type LinkKind } from './linkKinds';

interface LinkPickerFieldProps<T> {
  link: LinkKind<T>;
  cmrUid: number | string;
  /** Names the chosen record. An unknown reference shows as no choice, but is kept until the user chooses. */
  reference?: string;
  /** Called with the new reference, or with "" when the user erases the choice. */
  changed: (reference: string) => void;
  readonly?: boolean;
}

const Caption = styled('div')({ marginBottom: 2, fontSize: '0.75rem', color: 'var(--text-tertiary)' });

const Box = styled('div')<{ $readonly?: boolean }>(({ $readonly }) => ({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr) auto',
  alignItems: 'center',
  minHeight: 44,
  borderRadius: 5,
  ...(!$readonly && { border: '2px solid var(--text-link)', cursor: 'pointer' }),
}));

/** Reads the records to choose from: the customer's latest, and after them the one that the claim already names. */
function useChoices<T>({ link, cmrUid, reference }: LinkPickerFieldProps<T>) {
  const latest = useRead(cmrUid, link.fetchLatest);
  const [firstReference] = useState(reference);
  const linked = useRead(!latest.isLoading && firstReference, (wanted) => findLinked(link, wanted, latest.answer));
  const offered = latest.answer ?? [];
  const failed = [latest, linked].find(({ failure }) => failure);
  return {
    records: linked.answer && !offered.includes(linked.answer) ? [...offered, linked.answer] : offered,
    isLoading: latest.isLoading || linked.isLoading,
    failure: failed?.failure && <LoadFailure failure={failed.failure} retry={failed.retry} />,
  };
}

/** The field for the invoice or the order of a claim. It shows the card of the chosen one, and a tap opens the list. */
export function LinkPickerField<T>(props: LinkPickerFieldProps<T>) {
  const { link, reference, changed, readonly } = props;
  const { t } = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const { records, isLoading, failure } = useChoices(props);
  const value = reference ? link.among(records, reference) : undefined;
  const empty = reference && isLoading ? <Skeleton width="60%" /> : t(link.texts.choose);

  return (
    <div style={{ margin: '1rem 0' }}>
      {value && <Caption>{t(link.texts.name)}</Caption>}
      <Box $readonly={readonly} {...(!readonly && { ...pressable(() => setIsOpen(true)), 'aria-haspopup': 'dialog' })}>
        {value ? (
          <link.Card record={value} noClick />
        ) : (
          <div style={{ padding: '0.4rem 0.6rem', fontSize: '0.875rem' }}>
            <Caption>
              {t(link.texts.name)}{' '}
              <span aria-hidden style={{ color: '#d32f2f' }}>
                *
              </span>
            </Caption>
            {empty}
          </div>
        )}
        {!readonly && <ChevronRight style={{ color: 'var(--text-link)' }} />}
      </Box>
      {failure}
      {isOpen && (
        <LinkSelector {...{ link, records, value, isLoading, failure, changed }} close={() => setIsOpen(false)} />
      )}
    </div>
  );
}
