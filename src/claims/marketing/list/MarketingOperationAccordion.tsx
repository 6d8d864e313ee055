import HandshakeIcon from '@mui/icons-material/HandshakeOutlined';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { AppButton } from '../../../controls/buttons/AppButton';
import { ValidityDates } from '../../../controls/dates/ValidityDates';
import { tintUnderMouse } from '../../../controls/lists/underMouse';
import { ExpandableSectionAccordion } from '../../../controls/sections/ExpandableSectionAccordion';
import { offerOf } from '../customerOperations';
import { type MarketingOperationRecord, operationPath } from '../marketingRecords';
import { periodAtCustomer } from '../operationWindows';

interface MarketingOperationAccordionProps {
  mko: MarketingOperationRecord;
  cmrUid: string;
  /** How many agreements the customer has on the promotion. Their cards are the children. */
  mkoctCpt: number;
  defaultExpanded: boolean;
  children: ReactNode;
}

const wide = '@container (min-width: 50rem)';
const narrow = '@container (max-width: 30rem)';

const Block = styled('div')({
  padding: '0.5rem',
  '&:not(:last-child)': { borderBottom: '1px solid var(--divider)' },
  ...tintUnderMouse,
});

/** The header of a promotion without agreements. It leaves the place free where the other headers have their arrow. */
const PlainHeader = styled('div')({
  display: 'flex',
  alignItems: 'center',
  paddingLeft: 27,
  [narrow]: { display: 'block', '& > button': { marginTop: '0.5rem' } },
});

const Facts = styled('div')({
  display: 'grid',
  flex: 1,
  gridTemplateColumns: 'minmax(0, 1fr)',
  alignItems: 'center',
  gap: '0.25rem 1rem',
  minWidth: 0,
  // The dates of all blocks stand in one column, with or without a button behind them.
  [wide]: { gridTemplateColumns: 'minmax(0, 1fr) 16rem', maxWidth: 'calc(100cqw - 12.5rem)', marginRight: 'auto' },
});

const Count = styled('span')({ display: 'flex', alignItems: 'center', gap: 2, color: 'var(--text-tertiary)' });

/** One promotion: what it is, when it runs, the button to sign up, and below it the agreements. */
export function MarketingOperationAccordion(props: MarketingOperationAccordionProps) {
  const { mko, cmrUid, mkoctCpt, children } = props;
  const { t } = useTranslation();
  const navigate = useNavigate();
  const [isOpen, setIsOpen] = useState(props.defaultExpanded);
  const { label, dates } = periodAtCustomer(mko, mkoctCpt > 0);
  const offer = offerOf(mko, cmrUid);

  const facts = (
    <Facts>
      <div>
        <div style={{ display: 'flex', alignItems: 'center', gap: '0.5rem' }}>
          <Typography noWrap sx={{ fontWeight: 700 }}>
            {mko.name}
          </Typography>
          {mkoctCpt > 0 && (
            <Count>
              <HandshakeIcon titleAccess={t('Agreements')} sx={{ fontSize: 18 }} /> {mkoctCpt}
            </Count>
          )}
        </div>
        <Typography variant="body2" noWrap sx={{ fontWeight: 600, color: 'var(--text-secondary)' }}>
          {mko['prdfa-name']}
        </Typography>
        <Typography variant="body2" noWrap sx={{ color: 'var(--text-tertiary)' }}>
          {mko.note}
        </Typography>
      </div>
      <ValidityDates from={dates?.start} to={dates?.end} label={label ?? undefined} />
    </Facts>
  );
  const discover = offer && (
    <AppButton
      variant="outlined"
      aria-label={`${t('discover')} : ${mko.name}`}
      style={{ flexShrink: 0, paddingInline: '1.25rem' }}
      onClick={() => navigate(operationPath(cmrUid, mko['id-resource']), { state: offer })}
    >
      {t('discover')}
    </AppButton>
  );

  return (
    <Block role="group" aria-label={mko.name}>
      {mkoctCpt > 0 ? (
        <ExpandableSectionAccordion
          expanded={isOpen}
          toggle={() => setIsOpen(!isOpen)}
          header={facts}
          aside={discover}
          bodyStyle={{ padding: '0.5rem 0 0 27px' }}
        >
          <Typography variant="body2" sx={{ color: 'var(--text-tertiary)' }}>
            {t('Agreements')}
          </Typography>
          {children}
        </ExpandableSectionAccordion>
      ) : (
        <PlainHeader>
          {facts}
          {discover}
        </PlainHeader>
      )}
    </Block>
  );
}
