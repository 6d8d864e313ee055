import { PageFrame, type PageFrameProps } from '../activities/pages/PageFrame';
import { RailPlace } from './CustomerDataDrawer';
import type { CustomerSheet } from './useCustomerSheet';

/** Props of `PageFrame` for all pages of the sheet, which leave room for the drawer's rail. */
export const sheetFrame = { topId: 'top-customer-detail', aside: <RailPlace /> };

interface SheetPageProps extends Omit<PageFrameProps, 'activities' | keyof typeof sheetFrame> {
  sheet: CustomerSheet;
}

/** A page of the sheet about the customer himself. */
export const SheetPage = ({ sheet, ...page }: SheetPageProps) => (
  <PageFrame {...sheetFrame} activities={sheet.activities} {...page} />
);
