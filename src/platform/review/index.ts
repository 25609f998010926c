import { isPhoneApp } from '../device';

/** Shows the store's review dialog where the system offers it. The system decides whether it really appears. */
export async function requestReview(): Promise<void> {
  if (!isPhoneApp) return;
  const review = await import('expo-store-review');
  if (await review.isAvailableAsync()) await review.requestReview();
}
