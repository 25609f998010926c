import { navigate } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { savePatient } from '@/server/patient';

/** Opens the questions that find a consultant. Tips come before them the first time, for guests each time. */
export function openGuide() {
  if (store.getState().auth.user?.user?.viewedGuidingTips) return navigate('help-filtration');
  navigate('help-intro');
  // If this isn't saved, the tips are shown once more.
  savePatient({ viewedGuidingTips: true }).catch(() => {});
}
