import MenuList from '@mui/material/MenuList';
import { type KeyboardEvent, type ReactNode, useLayoutEffect, useRef } from 'react';

interface SheetListProps {
  open: boolean;
  centered?: boolean;
  children?: ReactNode;
}

const centeredColumn = { display: 'flex', flexDirection: 'column', alignItems: 'center' } as const;

/** Only keys pressed on an entry are the menu's, and escape is the sheet's. */
function keepKeys(event: KeyboardEvent<HTMLElement>) {
  const isOnEntry = (event.target as Element).closest('[role^="menuitem"]');
  if (!isOnEntry && event.key !== 'Escape') event.stopPropagation();
}

/**
 * The content of a sheet. When it holds menu entries it is a menu: arrow keys and first letters go through them.
 * Keys pressed in a field or on a button stay there.
 */
export function SheetList({ open, centered, children }: SheetListProps) {
  const list = useRef<HTMLUListElement>(null);
  useLayoutEffect(() => {
    const isMenu = list.current?.querySelector('[role^="menuitem"]');
    list.current?.setAttribute('role', isMenu ? 'menu' : 'group');
  });

  return (
    <MenuList ref={list} role="group" autoFocusItem={open} sx={{ padding: '5px 0 3px' }}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: the keys belong to the fields inside */}
      <div onKeyDown={keepKeys} style={centered ? centeredColumn : undefined}>
        {children}
      </div>
    </MenuList>
  );
}
