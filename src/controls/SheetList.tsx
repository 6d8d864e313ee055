import MenuList from '@mui/material/MenuList';
import { type KeyboardEvent, type ReactNode, useLayoutEffect, useRef } from 'react';

interface SheetListProps {
  open: boolean;
  centered?: boolean;
  children?: ReactNode;
}

const centeredColumn = { display: 'flex', flexDirection: 'column', alignItems: 'center' } as const;

function keepTyping(event: KeyboardEvent) {
  if (event.target instanceof HTMLElement && event.target.matches('input, textarea, select')) event.stopPropagation();
}

/**
 * The content of a sheet. When it holds menu entries it is a menu: arrow keys and first letters go through them.
 * Keys pressed in a field stay with the field.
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
      <div onKeyDown={keepTyping} style={centered ? centeredColumn : undefined}>
        {children}
      </div>
    </MenuList>
  );
}
