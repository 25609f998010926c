import { useNavigation } from '@react-navigation/native';
import { hasHalvioPlusFreeSession } from '@/booking';
import { type SessionPurchase } from '@/checkout/routes';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { useNoLoginUser } from '@/server/account';
import { checkIfUserLessThan18year } from '@/server/session';
import { calculateDate } from '@/shared/calendar/TimeSummary';
import { useGuestStep } from '@/shared/guest-step';
import { useOwnIdentity } from '@/shared/own-identity';
import { type ConsultantProfileState } from '../profile-context';
import { consultantName } from './consultant-name';

type Chosen = Pick<
  ConsultantProfileState,
  | 'consultant'
  | 'duration'
  | 'selectedPackage'
  | 'slot'
  | 'transferredAppointment'
  | 'insuranceCchi'
  | 'insuranceCost'
  | 'isHalvioPlusSubscribed'
  | 'halvioPlusTotalSessions'
  | 'halvioPlusUsedSessions'
>;

/** The session as checkout takes it; nothing while a choice is missing, for checkout would take it for a free one. */
function sessionPurchase({ consultant, duration, selectedPackage, slot }: Chosen, isFree: boolean) {
  if (!consultant || !duration || !selectedPackage || !slot) return undefined;
  const isIncluded = isFree && selectedPackage.numberOfAppointments === 1;
  return {
    duration,
    selectedPackage,
    slot: { ...slot, dateLabel: calculateDate(slot) },
    consultant: {
      id: consultant.id,
      profileImage: consultant.profile_image,
      profileImageHash: consultant.profile_image_hash,
      name: consultantName(consultant),
      typeIdName: consultant.typeIdName,
      costValue: isIncluded ? 0 : consultant.costValue,
      costWithoutPlus: isIncluded ? consultant.costValue : undefined,
      speciality: consultant.speciality,
      employeeCostValue: consultant.employeeCostValue,
      canOffer50PercentDiscount: consultant.canOffer50PercentDiscount,
    },
  } satisfies SessionPurchase;
}

/** The last step of a booking on the profile: checkout gets what was chosen. */
export function useHandOver(chosen: Chosen): ConsultantProfileState['goToPaymentScreen'] {
  const navigation = useNavigation();
  const route = useRouteParams<'consultant-profile'>();
  const isGuest = useNoLoginUser();
  const birthDate = useOwnIdentity()?.date_of_birth;
  const { insuranceCchi: cchi, insuranceCost, transferredAppointment } = chosen;
  const isFree = hasHalvioPlusFreeSession(chosen, route);

  const handOver = (wasGuest: boolean) => {
    // A member's free session has a length of its own: the booking sheet, still open, now offers its times.
    if (wasGuest && isFree) return;
    const session = sessionPurchase({ ...chosen, slot: chosen.slot ?? route.slot }, isFree);
    // Whoever has left the profile while signing in took, or is at checkout already, isn't taken there again.
    if (!session || !navigation.isFocused()) return;
    navigation.navigate('payment-screen', {
      ...session,
      transferredAppointment,
      consultantTreatmentPlan: route.consultantTreatmentPlan,
      isOfferExpired: route.isOfferExpired,
      programTreatmentPlanId: route.programTreatmentPlanId,
      organizationId: route.organizationId,
      isGoldenWarranty: route.isGoldenWarranty,
      insuranceData: cchi
        ? { insuranceCost, coveredByInsurance: true, cchi, adult: !checkIfUserLessThan18year(birthDate) }
        : {},
    });
  };
  const withAccount = useGuestStep(handOver);
  return (options) =>
    typeof options === 'object' && options.forceAction ? handOver(false) : withAccount(isGuest);
}
