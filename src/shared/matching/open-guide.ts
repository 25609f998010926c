import { navigate } from '@/foundation/navigation';
import { store } from '@/foundation/store';
import { savePatient } from '@/server/patient';

/** To the questions that find a consultant: the first time by way of a few tips, which a guest sees each time. */
export function openGuide() {
  if (store.getState().auth.user?.user?.viewedGuidingTips) return navigate('help-filtration');
  navigate('help-intro');
  // Not saved, the tips are shown once more another time.
  savePatient({ viewedGuidingTips: true }).catch(() => {});
}
