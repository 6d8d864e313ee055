import ExpandMore from '@mui/icons-material/ExpandMore';
import Accordion from '@mui/material/Accordion';
import AccordionDetails from '@mui/material/AccordionDetails';
import AccordionSummary, { accordionSummaryClasses } from '@mui/material/AccordionSummary';
import { styled } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../controls/buttons/AppButton';
import type { CustomerChannelRecord } from '../../core/records/customer';
import { ChannelAddresses } from './ChannelAddressCard';

type ChannelId = CustomerChannelRecord['cmrcn-uid'];

interface CustomerChannelListProps {
  cmrChannels: CustomerChannelRecord[];
  /** Called with the channel that the user confirms. */
  onChangeCmrAddress?: (channel: CustomerChannelRecord) => void;
  /** The channel that is chosen at the start. */
  valueChannel?: ChannelId;
  readOnly?: boolean;
}

const Panel = styled(Accordion)({
  border: '1px solid transparent',
  '&.Mui-expanded': { borderColor: 'var(--text-secondary)' },
});

const PanelSummary = styled(AccordionSummary)({
  flexDirection: 'row-reverse',
  gap: '0.75rem',
  height: '4rem',
  [`& .${accordionSummaryClasses.content}`]: { display: 'block', minWidth: 0, margin: 0 },
});

/** Lists a customer's channels, the ways of supplying him. The chosen one is unfolded and shows its addresses. */
export function CustomerChannelList(props: CustomerChannelListProps) {
  const { cmrChannels, readOnly } = props;
  const { t } = useTranslation();
  const [chosen, setChosen] = useChosenChannel(cmrChannels, props.valueChannel);
  const chosenChannel = cmrChannels.find((channel) => channel['cmrcn-uid'] === chosen);

  return (
    <>
      {!readOnly && (
        <div style={{ display: 'flex', justifyContent: 'flex-end', padding: '0.5rem 0' }}>
          <AppButton
            disabled={!chosenChannel}
            onClick={() => chosenChannel && props.onChangeCmrAddress?.(chosenChannel)}
          >
            {t('validate-channel')}
          </AppButton>
        </div>
      )}
      {cmrChannels.map((channel) => {
        const uid = channel['cmrcn-uid'];
        const toggle = () => setChosen(uid === chosen ? undefined : uid);
        return (
          <Panel key={uid} elevation={0} disableGutters square expanded={uid === chosen} onChange={toggle}>
            <PanelSummary expandIcon={<ExpandMore />}>
              <Typography noWrap sx={{ fontWeight: 700 }}>
                {channel.name}
              </Typography>
              <Typography noWrap style={{ color: 'var(--text-secondary)' }}>
                {channel.code || t('no-code')}
              </Typography>
            </PanelSummary>
            <AccordionDetails onClick={toggle} sx={{ cursor: 'pointer' }}>
              <ChannelAddresses channel={channel} />
            </AccordionDetails>
          </Panel>
        );
      })}
    </>
  );
}

/** The channel that the user has chosen. Starts as `value`, and follows when `value` changes. */
function useChosenChannel(channels: CustomerChannelRecord[], value?: ChannelId) {
  const offered = channels.find((channel) => channel['cmrcn-uid'] === value)?.['cmrcn-uid'];
  const [taken, setTaken] = useState<ChannelId>();
  const [chosen, setChosen] = useState<ChannelId>();
  if (offered !== taken) {
    setTaken(offered);
    if (offered !== undefined) setChosen(offered);
  }
  return [chosen, setChosen] as const;
}
