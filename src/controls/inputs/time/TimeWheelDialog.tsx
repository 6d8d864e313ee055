import Button from '@mui/material/Button';
import Dialog from '@mui/material/Dialog';
import DialogActions from '@mui/material/DialogActions';
import { styled } from '@mui/material/styles';
import type { EmblaCarouselType } from 'embla-carousel';
import { useId, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../breakpoints';
import { WheelPicker } from './WheelPicker';
import { snapWheelToNearest, wheelSize } from './wheelGeometry';

interface TimeWheelDialogProps {
  /** The chosen time keeps this day; the wheels start at this time. */
  base: Date;
  label?: string;
  onAccept: (time: Date) => void;
  onCancel: () => void;
  /** Puts "clear" in the place of "cancel". */
  onClear?: () => void;
}

const TimeWheelDialogFrame = styled('div')({
  '--text-high-contrast': 'rgb(49, 49, 49)',
  padding: 16,
  textAlign: 'center',
  fontSize: '90.5%',
  backgroundColor: 'rgb(249, 249, 249)',
});

/** Seven numbers high, between two hair lines; fewer on a phone held sideways, for the buttons below. */
const Wheels = styled('div')({
  display: 'flex',
  alignItems: 'center',
  marginTop: 8,
  maxHeight: 'calc(100dvh - 11rem)',
  borderBlock: '0.5px solid rgba(49, 49, 49, 0.3)',
});

const Colon = styled('span')({
  width: '10%',
  zIndex: 1,
  fontSize: '1.2rem',
  fontWeight: 900,
  color: 'var(--text-primary)',
});

export function TimeWheelDialog({ base, label, onAccept, onCancel, onClear }: TimeWheelDialogProps) {
  const { t } = useTranslation();
  const isTablet = useIsTablet();
  const titleId = useId();
  const hours = useRef<EmblaCarouselType>(undefined);
  const minutes = useRef<EmblaCarouselType>(undefined);
  const [areHoursSettled, setHoursSettled] = useState(true);
  const [areMinutesSettled, setMinutesSettled] = useState(true);

  const accept = () => {
    const time = new Date(base);
    const hour = hours.current ? snapWheelToNearest(hours.current) : base.getHours();
    const minute = minutes.current ? snapWheelToNearest(minutes.current) : base.getMinutes();
    time.setHours(hour, minute, 0, 0);
    onAccept(time);
  };

  return (
    <Dialog
      open
      onClose={onCancel}
      onClick={(event) => event.stopPropagation()}
      aria-labelledby={label && titleId}
      slotProps={{ paper: { style: { width: isTablet ? '15%' : '60%', minWidth: 240, borderRadius: 8 } } }}
    >
      <TimeWheelDialogFrame>
        <strong id={titleId} style={{ color: 'var(--text-primary)' }}>
          {label}
        </strong>
        <Wheels style={{ height: wheelSize(isTablet).itemHeight * 7 }}>
          <WheelPicker
            label={t('hours')}
            slideCount={24}
            initialIndex={base.getHours()}
            perspective="right"
            isTablet={isTablet}
            wheel={hours}
            onSettledChange={setHoursSettled}
          />
          <Colon>:</Colon>
          <WheelPicker
            label={t('minutes')}
            slideCount={60}
            initialIndex={base.getMinutes()}
            perspective="left"
            isTablet={isTablet}
            wheel={minutes}
            onSettledChange={setMinutesSettled}
          />
        </Wheels>
      </TimeWheelDialogFrame>
      <DialogActions style={{ justifyContent: 'space-between' }}>
        {onClear ? (
          <Button onClick={onClear}>{t('clear-search')}</Button>
        ) : (
          <Button onClick={onCancel}>{t('cancel')}</Button>
        )}
        <Button onClick={accept} disabled={!areHoursSettled || !areMinutesSettled}>
          OK
        </Button>
      </DialogActions>
    </Dialog>
  );
}
