import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../../controls/breakpoints';
import { AppButton } from '../../../controls/buttons/AppButton';
import { EmptyState } from '../../../controls/lists/EmptyState';
import { ListSkeleton } from '../../../controls/lists/ListSkeleton';
import { pressable } from '../../../controls/lists/pressable';
import { FullScreenOverlayPage } from '../../../shell/FullScreenOverlayPage';
import type { LinkKind } from './linkKinds';

interface LinkSelectorProps<T> {
  link: LinkKind<T>;
  records: readonly T[];
  value?: T;
  isLoading: boolean;
  /** Says why some records are missing. */
  failure?: ReactNode;
  changed: (reference: string) => void;
  close: () => void;
}

const Row = styled('div')({
  background: '#fff',
  cursor: 'pointer',
  outlineOffset: -2,
  '&[aria-current="true"]': { background: 'var(--text-link-light)' },
  '&:not(:last-child)': { borderBottom: '1px solid var(--btn-border-color)' },
});

/** The page on which an invoice or an order is chosen. */
export function LinkSelector<T>({ link, records, value, isLoading, failure, changed, close }: LinkSelectorProps<T>) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const choose = (reference: string) => () => {
    changed(reference);
    close();
  };
  const isEmpty = records.length === 0;

  return (
    <FullScreenOverlayPage $show isModal setShow={close} title={t(link.texts.selection)} $greyBg={isTablet}>
      <div
        style={{ boxSizing: 'border-box', width: 'min(100%, 64rem)', margin: '0 auto', padding: '0.5rem 0.5rem 4rem' }}
      >
        {failure}
        {isEmpty && isLoading && <ListSkeleton count={5} />}
        {isEmpty && !isLoading && !failure && <EmptyState icone={link.kind} />}
        {!isEmpty && (
          <AppButton variant="text" noPadding onClick={choose('')}>
            {t('erase-selection')}
          </AppButton>
        )}
        <div>
          {records.map((record) => (
            <Row
              key={link.referenceOf(record)}
              aria-current={record === value}
              {...pressable(choose(link.referenceOf(record)))}
            >
              {isTablet ? <link.WideCard record={record} /> : <link.Card record={record} noClick />}
            </Row>
          ))}
        </div>
      </div>
    </FullScreenOverlayPage>
  );
}
