import type { PropsWithChildren, ReactNode } from 'react';
import { TitleBand } from '../../controls/dialogs/Modal';
import { ButtonRow } from '../../controls/forms/ButtonRow';

interface MenuPanelProps {
  title: string;
  width?: string;
  maxHeight?: string;
  /** Buttons that stay at the bottom while the content scrolls. */
  buttons?: ReactNode;
}

/** The contents of a menu in the check's top bar. Never larger than the window. */
export function MenuPanel({
  title,
  width = '30rem',
  maxHeight = '90dvh',
  buttons,
  children,
}: PropsWithChildren<MenuPanelProps>) {
  return (
    <div
      style={{
        display: 'flex',
        flexDirection: 'column',
        width: `min(${width}, 100vw - 2rem)`,
        maxHeight: `min(${maxHeight}, 100dvh - var(--header-height) - 1rem)`,
      }}
    >
      <TitleBand variant="subtitle1" component="h2">
        {title}
      </TitleBand>
      <div style={{ overflow: 'auto' }}>{children}</div>
      {buttons && (
        <ButtonRow style={{ padding: '0.75rem 1rem', borderTop: '1px solid var(--divider)' }}>{buttons}</ButtonRow>
      )}
    </div>
  );
}
