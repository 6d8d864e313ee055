import ChevronRightIcon from '@mui/icons-material/ChevronRight';
import ExpandMoreIcon from '@mui/icons-material/ExpandMore';
import { styled } from '@mui/material/styles';
import { type KeyboardEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { tintUnderMouse } from '../../../controls/lists/underMouse';
import type { ProductFamilyRecord } from '../../../core/records/product';
import { FamilyBar } from './ProductFamilyRow';

interface FamilyTreeViewProps {
  families: readonly ProductFamilyRecord[];
  expanded: readonly string[];
  setExpanded: (ids: string[]) => void;
  selected: readonly string[];
  select: (family: ProductFamilyRecord) => void;
}

interface TreeNode {
  id: string;
  family: ProductFamilyRecord;
  /** From 1. */
  level: number;
  /** Nothing for a family without children. */
  isOpen?: boolean;
}

/** The nodes that show, from top to bottom. */
const visibleNodes = (families: readonly ProductFamilyRecord[], expanded: readonly string[], level = 1): TreeNode[] =>
  families.flatMap((family) => {
    const { 'id-resource': id, children = [] } = family;
    const isOpen = children.length > 0 ? expanded.includes(id) : undefined;
    return [{ id, family, level, isOpen }, ...(isOpen ? visibleNodes(children, expanded, level + 1) : [])];
  });

const Item = styled('div')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.7rem',
  boxSizing: 'border-box',
  minHeight: 44,
  padding: '0.2rem 1rem 0.2rem 0',
  color: 'var(--text-primary)',
  cursor: 'default',
  '&[aria-expanded]': { cursor: 'pointer' },
  ...tintUnderMouse,
  '&[aria-selected="true"]': { fontWeight: 600, background: 'var(--blue-selection)' },
});

/** Families of any depth. One stop for the tab key; the arrow keys walk, open and close, "Enter" chooses. */
export function FamilyTreeView({ families, expanded, setExpanded, selected, select }: FamilyTreeViewProps) {
  const { t } = useTranslation();
  const tree = useRef<HTMLDivElement>(null);
  const [focusedId, setFocusedId] = useState(selected[0]);
  const nodes = visibleNodes(families, expanded);
  const tabStop = nodes.find(({ id }) => id === focusedId) ?? nodes[0];
  if (!tabStop) return null;

  const toggle = ({ id, isOpen }: TreeNode) => {
    if (isOpen !== undefined) setExpanded(isOpen ? expanded.filter((other) => other !== id) : [...expanded, id]);
  };
  const choose = (node: TreeNode) => {
    toggle(node);
    select(node.family);
  };
  const focus = (place: number) => (tree.current?.children[place] as HTMLElement | undefined)?.focus();

  const press = (event: KeyboardEvent, node: TreeNode, place: number) => {
    const parent = nodes.slice(0, place).findLastIndex(({ level }) => level < node.level);
    const keys: Record<string, () => void> = {
      ArrowDown: () => focus(place + 1),
      ArrowUp: () => focus(place - 1),
      Home: () => focus(0),
      End: () => focus(nodes.length - 1),
      ArrowRight: () => (node.isOpen ? focus(place + 1) : toggle(node)),
      ArrowLeft: () => (node.isOpen ? toggle(node) : focus(parent)),
      Enter: () => choose(node),
      ' ': () => choose(node),
    };
    const action = keys[event.key];
    if (!action) return;
    event.preventDefault();
    event.stopPropagation();
    action();
  };

  return (
    <div ref={tree} role="tree" aria-label={t('families')}>
      {nodes.map((node, place) => {
        const Arrow = node.isOpen ? ExpandMoreIcon : ChevronRightIcon;
        return (
          <Item
            key={node.id}
            role="treeitem"
            aria-level={node.level}
            aria-expanded={node.isOpen}
            aria-selected={selected.includes(node.id)}
            tabIndex={node === tabStop ? 0 : -1}
            onFocus={() => setFocusedId(node.id)}
            onClick={() => choose(node)}
            onKeyDown={(event) => press(event, node, place)}
            style={{ paddingLeft: `${0.8 + node.level}rem` }}
          >
            <FamilyBar family={node.family} width="4px" height="1.25rem" />
            <span style={{ flex: 1, minWidth: 0, overflowWrap: 'anywhere' }}>{node.family.name}</span>
            {node.isOpen !== undefined && <Arrow sx={{ color: 'var(--text-tertiary)' }} />}
          </Item>
        );
      })}
    </div>
  );
}
