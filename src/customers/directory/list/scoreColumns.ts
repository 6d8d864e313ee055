import type { CustomerRecord } from '../../../core/records/customer';
import { infoFigure } from './customerFigures';

interface FigureColumn {
  key: string;
  read: (customer: CustomerRecord) => number | null | undefined;
}

export interface ScoreColumns {
  /** Shows the expected turnover first, and the figures as percentages, which are stored in hundredths. */
  hasPotential: boolean;
  figures: FigureColumn[];
}

const infoColumns = Array.from({ length: 10 }, (_, index) => index + 1).map((place) => ({
  key: `cmrin-n${place}`,
  read: (customer: CustomerRecord) => infoFigure(customer, place),
}));

/** The columns of the perfect-store table for most makers. */
export const scoreColumns: ScoreColumns = {
  hasPotential: false,
  figures: [{ key: 'shelf-length', read: (customer) => customer['shelf-length'] }, ...infoColumns],
};

/** The columns of the perfect-store table for the maker Davelmore. */
export const potentialColumns: ScoreColumns = { hasPotential: true, figures: infoColumns.slice(0, 9) };
