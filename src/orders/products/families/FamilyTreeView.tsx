import ChevronRightIcon from '@mui/icons-material/ChevronRight';
import ExpandMoreIcon from '@mui/icons-material/ExpandMore';
import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { treeKeys } from '../../../controls/lists/treeKeys';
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
  /** The depth in the tree, from 1. */
  level: number;
  /** Undefined for a family without children. */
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

/**
 * A tree of families of any depth. The tab key stops at it once; the arrow keys move, open and close, "Enter" chooses.
 */
export function FamilyTreeView({ families, expanded, setExpanded, selected, select }: FamilyTreeViewProps) {
  const { t } = useTranslation();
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

  return (
    <div role="tree" aria-label={t('families')} onKeyDown={treeKeys(nodes, toggle)}>
      {nodes.map((node) => {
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
