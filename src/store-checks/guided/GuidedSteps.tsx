import ArrowForwardIcon from '@mui/icons-material/ArrowForward';
import ChecklistIcon from '@mui/icons-material/Checklist';
import EditNoteIcon from '@mui/icons-material/EditNote';
import Avatar from '@mui/material/Avatar';
import Typography from '@mui/material/Typography';
import { type ComponentType, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../controls/buttons/AppButton';
import { ProgressBar } from '../../controls/progress/ProgressBar';
import { CollectionSummaryCard } from '../collections/cards/CollectionSummaryCard';
import type { LineProps } from '../collections/lines/lineParts';
import { EndCollectionDialog } from '../collections/open/CheckDialogs';
import { CheckPictureGrid } from '../collections/open/CheckPictures';
import { CollectionNote } from '../collections/open/CollectionNote';
import { useCheckState, useLineAt } from '../collections/open/useOpenCheck';
import { BottomBar, Scrolling } from './GuidedScreen';
import type { Guide } from './useGuide';

interface GuidedStepsProps {
  guide: Guide;
  /** The form of one line. */
  Entry: ComponentType<LineProps>;
}

/** Leads from line to line, and at the end to the summary from which the check is validated. */
export function GuidedSteps({ guide, Entry }: GuidedStepsProps) {
  const { t } = useTranslation();
  const { step, lineCount, showsSummary, goToStep } = guide;
  const [isEnding, setIsEnding] = useState(false);
  return (
    <>
      {/* A new key for each step: it starts at its top, and a number still being typed goes to its own line. */}
      <Scrolling key={step}>
        <StepHead guide={guide} />
        {showsSummary ? <CollectionSummaryPanel countText={guide.countText} /> : <Step index={step} Entry={Entry} />}
      </Scrolling>
      <BottomBar>
        {step > 0 && (
          <AppButton variant="outlined" onClick={() => goToStep(step - 1)}>
            {t('previous')}
          </AppButton>
        )}
        {showsSummary ? (
          <AppButton onClick={() => setIsEnding(true)}>{t('end-collection-creation')}</AppButton>
        ) : (
          <AppButton endIcon={<ArrowForwardIcon />} onClick={() => goToStep(step + 1)}>
            {t(step === lineCount - 1 ? 'validate-and-continue' : 'next-prd')}
          </AppButton>
        )}
      </BottomBar>
      <EndCollectionDialog isOpen={isEnding} close={() => setIsEnding(false)} />
    </>
  );
}

function Step({ index, Entry }: Pick<GuidedStepsProps, 'Entry'> & { index: number }) {
  const line = useLineAt(index);
  return line && <Entry line={line} />;
}

function StepHead({ guide: { step, lineCount, showsSummary, isFamily } }: { guide: Guide }) {
  const { t } = useTranslation();
  const task = isFamily ? 'fill-info' : 'fill-prd-info';
  return (
    <div style={{ display: 'grid', gap: '0.75rem', padding: '1rem 0' }}>
      <div style={{ display: 'flex', alignItems: 'center', gap: '0.75rem' }}>
        <Avatar sx={{ background: 'var(--primary)' }}>{showsSummary ? <ChecklistIcon /> : <EditNoteIcon />}</Avatar>
        <div style={{ flex: 1 }}>
          <div style={{ display: 'flex', justifyContent: 'space-between' }}>
            <Typography component="h2" sx={{ fontWeight: 700 }}>
              {t(showsSummary ? 'step-2' : 'step-1')}
            </Typography>
            {!showsSummary && <Typography>{`${step + 1}/${lineCount}`}</Typography>}
          </div>
          <Typography variant="body2" sx={{ color: 'var(--text-tertiary)' }}>
            {t(showsSummary ? 'confirm-collection-information' : task)}
          </Typography>
        </div>
      </div>
      {!showsSummary && (
        <ProgressBar valuePercent={((step + 1) * 100) / lineCount} color="#0098fe" label={t('step-1')} />
      )}
    </div>
  );
}

function CollectionSummaryPanel({ countText }: { countText: string }) {
  const collection = useCheckState((state) => state.collection);
  return (
    <div style={{ display: 'grid', gridTemplateColumns: '100%', gap: '0.5rem', paddingBottom: '5rem' }}>
      {collection && <CollectionSummaryCard collection={collection} prdCountStr={countText} />}
      <CollectionNote />
      <CheckPictureGrid />
    </div>
  );
}
