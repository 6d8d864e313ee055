import { useTranslation } from 'react-i18next';
import { ChoiceList } from '../../../controls/lists/ChoiceList';
import { EmptyState } from '../../../controls/lists/EmptyState';
import { ResourceKind } from '../../../controls/pictures/recordKinds';
import { AnchoredSheet, dimmedSheet } from '../../../controls/sheets/BottomSheet';
import { SheetTitleBar } from '../../../controls/sheets/SheetTitleBars';
import { noCameraText } from './cameraErrorText';
import type { CameraDevice } from './useCamera';

interface CameraDevicePickerProps {
  /** The button that the sheet hangs from. While it is null, the sheet is closed. */
  anchorElButton: Element | null;
  close: () => void;
  options: CameraDevice[];
  selectedDevice: string;
  setSelectedDevice: (deviceId: string) => void;
}

export function CameraDevicePicker(props: CameraDevicePickerProps) {
  const { anchorElButton, close, options, selectedDevice, setSelectedDevice } = props;
  const { t } = useTranslation();
  function choose(deviceId: string) {
    close();
    setSelectedDevice(deviceId);
  }
  return (
    <AnchoredSheet {...dimmedSheet()} anchorRef={anchorElButton} modalClosed={close}>
      <SheetTitleBar title={t('camera')} close={close} hideDeleteBtn />
      {options.length > 0 ? (
        <ChoiceList options={options} value={selectedDevice} choose={choose} />
      ) : (
        <EmptyState icone={ResourceKind.Media} label={noCameraText} isSmall />
      )}
    </AnchoredSheet>
  );
}
