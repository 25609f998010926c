import { useEffect, useEffectEvent, useRef } from 'react';
import { useConsultantProfileContext } from '@/consultant-profile';
import { type ConsultantProfileParams } from '@/consultant-profile/routes';
import { useRtl } from '@/foundation/language';
import { useFindAppointmentById } from '@/server/appointments';
import { useGetDurations, useGetDurationsByConsultantId } from '@/server/consultants';
import { type BookingKind, firstDuration, firstPackage, offeredPackages } from './booking-kind';

/** The lengths and packages on offer. Each opening of the sheet begins with a choice, and leaves it alone afterwards. */
export function useChoices(kind: BookingKind, route: ConsultantProfileParams) {
  const host = useConsultantProfileContext();
  const { consultant, packages: known, halvioPlusUsedSessions } = host;
  const isArabic = useRtl();
  const isUsual = kind === 'usual';
  const chooses = isUsual || kind === 'plan' || kind === 'freeWithPlus';

  const own = useGetDurationsByConsultantId(consultant?.id);
  const all = useGetDurations(!isUsual);
  const lengths = isUsual ? own : all;
  const canHavePackages = Boolean(host.canHavePackageAppointments);
  const isHalfPrice = Boolean(route.isOffer50Discount || host.canOffer50PercentDiscount);
  const packages = isUsual
    ? offeredPackages(known.data ?? [], { isHalfPrice, canHavePackages, isArabic })
    : (known.data ?? []);

  const begun = useRef<{ duration?: BookingKind; package?: BookingKind }>({});
  const begin = useEffectEvent(() => {
    const given = { kind, route, halvioPlusUsedSessions };
    if (lengths.data?.length && begun.current.duration !== kind) {
      begun.current.duration = kind;
      // Back from checkout the patient's own choice is still there.
      const first = isUsual && host.duration ? undefined : firstDuration(lengths.data, given);
      if (first) host.setDuration(first);
    }
    if (packages.length && begun.current.package !== kind) {
      begun.current.package = kind;
      const first =
        isUsual && host.selectedPackage ? undefined : firstPackage(packages, given, canHavePackages);
      if (first) host.setSelectedPackage(first);
    }
  });
  useEffect(() => {
    if (chooses) begin();
  }, [chooses, kind, lengths.data, known.data]);

  const isUnknown = kind === 'transfer' && !route.appointmentData?.duration && Boolean(route.appointmentId);
  const moved = useFindAppointmentById({ appointmentId: isUnknown ? route.appointmentId : undefined });

  const needed = [lengths, known, ...(isUnknown ? [moved] : [])];
  const missing = needed.filter(({ data }) => !data || (Array.isArray(data) && !data.length));
  return {
    durations: own.data ?? [],
    packages,
    isHalfPrice,
    isLoading: missing.length > 0,
    isFailed: missing.some(({ isPending, isFetching }) => !isFetching && !isPending),
    isOffline: missing.some(({ isPaused }) => isPaused),
    retry: () => (missing.length ? missing : needed).forEach(({ refetch }) => void refetch()),
  };
}
