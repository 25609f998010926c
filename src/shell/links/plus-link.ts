import { envConfig } from '@/foundation/env-config';
import { navigate } from '@/foundation/navigation';
import { readOnce, setValue } from '@/platform/realtime';
import { http } from '@/server/client';
import { signInToFirebase } from '@/server/realtime';
import { savePatient } from './save-patient';
import { signedInPatient } from './signed-in';

/** What a member has used so far; nothing for everybody else. */
const getHalvioPlusSubscriptionApi = async () =>
  (await http.get<{ expired?: boolean } | null>('api/halvio-plus/usage', { headers: { apiversion: 'v3' } }))
    .data;

/** The three landing pages take turns: each patient gets the one after that of the patient before. */
function flowAfter(last: string | null) {
  if (!last || last === 'FLOW_C') return 'FLOW_A';
  return last === 'FLOW_B' ? 'FLOW_C' : 'FLOW_B';
}

/** Leads to the membership: to its details for members, to its landing page for everybody else who is signed in. */
export async function openPlusLink() {
  const patient = signedInPatient();
  if (!patient?.id) return;
  const isStillHere = () => signedInPatient()?.id === patient.id;

  const usage = await getHalvioPlusSubscriptionApi();
  if (!isStillHere()) return;
  if (usage && usage.expired !== true) return navigate('halvio-plus-details');
  if (patient.halvioPlusFlow) return navigate('halvioPlus', { halvioPlusFlow: patient.halvioPlusFlow });

  await signInToFirebase(patient.id);
  const halvioPlusFlow = flowAfter(await readOnce<string>(envConfig.HALVIO_PLUS_FLOW));
  if (!isStillHere()) return;
  navigate('halvioPlus', { halvioPlusFlow });
  setValue(envConfig.HALVIO_PLUS_FLOW, halvioPlusFlow).catch(() => {});
  void savePatient({ halvioPlusFlow });
}
