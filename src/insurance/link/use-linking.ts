import { useEffect, useEffectEvent, useState } from 'react';
import { report } from '@/foundation/analytics';
import { insuranceEvents } from '@/foundation/analytics/events/insurance';
import { patientId, useIsDrawn } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { strings } from '@/foundation/strings';
import { asRecord, asText, textOf } from '@/server/app-types';
import { replyOf } from '@/server/failures';
import { type PolicyHolder, useValidateInsurance } from '@/server/insurance';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { insurerMessage } from '../insurer-message';
import { usePolicyHolder } from './PolicyHolderForm';

/** With these the policy itself doesn't count; all other refusals are of the request. */
const InsuranceValidationErrorCodes = [
  'DISABLED_INSURANCE',
  'MISSING_NATIONAL_ID',
  'PATIENT_CAN_HAVE_ONLY_ONE_CCHI_ERROR',
  'INVALID_WASEEL_RESPONSE',
  'NO_INSURANCE_PLANS',
  'NO_ACTIVE_INSURANCE_PLANS_FOUND',
  'INSURANCE_COMPANY_NOT_AVAILABLE',
];

// The clearing service tells these two by their sentences alone.
const NOT_COVERED_HERE = 'Member is not entitled to receive treatment in your facility';
const SEVERAL_MEMBERSHIPS = 'Your ID Number is having more than one valid membership no.';

/** "… (31048275 - 31048276)" */
const membershipsIn = (sentence: string) =>
  (/\(([^)]*)\)/.exec(sentence)?.[1] ?? '').split(' ').filter((piece) => piece.length > 1);

/** What a refusal leads to: a choice of memberships, or the failure page with a sentence of its own, if there is one. */
function readRefusal(failure: unknown): { memberships: string[]; message?: string } {
  const message = insurerMessage(failure);
  if (message) return { memberships: [], message };
  const { errors } = asRecord(replyOf(failure)?.data);
  const first = Array.isArray(errors) ? textOf(errors[0]) : '';
  if (first === NOT_COVERED_HERE) return { memberships: [], message: strings.verificationFailureMessage2 };
  if (first.startsWith(SEVERAL_MEMBERSHIPS)) return { memberships: membershipsIn(first) };
  return { memberships: [], message: first || undefined };
}

function reportRefusal(failure: unknown) {
  const { message, fullStory } = asRecord(replyOf(failure)?.data);
  report(insuranceEvents.refused, {
    userId: patientId(),
    isUnauthorized: InsuranceValidationErrorCodes.includes(asText(fullStory)),
    reason: textOf(message) || undefined,
  });
}

const LINKING = 'link insurance';

/** What the insurer is being asked, for a patient who closes the sheet meanwhile and opens it again. */
let underWay: { holder: PolicyHolder; reply: Promise<unknown> } | undefined;

export const useIsLinking = () => useLocked(LINKING);

interface LinkingProps {
  selectedSystemType: number;
  /** Called with how it ended, unless the sheet is closed by then. */
  onAdd: (isSuccess: boolean, message?: string) => void;
}

/** The patient's answers, and the question to the insurer, one at a time. */
export function useLinking({ selectedSystemType, onAdd }: LinkingProps) {
  const { mutateAsync } = useValidateInsurance();
  const isLoading = useIsLinking();
  const [earlier] = useState(() => (isLoading ? underWay : undefined));
  const { holder, change, isComplete } = usePolicyHolder(earlier?.holder);
  const choices = useSheet<string[]>();
  const isDrawn = useIsDrawn();

  const succeed = () => {
    report(insuranceEvents.linked, { userId: patientId() });
    choices.close();
    onAdd(true);
  };
  const refuse = (failure: unknown) => {
    reportRefusal(failure);
    const { memberships, message } = readRefusal(failure);
    if (memberships.length) return choices.open(memberships);
    // The page with the reason would lie beneath it.
    choices.close();
    onAdd(false, message);
  };
  const follow = (reply: Promise<unknown>) =>
    reply.then(
      () => isDrawn() && succeed(),
      (failure: unknown) => isDrawn() && refuse(failure),
    );
  const takeUp = useEffectEvent(() => earlier && follow(earlier.reply));
  useEffect(() => void takeUp(), []);

  const submit = (chosen?: { membershipNo: string }) =>
    void locked(LINKING, async () => {
      const reply = mutateAsync({ ...(chosen ?? { systemType: selectedSystemType }), ...holder });
      underWay = { holder, reply };
      await follow(reply);
      underWay = undefined;
    });
  return { holder, change, isComplete, submit, choices, isLoading };
}
