import { lazyComponent } from '../../controls/lazyComponent';
import { isNorvaneClient } from '../../core/config/clientMode';
import { appEdition } from '../../core/config/edition';
import { useAppSelector } from '../../core/store/appStore';

/**
 * The screens that differ by edition and client. The build finds their files by these names (`tooling/downloads.ts`).
 */
export const screenVariants = {
  CustomerDirectory: lazyComponent(async () => (await import('./CustomerDirectory')).CustomerDirectory),
  MentrelCustomersScreen: lazyComponent(
    async () => (await import('../../customers/directory/MentrelCustomersScreen')).MentrelCustomersScreen,
  ),
  CustomerSheet: lazyComponent(async () => (await import('./CustomerSheet')).CustomerSheet),
  CompactCustomerSheet: lazyComponent(async () => (await import('./CompactCustomerSheet')).CompactCustomerSheet),
  Visit: lazyComponent(async () => (await import('./Visit')).Visit),
  CompactVisit: lazyComponent(async () => (await import('./CompactVisit')).CompactVisit),
};

type Role = 'customers' | 'sheet' | 'visit';

/** Chooses the screens for the edition and the client. Users of that client never see the others, nor download them. */
export function chosenScreens(clientName: string): Record<Role, keyof typeof screenVariants> {
  const isMentrel = appEdition === 'MENTREL';
  const isCompact = isMentrel || isNorvaneClient(clientName);
  return {
    customers: isMentrel ? 'MentrelCustomersScreen' : 'CustomerDirectory',
    sheet: isCompact ? 'CompactCustomerSheet' : 'CustomerSheet',
    visit: isCompact ? 'CompactVisit' : 'Visit',
  };
}

function ChosenScreen({ of }: { of: Role }) {
  const Screen = screenVariants[useAppSelector(({ user }) => chosenScreens(user.clientName)[of])];
  return <Screen />;
}

export const ChosenCustomers = () => <ChosenScreen of="customers" />;
export const ChosenSheet = () => <ChosenScreen of="sheet" />;
export const ChosenVisit = () => <ChosenScreen of="visit" />;
