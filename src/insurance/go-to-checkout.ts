import { rememberPlace } from '@/foundation/here';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { portionOf } from '@/foundation/text';
import {
  askEligibility,
  type InsuranceData,
  type InsuranceEligibilityRecord,
  type InsuranceMedicalService,
  isComplete,
} from '@/server/insurance';
import { coverProblem } from './insurer-message';

type InsuredSession = {
  /** The policy's id. */
  cchi: string;
  /** As the patient was shown it; it is asked for again where it lacks a number. */
  eligibility: InsuranceEligibilityRecord | undefined;
  service: InsuranceMedicalService | undefined;
  answers: InsuranceData;
};

/** The patient's part of a price, before the most that the insurer lets a patient pay. */
export const shareOf = (price: number, patientShare: number) => portionOf(price, patientShare);

/**
 * Opens checkout for a new session that the insurer pays for. Gives the sentence to show when that isn't possible, and
 * nothing once checkout is there or the patient has gone on to something else.
 */
export async function goToCheckout({ cchi, eligibility, service, answers }: InsuredSession) {
  const isStillHere = rememberPlace();
  try {
    const cover = isComplete(eligibility) ? eligibility : await askEligibility(cchi);
    if (!isStillHere()) return undefined;
    if (!service || !isComplete(cover)) return strings.someThingWentWrong;
    navigate('payment-screen', {
      isInsuranceInstant: true,
      price: Math.min(shareOf(service.price, cover.patientShare), cover.maxAmountPaidByPatient),
      insuranceMedicalService: service._id,
      insuranceData: answers,
      cchi,
    });
    return undefined;
  } catch (failure) {
    return coverProblem(failure);
  }
}
