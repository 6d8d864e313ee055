import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { lazyComponent } from '../../../controls/lazyComponent';
import { showDownload } from '../../../controls/progress/DownloadBar';
import { notify } from '../../../core/page/notify';
import { translator } from '../../../core/translator';

const sheets = {
  overlay: lazyComponent(
    async () => (await import('../../../orders/products/sheet/ProductSheetOverlay')).ProductSheetOverlay,
  ),
  panel: lazyComponent(
    async () => (await import('../../../orders/products/sheet/ProductDetailPanel')).ProductDetailPanel,
  ),
};

/**
 * Opens a product's sheet over the check, once the sheet's own script has loaded: a lost connection then leaves the
 * check open.
 */
export function useProductSheet(look: keyof typeof sheets) {
  const { t } = useTranslation();
  const [code, setCode] = useState<string>();
  const Sheet = sheets[look];
  const open = useCallback(
    (wanted: string) =>
      void showDownload(Sheet.preload()).then(
        () => setCode(wanted),
        () => notify('error', translator.t('connexion-no-response-from-server')),
      ),
    [Sheet],
  );
  const backButtonText = look === 'overlay' ? t('collection') : undefined;
  return {
    open,
    sheet: code && <Sheet prdCode={code} setShowDetail={() => setCode(undefined)} backButtonText={backButtonText} />,
  };
}
