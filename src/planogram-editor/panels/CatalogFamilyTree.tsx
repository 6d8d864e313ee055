import Skeleton from '@mui/material/Skeleton';
import Typography from '@mui/material/Typography';
import type { FamilyTreeNode } from '../catalogue/familyCatalogue';
import type { ScrollDriver } from '../drag/useDragAutoScroll';
import { useBriselSelector } from '../store/briselStore';
import { getFamilyTrees } from '../store/catalogueSelectors';
import { selectSelectedFurnitureFamilyType } from '../store/elementSelectors';
import { DraggableFamilyItem } from './DraggableFamilyItem';

interface FamilyTreeBranchProps {
  familyTree: FamilyTreeNode;
  scrollDriver?: ScrollDriver;
}

const listStyle = { listStyle: 'none', margin: 0, padding: 0 };

function FamilyTreeBranch({ familyTree: { family, children }, scrollDriver }: FamilyTreeBranchProps) {
  return (
    <li style={{ padding: '0.25rem 0' }}>
      {family.canUseInPlan ? (
        <DraggableFamilyItem family={family} scrollDriver={scrollDriver} />
      ) : (
        <Typography variant="body2" component="span" sx={{ fontWeight: 600 }}>
          {family.name}
        </Typography>
      )}
      {children.length > 0 && (
        <ul style={{ ...listStyle, paddingLeft: '1rem' }}>
          {children.map((child) => (
            <FamilyTreeBranch key={child.family.id} familyTree={child} scrollDriver={scrollDriver} />
          ))}
        </ul>
      )}
    </li>
  );
}

/** The families that the selected gondola takes. */
export function CatalogFamilyTree({ scrollDriver }: { scrollDriver?: ScrollDriver }) {
  const familyType = useBriselSelector(selectSelectedFurnitureFamilyType);
  const trees = useBriselSelector(getFamilyTrees(familyType));
  if (!trees) return <Skeleton variant="rectangular" height="10rem" />;
  return (
    <ul style={listStyle}>
      {trees.root.map((familyTree) => (
        <FamilyTreeBranch key={familyTree.family.id} familyTree={familyTree} scrollDriver={scrollDriver} />
      ))}
    </ul>
  );
}
