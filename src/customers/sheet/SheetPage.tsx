import { PageFrame, type PageFrameProps } from '../activities/pages/PageFrame';
import { RailPlace } from './CustomerDataDrawer';
import type { CustomerSheet } from './useCustomerSheet';

/** The pages of the sheet leave room for its drawer. */
export const sheetFrame = { topId: 'top-customer-detail', aside: <RailPlace /> };

interface SheetPageProps extends Omit<PageFrameProps, 'activities' | keyof typeof sheetFrame> {
  sheet: CustomerSheet;
}

/** A page of the sheet about the customer himself. */
export const SheetPage = ({ sheet, ...page }: SheetPageProps) => (
  <PageFrame {...sheetFrame} activities={sheet.activities} {...page} />
);
