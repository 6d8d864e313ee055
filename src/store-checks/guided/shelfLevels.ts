import BackHandOutlined from '@mui/icons-material/BackHandOutlined';
import ShoppingBasketOutlined from '@mui/icons-material/ShoppingBasketOutlined';
import VerticalAlignBottom from '@mui/icons-material/VerticalAlignBottom';
import VerticalAlignTop from '@mui/icons-material/VerticalAlignTop';
import VisibilityOutlined from '@mui/icons-material/VisibilityOutlined';

/** The levels of a shelf, from the floor upwards, as the guided screens have them built in. `text` is a text key. */
export const shelfLevels = [
  { value: 0, text: 'floor', Icon: VerticalAlignBottom },
  { value: 10, text: 'bin', Icon: ShoppingBasketOutlined },
  { value: 1, text: 'hands', Icon: BackHandOutlined },
  { value: 2, text: 'eyes', Icon: VisibilityOutlined },
  { value: 3, text: 'height', Icon: VerticalAlignTop },
];
