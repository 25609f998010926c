import { envConfig } from '@/foundation/env-config';
import { chooseVariant } from '@/server/experiments';

type LandingPage = 'FLOW_A' | 'FLOW_B' | 'FLOW_C';

function pageAfter(last: string | null): LandingPage {
  if (!last || last === 'FLOW_C') return 'FLOW_A';
  return last === 'FLOW_B' ? 'FLOW_C' : 'FLOW_B';
}

/** Chooses the landing page of the membership that the patient sees. */
export const chooseHalvioPlusFlow = () =>
  chooseVariant({ field: 'halvioPlusFlow', node: envConfig.HALVIO_PLUS_FLOW, after: pageAfter });
