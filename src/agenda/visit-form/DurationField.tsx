import { type KeyboardEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppTextField } from '../../controls/inputs/AppTextField';
import { ChoiceRow } from '../../controls/lists/ListRows';
import { BottomSheet } from '../../controls/sheets/BottomSheet';

const durationPresets = [15, 30, 45, 60, 90, 120, 180];

/** Minutes as "45 minutes", "1 heure" or "1 heure 30 minutes". */
function useDurationFormatter() {
  const { t } = useTranslation();
  const counted = (unit: string, count: number) => `${count} ${t(unit, { count })}`;
  return (minutes: number) => {
    if (minutes < 60) return counted('minutes', minutes);
    const hours = counted('hours', Math.floor(minutes / 60));
    return minutes % 60 === 0 ? hours : `${hours} ${counted('minutes', minutes % 60)}`;
  };
}

interface DurationFieldProps {
  /** Minutes. */
  duration: number;
  setDuration: (minutes: number) => void;
}

/** The length of a visit, chosen among the usual ones. */
export function DurationField({ duration, setDuration }: DurationFieldProps) {
  const { t } = useTranslation();
  const format = useDurationFormatter();
  const [anchor, setAnchor] = useState<HTMLElement | null>(null);
  const close = () => setAnchor(null);
  const isPreset = durationPresets.includes(duration);
  const openByKey = (event: KeyboardEvent<HTMLElement>) => {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    setAnchor(event.currentTarget);
  };

  return (
    <>
      <AppTextField
        label={t('duration')}
        value={format(duration)}
        variant="standard"
        onClick={(event) => setAnchor(event.currentTarget)}
        onKeyDown={openByKey}
        sx={{ margin: '0.5rem 0', '& input': { cursor: 'pointer' } }}
        slotProps={{ htmlInput: { readOnly: true, 'aria-haspopup': 'menu' } }}
      />
      {anchor && (
        <BottomSheet
          isFloating
          anchorRef={anchor}
          modalClosed={close}
          PaperProps={{ style: { width: '14rem', padding: '0 1rem' } }}
        >
          {durationPresets.map((minutes) => (
            <ChoiceRow
              key={minutes}
              label={format(minutes)}
              chosen={minutes === duration}
              $divider={!isPreset || minutes !== durationPresets.at(-1)}
              onClick={() => {
                setDuration(minutes);
                close();
              }}
            />
          ))}
          {!isPreset && <ChoiceRow label={t('custom-duration')} chosen onClick={close} />}
        </BottomSheet>
      )}
    </>
  );
}
