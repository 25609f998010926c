import { useEffect, useRef } from 'react';
import { report, sessionRecorder } from '@/foundation/analytics';
import { pharmacyEvents } from '@/foundation/analytics/events/pharmacy';
import { patientId, useIsDrawn } from '@/foundation/here';
import { locked, useLocked } from '@/foundation/locked';
import { getCurrentRoute } from '@/foundation/navigation';
import { useReplaceThis, useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { errorText, isUncertain } from '@/server/failures';
import { type DispensingOrder, type PharmacyBranchRecord, usePlaceMedicationOrder } from '@/server/medical';
import { tell } from '@/server/notifications/tell';
import { failureTeller } from '@/shared/tell-failure';

interface OrderEnds {
  /** Closes what is open, and then goes on. */
  showSuccess: (next: () => void) => void;
  /** The medicine was ordered before. */
  showEarlier: (order: DispensingOrder | null) => void;
  showProblem: (text: string) => void;
}

const ORDERING = 'order medicine';

/**
 * Orders the medicine at a branch. It takes up to two minutes and goes on when the patient leaves, so they learn what
 * came of it wherever they are then.
 */
export function useOrder({ showSuccess, showEarlier, showProblem }: OrderEnds) {
  const { prescriptionId, customerName, customerPhone } = useRouteParams<'select-pharmacy-screen'>();
  const { mutateAsync } = usePlaceMedicationOrder();
  const replaceThis = useReplaceThis();
  const isScreenReplaced = useRef(false);
  const isDrawn = useIsDrawn();
  const isInFront = () => isDrawn() && getCurrentRoute()?.name === 'select-pharmacy-screen';

  // The recording began with the choice of a pharmacy; the page after an order ends it by itself.
  useEffect(
    () => () => {
      if (!isScreenReplaced.current) sessionRecorder.shutdown();
    },
    [],
  );

  const order = async (branch: PharmacyBranchRecord) => {
    const patient = patientId();
    const tellFailure = failureTeller(strings.medicineNotOrdered, showProblem, (failure) =>
      // The pharmacy's own words are not meant for patients.
      isUncertain(failure) ? errorText(failure) : strings.someThingWentWrong,
    );
    const { latitude, longitude, storeAddress } = branch;
    const orderData = {
      branchId: branch._id,
      prescriptionId,
      deliveryType: 'P',
      customerName,
      customerPhone,
      storeCode: branch.storeCode,
      shippingAddress: { cityName: branch.city, gpsLat: latitude, gpsLon: longitude },
    } as const;
    try {
      const outcome = await mutateAsync({ orderData });
      if (patientId() !== patient) return;
      if (!outcome.isNew) {
        if (isInFront()) showEarlier(outcome.order);
        else void tell(strings.prescription, strings.orderedBefore);
        return;
      }
      const { orderNo } = outcome;
      report(pharmacyEvents.ordered, { address: storeAddress, latitude, longitude, orderNo });
      // A patient who has left must hear of it too, or they would order again.
      if (!isInFront()) void tell(strings.sendSuccessfully, strings.prescriptionSentToPharmacy);
      if (!isDrawn()) return;
      showSuccess(() => {
        isScreenReplaced.current = true;
        replaceThis('booking-success-screen', {
          title: strings.sendSuccessfully,
          subtitle: strings.prescriptionSentToPharmacy,
          isPrescription: true,
          latitude,
          longitude,
          storeAddress,
          orderNo,
        });
      });
    } catch (failure) {
      tellFailure(failure);
    }
  };
  return {
    /** Also on a new visit: a second order would still find the prescription free. */
    isOrdering: useLocked(ORDERING),
    order: (branch: PharmacyBranchRecord) => void locked(ORDERING, () => order(branch)),
  };
}
