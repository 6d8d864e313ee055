import Box from '@mui/material/Box';
import { styled } from '@mui/material/styles';

/** The white surface that cards and sheets are drawn on. */
export const SurfaceBox = styled(Box)({
  backgroundColor: 'var(--box-bg-color)',
  color: 'var(--text-color)',
  borderRadius: 5,
  boxShadow: '0 0 0 1px rgba(63, 63, 68, 0.05), 0 1px 2px 0 rgba(63, 63, 68, 0.15)',
});
