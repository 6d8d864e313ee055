/*
 * Ties each kind of record to its glyph, its colour and the sentence for an empty list, so that
 * screens agree on them. A caller hands `lookOf` either a member of the enum, which is looked up
 * in the table, or a complete look, which comes back unchanged. `EmptyState` and `RecordKindIcon`
 * both read their looks this way, so a change in the table reaches the two of them at once.
 */
import AssignmentOutlined from '@mui/icons-material/AssignmentOutlined';
import BallotOutlined from '@mui/icons-material/BallotOutlined';
import CalendarMonthOutlined from '@mui/icons-material/CalendarMonthOutlined';
import ContactsOutlined from '@mui/icons-material/ContactsOutlined';
import EmojiEventsOutlined from '@mui/icons-material/EmojiEventsOutlined';
import FactCheckOutlined from '@mui/icons-material/FactCheckOutlined';
import FormatListBulleted from '@mui/icons-material/FormatListBulleted';
import Inventory2Outlined from '@mui/icons-material/Inventory2Outlined';
import LayersOutlined from '@mui/icons-material/LayersOutlined';
import LocalOfferOutlined from '@mui/icons-material/LocalOfferOutlined';
import LocalShippingOutlined from '@mui/icons-material/LocalShippingOutlined';
import MailOutlined from '@mui/icons-material/MailOutlined';
import MenuBookOutlined from '@mui/icons-material/MenuBookOutlined';
import NewspaperOutlined from '@mui/icons-material/NewspaperOutlined';
import PhotoLibraryOutlined from '@mui/icons-material/PhotoLibraryOutlined';
import PlaceOutlined from '@mui/icons-material/PlaceOutlined';
import ReceiptLongOutlined from '@mui/icons-material/ReceiptLongOutlined';
import ReportProblemOutlined from '@mui/icons-material/ReportProblemOutlined';
import SchoolOutlined from '@mui/icons-material/SchoolOutlined';
import ShoppingCartOutlined from '@mui/icons-material/ShoppingCartOutlined';
import StickyNote2Outlined from '@mui/icons-material/StickyNote2Outlined';
import StoreOutlined from '@mui/icons-material/StoreOutlined';
import TableChartOutlined from '@mui/icons-material/TableChartOutlined';
import ViewQuiltOutlined from '@mui/icons-material/ViewQuiltOutlined';
import type { ComponentType, CSSProperties } from 'react';
import type { TextKey } from '../../core/translator';

/**
 * The members must stay numbers: `lookOf` tells a kind from a ready-made look by `typeof`. The
 * values are written out, so a member can be moved or inserted without renumbering the others.
 */
export enum ResourceKind {
  /**
   * Being 0, this kind is falsy: test an optional kind against undefined, not by its truth.
   */
  Visit = 0,
  /** A store check. */
  Collection = 1,
  /**
   * `lookOf(ResourceKind.Order)` reads entry 2 of the table: the shopping cart, 'no-order' and the
   * orders colour.
   */
  Order = 2,
  Litigation = 3,
  /** A questionnaire about the customer. */
  Survey = 4,
  /** A questionnaire that belongs to a visit. */
  VisitSurvey = 5,
  /**
   * Its text key says "formation", not "training"; search for 'no-formation' to find the sentence.
   */
  Training = 6,
  Invoice = 7,
  /** A marketing operation. */
  Discount = 8,
  Contact = 9,
  Media = 10,
  /**
   * Shares the orders colour with `Order` and `Catalog`, so only the glyph tells these three
   * apart.
   */
  Produit = 11,
  Client = 12,
  Planogram = 13,
  /**
   * Has no colour in the table, like `List`, `Delivery`, `TableDataSharing` and `newsfeed`;
   * `RecordKindIcon` then paints the square in the tertiary text colour.
   */
  Message = 14,
  List = 15,
  Delivery = 16,
  Catalog = 17,
  /**
   * Shows the same 'no-data' sentence as `PerfectStore`, so rewording that text changes both.
   */
  TableDataSharing = 18,
  PerfectStore = 19,
  /** The stratum of a customer in a product family. */
  CustomerCategory = 20,
  newsfeed = 21,
  Note = 22,
  Location = 23,
}

/**
 * A glyph must apply the `style` it is given: size, background and white colour reach it in no
 * other way. The Material icons do so, and draw in the current text colour.
 */
type GlyphComponent = ComponentType<{ style?: CSSProperties }>;

