import type { PropsWithChildren } from 'react';
import { useTranslation } from 'react-i18next';

/** A value below its label. `label` is a text key. */
export function LabelledDetail({ label, children }: PropsWithChildren<{ label: string }>) {
  const { t } = useTranslation();
  return (
    <>
      <div style={{ color: 'var(--text-tertiary)' }}>{t(label)}</div>
      {children}
    </>
  );
}

export const detailRoom = { minWidth: 0, padding: '0.5em 0' };
