import { styled } from '@mui/material/styles';

/** Holds a row of tabs that scrolls sideways; the chosen one is bold, its line close under its text. */
export const SelectionListBlock = styled('div')({
  width: '100%',
  '& .MuiTab-root.Mui-selected': { fontWeight: 700 },
  '& .MuiTab-icon': { marginTop: 3, fontSize: '1.25rem' },
  '& .MuiTabs-indicator': { bottom: 9 },
  '& .MuiTabs-scroller': { overflowY: 'hidden', scrollbarWidth: 'none' },
  '& .MuiTabs-scrollButtons': { width: 'auto' },
});
