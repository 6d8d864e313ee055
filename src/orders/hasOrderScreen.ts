import type { AppConfig } from '../core/config/defaultAppConfig';

/** Whether the app has a screen for an order; without it, nothing may link to one. */
export const hasOrderScreen = ({ order }: AppConfig) => order.showModule && !order.orderDetailBlocked;
