import { useEffect, useState } from 'react';
import { isStaging } from '@/foundation/constants';
import { envConfig } from '@/foundation/env-config';
import { usePatient } from '@/foundation/here';
import { lazy, PlaceholderContext } from '@/foundation/lazy';
import { asMoment } from '@/server/app-types';
import { chooseVariant, variantsInTurn } from '@/server/experiments';
import { SuggestionsFrame } from './SuggestionsFrame';

const GoldenWarrantyComponent = lazy(async () => ({
  default: (await import('./GoldenWarrantyComponent')).GoldenWarrantyComponent,
}));

/** Milliseconds after signing up: three days, or 12 minutes in test builds. */
const NEW_FOR = isStaging ? 720_000 : 259_200_000;

const after = variantsInTurn('ONE_CONSULTANT', 'THREE_CONSULTANTS');

/** Whether one consultant is suggested or three. Patients get them in turn, until they have paid for a session. */
function useAutoMatchFlow(given: string | undefined, hasPaid: boolean) {
  const [chosen, setChosen] = useState<string>();
  useEffect(() => {
    if (given || hasPaid) return;
    let isGone = false;
    const experiment = { field: 'autoMatchFlow', node: envConfig.AUTO_MATCH_FLOW, after } as const;
    void chooseVariant({ ...experiment, otherwise: 'THREE_CONSULTANTS' }).then((flow) => {
      if (!isGone) setChosen(flow);
    });
    return () => {
      isGone = true;
    };
  }, [given, hasPaid]);
  return given ?? chosen;
}

/** Suggests consultants to a new patient who hasn't paid for a session yet. */
export function GoldenWarranty() {
  const patient = usePatient();
  const hasPaid = Boolean(patient?.firstPaidAppointment);
  const autoMatchFlow = useAutoMatchFlow(patient?.autoMatchFlow, hasPaid);
  // Nothing goes away under the patient's eyes when the time is up.
  const [openedAt] = useState(Date.now);
  const signedUpAt = asMoment(patient?.created_at);
  const isNew = signedUpAt !== undefined && openedAt <= signedUpAt + NEW_FOR;
  if (!isNew || hasPaid) return null;
  if (!autoMatchFlow) return <SuggestionsFrame />;
  return (
    <PlaceholderContext value={<SuggestionsFrame />}>
      <GoldenWarrantyComponent autoMatchFlow={autoMatchFlow} />
    </PlaceholderContext>
  );
}
