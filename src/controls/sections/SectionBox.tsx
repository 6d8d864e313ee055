import { styled } from '@mui/material/styles';

/** A white box for one section of a summary page: header, divider, content. */
export const SectionBox = styled('div')({
  margin: '0.5rem 0',
  padding: '0 1rem 1rem',
  borderRadius: '0.25rem',
  background: '#fff',
});

/** A line under the section's header, over the whole width of the box. */
export const SectionDivider = styled('div')({
  width: 'calc(100% + 2rem)',
  margin: '0 0 1rem -1rem',
  borderBottom: '1px solid var(--divider)',
});