/**
 * Also the shape a feature fills in for a kind of its own. Glyph and text are required because
 * `EmptyState` uses both; a missing colour has to be handled by whoever reads it, as
 * `RecordKindIcon` does with its default.
 */
interface RecordLook {
  /**
   * The component itself, not an element, so that each place can render it with its own style.
   */
  Glyph: GlyphComponent;
  /** The glyph filled out, for the chosen entry of a menu. */
  FilledGlyph?: GlyphComponent;
  /** The text for a list without records of this kind. */
  noneText: TextKey;
  /** The colour that marks the kind everywhere. */
  color?: string;
}

/**
 * The `Record` type makes the compiler demand an entry for each member, so a new kind can't be
 * added without its look. Colours are CSS variables, which lets a style sheet change them without
 * touching this table. `Survey` and `VisitSurvey` share one colour and differ in glyph and text.
 */
const looks: Record<ResourceKind, RecordLook> = {
  [ResourceKind.Visit]: { Glyph: CalendarMonthOutlined, noneText: 'no-visit', color: 'var(--visits-color)' },
  [ResourceKind.Collection]: { Glyph: FactCheckOutlined, noneText: 'no-collection', color: 'var(--collections-color)' },
  [ResourceKind.Order]: { Glyph: ShoppingCartOutlined, noneText: 'no-order', color: 'var(--orders-color)' },
  [ResourceKind.Litigation]: {
    Glyph: ReportProblemOutlined,
    noneText: 'no-litigation',
    color: 'var(--litigations-color)',
  },
  [ResourceKind.Survey]: { Glyph: AssignmentOutlined, noneText: 'no-questionnaire', color: 'var(--surveys-color)' },
  [ResourceKind.VisitSurvey]: {
    Glyph: BallotOutlined,
    noneText: 'no-visit-questionnaire',
    color: 'var(--surveys-color)',
  },
  [ResourceKind.Training]: { Glyph: SchoolOutlined, noneText: 'no-formation', color: 'var(--trainings-color)' },
  [ResourceKind.Invoice]: { Glyph: ReceiptLongOutlined, noneText: 'no-invoice', color: 'var(--invoice-color)' },
  [ResourceKind.Discount]: {
    Glyph: LocalOfferOutlined,
    noneText: 'no-discount',
    color: 'var(--marketing-operation-color)',
  },
  [ResourceKind.Contact]: { Glyph: ContactsOutlined, noneText: 'no-contact', color: 'var(--contacts-color)' },
  [ResourceKind.Media]: { Glyph: PhotoLibraryOutlined, noneText: 'no-media', color: 'var(--medias-color)' },
  [ResourceKind.Produit]: { Glyph: Inventory2Outlined, noneText: 'no-product', color: 'var(--orders-color)' },
  [ResourceKind.Client]: { Glyph: StoreOutlined, noneText: 'no-client', color: 'var(--customers-color)' },
  [ResourceKind.Planogram]: { Glyph: ViewQuiltOutlined, noneText: 'no-planogram', color: 'var(--planogrammes-color)' },
  [ResourceKind.Message]: { Glyph: MailOutlined, noneText: 'no-message' },
  [ResourceKind.List]: { Glyph: FormatListBulleted, noneText: 'no-list' },
  [ResourceKind.Delivery]: { Glyph: LocalShippingOutlined, noneText: 'no-delivery-info' },
  [ResourceKind.Catalog]: { Glyph: MenuBookOutlined, noneText: 'no-catalog', color: 'var(--orders-color)' },
  [ResourceKind.TableDataSharing]: { Glyph: TableChartOutlined, noneText: 'no-data' },
  [ResourceKind.PerfectStore]: { Glyph: EmojiEventsOutlined, noneText: 'no-data', color: 'var(--PS-green)' },
  [ResourceKind.CustomerCategory]: { Glyph: LayersOutlined, noneText: 'no-strata', color: 'var(--strata-color)' },
  [ResourceKind.newsfeed]: { Glyph: NewspaperOutlined, noneText: 'no-news' },
  [ResourceKind.Note]: { Glyph: StickyNote2Outlined, noneText: 'no-note', color: 'var(--notes-color)' },
  [ResourceKind.Location]: { Glyph: PlaceOutlined, noneText: 'no-location', color: 'var(--locations-color)' },
};

/** A kind that many features show, or the look itself of a kind that only one feature shows. */
export type RecordKind = ResourceKind | RecordLook;

/** The glyph, colour and texts of a kind, the same on every screen. */
export const lookOf = (kind: RecordKind) => (typeof kind === 'object' ? kind : looks[kind]);
