import MenuList from '@mui/material/MenuList';
import { type CSSProperties, type KeyboardEvent, type ReactNode, useContext, useLayoutEffect, useRef } from 'react';
import { EventCatcher } from '../EventCatcher';
import { SheetTitleId } from './SheetTitleBars';

interface SheetListProps {
  open: boolean;
  centered?: boolean;
  children?: ReactNode;
}

const centeredColumn = { display: 'flex', flexDirection: 'column', alignItems: 'center' } as const;

/** Gives the menu only the keys that are pressed on an entry, and "Escape", which closes the sheet. */
function keepKeys(event: KeyboardEvent<HTMLElement>) {
  const isOnEntry = (event.target as Element).closest('[role^="menuitem"]');
  if (!isOnEntry && event.key !== 'Escape') event.stopPropagation();
}

/**
 * The content of a sheet: arrow keys and first letters go through its entries. Keys pressed in a field or on a button
 * stay there. A sheet that holds only entries is itself their menu; beside a title, they stand in `SheetEntries`.
 */
export function SheetList({ open, centered, children }: SheetListProps) {
  const list = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const isMenu = list.current?.querySelector('[role^="menuitem"]') && !list.current.querySelector('[role="menu"]');
    list.current?.setAttribute('role', isMenu ? 'menu' : 'group');
  });

  return (
    <MenuList component="div" ref={list} role="group" autoFocusItem={open} sx={{ padding: '5px 0 3px' }}>
      <EventCatcher onKeyDown={keepKeys} style={centered ? centeredColumn : undefined}>
        {children}
      </EventCatcher>
    </MenuList>
  );
}

/** The entries of a sheet that has a title and buttons too, which are no part of a menu. */
export function SheetEntries({ style, children }: { style?: CSSProperties; children: ReactNode }) {
  return (
    <div role="menu" aria-labelledby={useContext(SheetTitleId)} style={style}>
      {children}
    </div>
  );
}
