import { useEffect, useRef } from 'react';
import { report } from '@/foundation/analytics';
import { insuranceEvents } from '@/foundation/analytics/events/insurance';
import { patientId } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { strings } from '@/foundation/strings';
import { asRecord, asText, textOf } from '@/server/app-types';
import { replyOf } from '@/server/failures';
import { type PolicyHolder, useValidateInsurance } from '@/server/insurance';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { insurerMessage } from '../insurer-message';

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

interface LinkingProps {
  holder: PolicyHolder;
  selectedSystemType: number;
  /** Called with how it ended, unless the patient has closed the sheet by then. */
  onAdd: (isSuccess: boolean, message?: string) => void;
}

/** Asks the insurer for the patient's policy, once at a time. */
export function useLinking({ holder, selectedSystemType, onAdd }: LinkingProps) {
  const { mutateAsync } = useValidateInsurance();
  const choices = useSheet<string[]>();
  const isThere = useRef(false);
  useEffect(() => {
    isThere.current = true;
    return () => void (isThere.current = false);
  }, []);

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
  const submit = (chosen?: { membershipNo: string }) =>
    void locked(LINKING, () =>
      mutateAsync({ ...(chosen ?? { systemType: selectedSystemType }), ...holder }).then(
        () => isThere.current && succeed(),
        (failure: unknown) => isThere.current && refuse(failure),
      ),
    );
  return { submit, choices, isLoading: useLocked(LINKING) };
}

const LINKING = 'link insurance';
