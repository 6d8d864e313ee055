/** The page of an outside reporting service, over all the room below the top bar. */
export const ReportFrame = ({ title, address }: { title: string; address: string }) => (
  <iframe
    title={title}
    src={address}
    style={{
      display: 'block',
      flexShrink: 0,
      width: '100%',
      height: 'var(--below-header)',
      border: 0,
      background: '#fff',
    }}
  />
);
