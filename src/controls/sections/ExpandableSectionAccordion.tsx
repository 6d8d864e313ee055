/*
 * Draws a foldable block whose open state belongs to the caller: a press on the header calls
 * `toggle`, and the new state comes back as `expanded`. That one value turns the chevron, informs
 * screen readers and drives the `Collapse`. The children stay mounted while folded, so a caller
 * that wants them drawn late must withhold them itself.
 */
import ChevronRight from '@mui/icons-material/ChevronRight';
import ButtonBase from '@mui/material/ButtonBase';
import Collapse from '@mui/material/Collapse';
import { styled } from '@mui/material/styles';
import { type CSSProperties, type PropsWithChildren, type ReactNode, useId } from 'react';

interface ExpandableSectionAccordionProps {
  expanded: boolean;
  toggle: () => void;
  header: ReactNode;
  /** Controls beside the header: pressing them doesn't fold the block. */
  aside?: ReactNode;
  style?: CSSProperties;
  headerStyle?: CSSProperties;
  bodyStyle?: CSSProperties;
}

/**
 * The arrow turns by the `aria-expanded` attribute, so the header must keep it. The cast restores
 * the `component` prop, which `styled` drops from the type.
 */
const HeaderButton = styled(ButtonBase)({
  flex: 1,
  alignSelf: 'stretch',
  justifyContent: 'flex-start',
  minWidth: 0,
  font: 'inherit',
  textAlign: 'start',
  '& > svg': { flexShrink: 0, transition: 'transform 0.15s' },
  '&[aria-expanded="true"] > svg': { transform: 'rotate(90deg)' },
}) as typeof ButtonBase;

/** A header that shows or hides what stands under it. */
export function ExpandableSectionAccordion(props: PropsWithChildren<ExpandableSectionAccordionProps>) {
  const { expanded, toggle, header, aside, style, headerStyle, bodyStyle, children } = props;
  // Unique per block, so `aria-controls` finds the right body when several stand on a page.
  const bodyId = useId();
  return (
    <div style={style}>
      <div style={{ display: 'flex', alignItems: 'center', ...headerStyle }}>
        <HeaderButton component="div" aria-expanded={expanded} aria-controls={bodyId} onClick={toggle}>
          <ChevronRight />
          {header}
        </HeaderButton>
        {aside}
      </div>
      <Collapse in={expanded} id={bodyId}>
        <div style={{ display: 'flex', flexDirection: 'column', ...bodyStyle }}>{children}</div>
      </Collapse>
    </div>
  );
}
