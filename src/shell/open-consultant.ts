import { type ConsultantProfileParams } from '@/consultant-profile/routes';
import { navigate, navigationRef } from '@/foundation/navigation';

/** A patient who leaves the app on one of these is still on the way that the profile was opened for. */
const ABOVE_PROFILE = ['patientQuestions', 'payment-screen'];

/**
 * Opens a consultant's profile from a push or a link. One that is open already stays as it is: it may be there for a
 * child, for a session that moves, or at a company's price.
 */
export function openConsultantProfile(id: string) {
  const routes = (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
  const below = routes.findLast(({ name }) => !ABOVE_PROFILE.includes(name));
  const opened: ConsultantProfileParams = (below?.name === 'consultant-profile' && below.params) || {};
  const isOpen = (opened.consultantId ?? opened.id) === id;
  // Checkout isn't closed for it, since the bank's page may be open there.
  const pop = isOpen && routes.at(-1)?.name !== 'payment-screen';
  navigate('consultant-profile', isOpen ? opened : { id }, { pop });
}
