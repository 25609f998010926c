import { type RouteProp, useRoute } from '@react-navigation/native';
import { navigate } from '@/foundation/navigation';

/** What other screens ask of the home. */
type HomeParams = { showInstantConsultModal?: boolean; isInstantOfferEligible?: boolean };

export const useHomeParams = (): HomeParams =>
  useRoute<RouteProp<Record<string, HomeParams | undefined>>>().params ?? {};

export function useOpenInstant() {
  const { isInstantOfferEligible = false } = useHomeParams();
  return () => navigate('instant-consultants-screen', { isInstantOfferEligible });
}
