import ArrowForward from '@mui/icons-material/ArrowForward';
import type { RgbColor } from '../model/colours';
import { FamilySquare } from '../panels/FamilySquare';

interface Family {
  name: string;
  color?: RgbColor;
}

const FamilyName = ({ name, color }: Family) => (
  <span style={{ display: 'flex', alignItems: 'center', gap: '0.5rem' }}>
    <FamilySquare color={color} size="2rem" />
    {name}
  </span>
);

interface FamilyGroupProps {
  heading: string;
  families: (Family & { id: string; renamed?: Family })[];
}

/** A list of families under a heading that folds it away. */
export const FamilyGroup = ({ heading, families }: FamilyGroupProps) => (
  <details open>
    <summary style={{ padding: '0.75rem 0', fontWeight: 600, cursor: 'pointer' }}>{heading}</summary>
    <ul style={{ listStyle: 'none', margin: 0, padding: '0 0 0 1rem' }}>
      {families.map(({ id, renamed, ...family }) => (
        <li
          key={id}
          style={{ display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: '0.5rem', padding: '0.25rem 0' }}
        >
          <FamilyName {...family} />
          {renamed && (
            <>
              <ArrowForward />
              <FamilyName {...renamed} />
            </>
          )}
        </li>
      ))}
    </ul>
  </details>
);
