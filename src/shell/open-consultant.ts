import { type ConsultantProfileParams } from '@/consultant-profile/routes';
import { navigate, navigationRef } from '@/foundation/navigation';

/**
 * Opens a consultant's profile from a push or a link. One that is open already stays as it is: it may be there for a
 * child, for a session that moves, or at a company's price.
 */
export function openConsultantProfile(id: string) {
  const routes = (navigationRef.isReady() && navigationRef.getRootState()?.routes) || [];
  // Whoever has asked a question there may still be on the page with all of them.
  const below = routes.findLast(({ name }) => name !== 'patientQuestions');
  const opened: ConsultantProfileParams = (below?.name === 'consultant-profile' && below.params) || {};
  const isOpen = (opened.consultantId ?? opened.id) === id;
  navigate('consultant-profile', isOpen ? opened : { id }, { pop: isOpen });
}
