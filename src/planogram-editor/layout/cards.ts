import { styled } from '@mui/material/styles';

export const BriselPaperCard = styled('div')({
  marginBottom: 10,
  borderRadius: 8,
  overflow: 'hidden',
  backgroundColor: 'white',
  boxShadow: '0 1px 3px rgb(0 0 0 / 12%)',
});

export const BriselBoxCard = styled('div')({
  borderRadius: 5,
  color: 'var(--text-color)',
  backgroundColor: 'var(--box-bg-color)',
  boxShadow: '0 0 0 1px rgb(0 0 0 / 8%)',
});

/** A list of rows with a line between them. The rows lay themselves out by the list's width (`@container`). */
export const RowList = styled(BriselPaperCard.withComponent('ul'))({
  marginTop: 0,
  padding: 0,
  listStyle: 'none',
  containerType: 'inline-size',
  '& > li:not(:last-of-type)': { borderBottom: '1px solid var(--divider)' },
});
