import Typography from '@mui/material/Typography';
import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { ExpandableSectionAccordion } from './ExpandableSectionAccordion';

interface ExpandableSectionProps {
  title?: string;
  /** Shown instead of the title. */
  customTitle?: ReactNode;
  expandedByDefault?: boolean;
  /** Draws the content only once the section is first opened, for long lists. */
  isLazy?: boolean;
  customMargin?: string;
  /** Height of the header; a long title takes more. */
  customHeight?: string;
  headerBackgroundColor?: string;
}

/** A titled section, closed at first. */
export function ExpandableSection({
  title,
  customTitle,
  expandedByDefault = false,
  isLazy,
  customMargin = '0 0 0.75rem 0',
  customHeight = '1.2rem',
  headerBackgroundColor,
  children,
}: PropsWithChildren<ExpandableSectionProps>) {
  const [expanded, setExpanded] = useState(expandedByDefault);
  const [wasToggled, setWasToggled] = useState(false);
  return (
    <ExpandableSectionAccordion
      expanded={expanded}
      toggle={() => {
        setExpanded(!expanded);
        setWasToggled(true);
      }}
      header={customTitle ?? <Typography sx={{ fontWeight: 600, color: 'var(--text-secondary)' }}>{title}</Typography>}
      style={{ margin: customMargin }}
      headerStyle={{
        minHeight: customHeight,
        borderRadius: 5,
        background: headerBackgroundColor,
        padding: headerBackgroundColor && '0 0.5rem 0 0.2rem',
      }}
    >
      {(!isLazy || expanded || wasToggled) && children}
    </ExpandableSectionAccordion>
  );
}
