import Assignment from '@mui/icons-material/Assignment';
import CalendarMonth from '@mui/icons-material/CalendarMonth';
import Contacts from '@mui/icons-material/Contacts';
import EmojiEvents from '@mui/icons-material/EmojiEvents';
import FactCheck from '@mui/icons-material/FactCheck';
import Layers from '@mui/icons-material/Layers';
import LocalOffer from '@mui/icons-material/LocalOffer';
import PhotoLibrary from '@mui/icons-material/PhotoLibrary';
import ReceiptLong from '@mui/icons-material/ReceiptLong';
import ReportProblem from '@mui/icons-material/ReportProblem';
import School from '@mui/icons-material/School';
import ShoppingCart from '@mui/icons-material/ShoppingCart';
import StickyNote2 from '@mui/icons-material/StickyNote2';
import Store from '@mui/icons-material/Store';
import ViewQuilt from '@mui/icons-material/ViewQuilt';
import { lookOf, type RecordKind, ResourceKind } from '../../controls/pictures/recordKinds';

const filledGlyphs: Partial<Record<ResourceKind, typeof Store>> = {
  [ResourceKind.Visit]: CalendarMonth,
  [ResourceKind.Collection]: FactCheck,
  [ResourceKind.Order]: ShoppingCart,
  [ResourceKind.Litigation]: ReportProblem,
  [ResourceKind.Survey]: Assignment,
  [ResourceKind.Training]: School,
  [ResourceKind.Invoice]: ReceiptLong,
  [ResourceKind.Discount]: LocalOffer,
  [ResourceKind.Contact]: Contacts,
  [ResourceKind.Media]: PhotoLibrary,
  [ResourceKind.Client]: Store,
  [ResourceKind.Planogram]: ViewQuilt,
  [ResourceKind.PerfectStore]: EmojiEvents,
  [ResourceKind.CustomerCategory]: Layers,
  [ResourceKind.Note]: StickyNote2,
};

/**
 * The filled icon of a kind, for the current entry of the drawer. These icons load with the drawer, because nothing
 * else uses them.
 */
export const filledGlyph = (kind: RecordKind) =>
  (typeof kind === 'object' ? kind.FilledGlyph : filledGlyphs[kind]) ?? lookOf(kind).Glyph;
