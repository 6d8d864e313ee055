import { createSvgIcon } from '@mui/material/utils';

export const BarcodeIcon = createSvgIcon(
  <path d="M1 4h5v2H3v3H1zm17 0h5v5h-2V6h-3zM1 15h2v3h3v2H1zm20 0h2v5h-5v-2h3zM5 8h2v8H5zm3 0h1v8H8zm2.5 0h2.5v8h-2.5zM14 8h1v8h-1zm2.5 0H19v8h-2.5z" />,
  'Barcode',
);
