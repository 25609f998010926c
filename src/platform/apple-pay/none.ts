import { type ApplePayService } from './types';

export const none: ApplePayService = {
  canPay: async () => false,
  ask: () => Promise.reject(new Error('This device has no Apple Pay.')),
};
