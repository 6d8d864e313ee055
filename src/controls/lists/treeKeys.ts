import type { KeyboardEvent } from 'react';

/**
 * Handles the keys of a tree, as `onKeyDown` of the element with that role: the arrows walk, open and close; "Enter"
 * and the space bar press. Reads the state of the rows from their `aria-level` and `aria-expanded`.
 *
 * @param nodes those that show, from top to bottom
 */
export const treeKeys =
  <Node>(nodes: readonly Node[], toggle: (node: Node) => void) =>
  (event: KeyboardEvent<HTMLElement>) => {
    const rows = [...event.currentTarget.querySelectorAll<HTMLElement>('[role=treeitem]')];
    const place = rows.indexOf(event.target as HTMLElement);
    const row = rows[place];
    const node = nodes[place];
    if (!row || !node) return;
    const levelOf = (one: HTMLElement) => Number(one.getAttribute('aria-level'));
    const expanded = row.getAttribute('aria-expanded');
    const parent = rows.slice(0, place).findLast((above) => levelOf(above) < levelOf(row));

    const actions: Record<string, () => unknown> = {
      ArrowDown: () => rows[place + 1]?.focus(),
      ArrowUp: () => rows[place - 1]?.focus(),
      Home: () => rows[0]?.focus(),
      End: () => rows.at(-1)?.focus(),
      ArrowRight: () => (expanded === 'true' ? rows[place + 1]?.focus() : expanded && toggle(node)),
      ArrowLeft: () => (expanded === 'true' ? toggle(node) : parent?.focus()),
      Enter: () => row.click(),
      ' ': () => row.click(),
    };
    const action = actions[event.key];
    if (!action) return;
    event.preventDefault();
    event.stopPropagation();
    action();
  };
