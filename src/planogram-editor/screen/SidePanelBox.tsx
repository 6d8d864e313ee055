interface SidePanelBoxProps {
  id?: string;
  open: boolean;
  children: React.ReactNode;
}

/** Holds a panel over the left side of the drawing. Closed, it keeps its place: the drawing measures it. */
export const SidePanelBox = ({ id, open, children }: SidePanelBoxProps) => (
  <div
    id={id}
    style={{
      position: 'absolute',
      top: 0,
      bottom: 0,
      left: 0,
      zIndex: 1200,
      boxSizing: 'border-box',
      width: '25rem',
      maxWidth: '100%',
      padding: '1rem',
      visibility: open ? 'visible' : 'hidden',
    }}
  >
    {children}
  </div>
);
