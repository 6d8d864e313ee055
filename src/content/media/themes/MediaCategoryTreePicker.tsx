import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { treeKeys } from '../../../controls/lists/treeKeys';
import { MediaCategoryTreeNode } from './MediaCategoryTreeNode';
import { buildMediaCategoryTree, type MediaCategoryNode, type MediaCategoryRecord } from './mediaCategories';

interface MediaCategoryTreePickerProps {
  data: readonly MediaCategoryRecord[];
  /** The path of the current theme: the tree opens with this branch unfolded and its end selected. */
  selectedParent?: readonly MediaCategoryRecord[];
  onSelect: (category: MediaCategoryRecord) => void;
  /** Closes the sheet around the picker. */
  setShow: (show: false) => void;
  /** The CSS height of the area in which the tree scrolls. */
  customFamilyContainerHeight?: string;
}

/** The tree from which the user selects a theme. Keeps its unfolded branches until `selectedParent` changes. */
export function MediaCategoryTreePicker({ selectedParent = [], ...picker }: MediaCategoryTreePickerProps) {
  const branch = selectedParent.map((category) => category['dccla-uid']);
  return <Tree key={branch.join()} {...picker} branch={branch} />;
}

function Tree(props: Omit<MediaCategoryTreePickerProps, 'selectedParent'> & { branch: number[] }) {
  const { data, branch, onSelect, setShow, customFamilyContainerHeight = 'calc(85dvh - 11rem)' } = props;
  const { t } = useTranslation();
  const roots = useMemo(() => buildMediaCategoryTree(data), [data]);
  const [selectedId, setSelectedId] = useState(branch.at(-1));
  const [expandedIds, setExpandedIds] = useState(branch);
  const selected = data.find((category) => category['dccla-uid'] === selectedId);

  const toggle = (uid: number) =>
    setExpandedIds(expandedIds.includes(uid) ? expandedIds.filter((id) => id !== uid) : [...expandedIds, uid]);

  function press(node: MediaCategoryNode) {
    setSelectedId(node['dccla-uid']);
    toggle(node['dccla-uid']);
  }

  const shown = (nodes: MediaCategoryNode[]): MediaCategoryNode[] =>
    nodes.flatMap((node) => [node, ...(expandedIds.includes(node['dccla-uid']) ? shown(node.children) : [])]);

  function choose() {
    if (selected) onSelect(selected);
    setShow(false);
  }

  const tabStop = shown(roots).find((node) => node['dccla-uid'] === selectedId) ?? roots[0];
  const tree = { selectedId, expandedIds, tabStopId: tabStop?.['dccla-uid'], onPress: press };
  return (
    <>
      <div
        role="tree"
        aria-label={t('theme')}
        onKeyDown={treeKeys(shown(roots), (node) => toggle(node['dccla-uid']))}
        // A fixed height keeps the rows still under the finger when a branch unfolds.
        style={{ height: customFamilyContainerHeight, overflowY: 'auto' }}
      >
        {roots.map((node) => (
          <MediaCategoryTreeNode key={node['dccla-uid']} {...tree} node={node} level={0} />
        ))}
      </div>
      <div style={{ paddingTop: '0.75rem', borderTop: '1px solid var(--divider)', textAlign: 'center' }}>
        <AppButton disabled={!selected} onClick={choose}>
          {t('select')}
        </AppButton>
      </div>
    </>
  );
}
