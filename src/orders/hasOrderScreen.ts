import type { AppConfig } from '../core/config/defaultAppConfig';

/** Whether anything may lead to an order. */
export const hasOrderScreen = ({ order }: AppConfig) => order.showModule && !order.orderDetailBlocked;
