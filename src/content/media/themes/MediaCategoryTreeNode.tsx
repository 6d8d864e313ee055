import ChevronRight from '@mui/icons-material/ChevronRight';
import ExpandMore from '@mui/icons-material/ExpandMore';
import { styled } from '@mui/material/styles';
import { tintUnderMouse } from '../../../controls/lists/underMouse';
import { categoryColor, type MediaCategoryNode } from './mediaCategories';

interface MediaCategoryTreeNodeProps {
  node: MediaCategoryNode;
  /** The depth of the theme in the tree, 0 at the top. */
  level: number;
  selectedId: number | undefined;
  expandedIds: readonly number[];
  /** The one row at which the Tab key enters the tree. */
  tabStopId: number | undefined;
  onPress: (node: MediaCategoryNode) => void;
}

const Row = styled('div')({
  display: 'flex',
  alignItems: 'center',
  padding: '0.5rem 0',
  borderRadius: 4,
  outlineOffset: -2,
  cursor: 'pointer',
  ...tintUnderMouse,
  '&[aria-selected=true]': { background: 'var(--blue-selection)', fontWeight: 600 },
});

const Label = styled('span')({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  minWidth: 0,
  padding: '0.2rem 0 0.2rem 0.7rem',
  color: 'var(--text-primary)',
  fontSize: '1.3rem',
  overflowWrap: 'anywhere',
});

/** One theme of the tree and, while it is unfolded, those below it. */
export function MediaCategoryTreeNode({ node, level, ...tree }: MediaCategoryTreeNodeProps) {
  const uid = node['dccla-uid'];
  const isParent = node.children.length > 0;
  const isExpanded = isParent && tree.expandedIds.includes(uid);
  const Arrow = isExpanded ? ExpandMore : ChevronRight;
  return (
    <>
      <Row
        role="treeitem"
        aria-level={level + 1}
        aria-selected={uid === tree.selectedId}
        aria-expanded={isParent ? isExpanded : undefined}
        tabIndex={uid === tree.tabStopId ? 0 : -1}
        onClick={() => tree.onPress(node)}
        style={{ paddingLeft: `${level * 1.25}rem` }}
      >
        <Arrow sx={{ color: 'var(--text-tertiary)', visibility: isParent ? undefined : 'hidden' }} />
        <Label>
          <span style={{ flex: '0 0 4px', height: '1.5rem', background: categoryColor(node) }} />
          {node.name}
        </Label>
      </Row>
      {isExpanded &&
        node.children.map((child) => (
          <MediaCategoryTreeNode key={child['dccla-uid']} {...tree} node={child} level={level + 1} />
        ))}
    </>
  );
}
