import { lazy } from '@/foundation/lazy';
import { defineScreens } from '@/foundation/navigation/define-screens';
import { type PaymentScreenParams } from '@/shared/purchase';

export type CheckoutRoutes = { 'payment-screen': PaymentScreenParams };

export const checkoutScreens = defineScreens<CheckoutRoutes>({
  'payment-screen': lazy(() => import('./screen/PaymentScreen')),
});
