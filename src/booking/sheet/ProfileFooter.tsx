import { onlineManager } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { insureAgain } from '@/checkout/state/kept-choices';
import { isSingleOnly, useConsultantProfileContext } from '@/consultant-profile';
import { type ConsultantProfileParams } from '@/consultant-profile/routes';
import { recordedAs, report } from '@/foundation/analytics';
import { bookingEvents } from '@/foundation/analytics/events/booking';
import { rememberPlace, useAfter, useUserId } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { across, down, lift } from '@/foundation/look';
import { useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate, readBirthDate } from '@/foundation/text';
import { useProgramConsultantsContext } from '@/programs/consultants/program-consultants-context';
import { localText } from '@/server/app-types';
import { useCheckHaveOldAppointment } from '@/server/appointments';
import { type ConsultantProfile, singleSession } from '@/server/consultants';
import { getNearestIdleTime, readSlot } from '@/server/consultants/nearest-slot';
import { errorText } from '@/server/failures';
import { smallCrownIcon } from '@/shared/consultant-card/card-icons';
import { useGuestStep } from '@/shared/guest-step';
import { riyalsPerHalfHour } from '@/shared/price/half-hour';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { availabilityIcon } from '@/ui-kit/icons/schedule';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import {
  BookMode,
  ConfirmBookWithInsuranceModal,
  type InsuredSession,
  useInsuranceOffer,
} from './BookMethod';
import { bookingKind } from './choices';

export interface ProfileFooterProps {
  /** What the profile was opened for. */
  route: ConsultantProfileParams;
  consultant: ConsultantProfile;
  /** Opens the host's booking sheet. */
  setShowConsultModal: (show: boolean) => void;
  /** That sheet is open. Until it covers the footer a second tap gets here, and would clear what it has begun with. */
  isBooking: boolean;
  /** Tells that the consultant takes former patients only. */
  setErrorModal: (show: boolean) => void;
  /** Closes the sheet that the footer stands in. */
  onClose?: () => void;
  /** Stops the video above it. */
  setPaused?: (isPaused: boolean) => void;
}

/** The consultant's price, and the way into a booking. */
export function ProfileFooter(props: ProfileFooterProps) {
  const { bottom } = useCustomInsets();
  const { route } = props;
  // A program has a price of its own, and a company pays by itself.
  const hasPrice = !route.fromProgram && !route.companyId;
  const { press, isBusy, insurance, birthDate, openSheet, problem } = useBookNow(props);
  const isIncluded = useIsIncluded(route);
  return (
    <VariantView variant="WhiteBase" style={[lift.bar, { paddingBottom: bottom + down.near }]}>
      <NextTime consultant={props.consultant} route={route} />
      <Row alignItems="center" style={styles.row}>
        {hasPrice ? <Price consultant={props.consultant} route={route} /> : null}
        <View {...recordedAs('Book_Now')} style={hasPrice ? undefined : styles.whole}>
          <ActionButton
            btnText={strings.BookNow}
            onPress={press}
            isLoading={isBusy}
            btnStyle={hasPrice ? styles.button : undefined}
          />
        </View>
      </Row>
      {insurance.offer && insurance.sheet.visible ? (
        <ConfirmBookWithInsuranceModal
          sheet={insurance.sheet}
          insuranceCost={insurance.offer.session?.insuranceCost}
          appointment15MCost={insurance.offer.price}
          isIncluded={isIncluded}
          errorMessage={insurance.offer.errorMessage}
          onConfirm={insurance.confirm}
        />
      ) : null}
      <HijriBirthDateSheet sheet={birthDate} onConfirm={openSheet} />
      <ErrorWindow state={problem} />
    </VariantView>
  );
}

/** Whether the membership pays for what is booked here, unless the patient takes the insurance. */
const useIsIncluded = (route: ConsultantProfileParams) =>
  bookingKind({ ...useConsultantProfileContext(), insuranceCchi: '' }, route, {}) === 'freeWithPlus';

/** Where every booking on a profile begins. */
function useBookNow(footer: ProfileFooterProps) {
  const { route, consultant, setShowConsultModal, setErrorModal, onClose, setPaused } = footer;
  const host = useConsultantProfileContext();
  const programs = useProgramConsultantsContext();
  const single = singleSession(useRtl());
  const isOfProgram = Boolean(route.fromProgram || route.companyId);
  // Length and package came with the patient.
  const isFixed = Boolean(route.isTransferred || route.isFromTreatmeentPlan);

  const isUsual = !isOfProgram && !isFixed && !isSingleOnly(route) && !route.consultantTreatmentPlan;
  // An insurance covers the patient alone: a session for the family would become the patient's own.
  const isInsurable = isUsual && !route.familyMember;
  const memberPercent = consultant.canOffer50PercentDiscount ? 0 : host.halvioPlusSubscriptionPresentage;
  const { offer, isAsked } = useInsuranceOffer(consultant, isInsurable, memberPercent);
  const insurance = useSheet();
  const birthDate = useSheet<string>();
  const problem = useSheet<string>();

  const tellStart = (serviceType: 'program' | 'scheduled' | 'insuranceScheduled', insuranceCost?: number) =>
    report(bookingEvents.started, {
      ...consultant,
      name: localText(consultant.nameV2) || consultant.name,
      serviceType,
      insuranceCost,
    });

  const bookOfProgram = () => {
    if (route.fromProgram) tellStart('program');
    onClose?.();
    programs.setSelectedConsultant(route.fromProgram ?? consultant);
    programs.setShowBookingModal(true);
  };
  const openSheet = () => {
    onClose?.();
    setShowConsultModal(true);
  };
  const book = () => {
    tellStart('scheduled');
    if (!isFixed) {
      host.setSelectedPackage(undefined);
      host.setDuration(undefined);
    }
    host.setInsuranceCchi('');
    host.setInsuranceCost(0);
    openSheet();
  };
  const bookInsured = ({ duration, cchi, insuranceCost, hijriBirthDate }: InsuredSession) => {
    tellStart('insuranceScheduled', insuranceCost);
    insureAgain();
    host.setDuration(duration);
    host.setSelectedPackage(single);
    host.setInsuranceCchi(cchi);
    host.setInsuranceCost(insuranceCost);
    if (hijriBirthDate) birthDate.open(hijriBirthDate);
    else openSheet();
  };

  const beginning = useOnceKnown(!isAsked, () => {
    if (isOfProgram) return bookOfProgram();
    if (!offer || offer.isExcluded) return book();
    offer.ask();
    insurance.open();
  });
  const confirm = (mode: BookMode) => {
    const session = mode === BookMode.WithInsurance ? offer?.session : undefined;
    insurance.close(() => (session ? bookInsured(session) : book()));
  };

  const former = useFormerPatient(consultant);
  const beginAsFormer = useGuestStep(async () => {
    const isStillHere = rememberPlace();
    const answer = await former.ask();
    if (!isStillHere()) return;
    if (answer.failure) return problem.open(answer.failure);
    if (answer.isFormer) return beginning.start();
    onClose?.();
    setErrorModal(true);
  });

  return {
    press() {
      if (footer.isBooking) return;
      report(bookingEvents.bookNowPressed);
      setPaused?.(true);
      if (isForFormer(consultant, route)) void beginAsFormer();
      else beginning.start();
    },
    isBusy: beginning.isWaiting || former.isAsking,
    insurance: { sheet: insurance, offer, confirm },
    birthDate,
    openSheet,
    problem,
  };
}

/**
 * Whether the consultant takes former patients only. One who is found for a session that moves takes its
 * patient in any case.
 */
function isForFormer(consultant: ConsultantProfile, route: ConsultantProfileParams) {
  const isOffered = route.isTransferred && !route.isTransferredOtherConsultant;
  return consultant.allowOnlyOldPatientsBooking && !isOffered;
}

/** Milliseconds for which a press waits to hear whether the patient is insured. */
const PATIENCE = 3000;

/** Delays a step until everything that may change it has loaded, but not for long. Who leaves meanwhile gives it up. */
function useOnceKnown(isKnown: boolean, step: () => void) {
  const [waiting, setWaiting] = useState<{ isStillHere: () => boolean }>();
  const delay = isKnown ? 0 : PATIENCE;
  useAfter(waiting ? delay : undefined, () => {
    setWaiting(undefined);
    if (waiting?.isStillHere()) step();
  });
  return {
    isWaiting: Boolean(waiting),
    start: () => (isKnown ? step() : setWaiting({ isStillHere: rememberPlace() })),
  };
}

/** Some consultants take only patients whom they know already. */
function useFormerPatient({ id, allowOnlyOldPatientsBooking }: ConsultantProfile) {
  const patientId = useUserId() ?? '';
  const { data: known, refetch } = useCheckHaveOldAppointment({
    consultantId: id,
    patientId,
    enabled: Boolean(patientId) && allowOnlyOldPatientsBooking,
  });
  const [isAsking, setIsAsking] = useState(false);
  return {
    isAsking,
    async ask(): Promise<{ isFormer?: boolean; failure?: string }> {
      if (known) return { isFormer: known.hasOldAppointments };
      // A request would wait for the connection, and the patient with it.
      if (!onlineManager.isOnline()) return { failure: strings.makeSureYourConnected };
      setIsAsking(true);
      const { data, error } = await refetch();
      setIsAsking(false);
      return data ? { isFormer: data.hasOldAppointments } : { failure: errorText(error) };
    },
  };
}

/** When the consultant has time, and whether for former patients only. */
function NextTime({ consultant, route }: Pick<ProfileFooterProps, 'consultant' | 'route'>) {
  const isArabic = useRtl();
  const [openedAt] = useState(Date.now);
  const { nearestIdleTime: nearest } = consultant;
  const isRestricted = isForFormer(consultant, route);
  const start = nearest && readSlot(nearest)?.start;
  const textOf = () => {
    if (isRestricted) return strings.onlyFormerPatients;
    const time = getNearestIdleTime(nearest, isArabic);
    return start ? `${strings.availability}: ${time}` : time;
  };
  // A record from the cache may name a time that has passed, until the new one is here.
  if (!isRestricted && start && start.getTime() < openedAt) return null;
  return (
    <Row alignItems="center" style={styles.time}>
      <AppIcon icon={availabilityIcon} size={16} variant="GrayBase" variantType="stroke" />
      <AppText look="note" variant="GrayBase" style={styles.words}>
        {textOf()}
      </AppText>
    </Row>
  );
}

interface PriceProps {
  consultant: ConsultantProfile;
  route: ConsultantProfileParams;
}

/** What half an hour costs this patient. */
function Price({ consultant, route }: PriceProps) {
  const { organizationId } = route;
  const isIncluded = useIsIncluded(route);
  if (route.isTransferred) {
    return (
      <AppText look="text" strong style={styles.price}>
        {strings.alreadyPaid}
      </AppText>
    );
  }
  if (isIncluded) {
    return (
      <Row alignItems="center" style={styles.price}>
        <AppIcon icon={smallCrownIcon} size={20} />
        <AppText look="text" strong variant="BlueBase">
          {strings.includedInPlus}
        </AppText>
      </Row>
    );
  }
  const usual = organizationId ? consultant.employeeCost : consultant.cost;
  // Members get no discount on these prices, neither here nor in the booking sheet.
  const hasOtherPrice = organizationId || consultant.canOffer50PercentDiscount;
  const ofMember = hasOtherPrice ? null : consultant.halvioPlusCost;
  // Nothing is shown in place of a missing price. Checkout says that it is missing.
  if (!usual) return <View style={styles.price} />;
  return (
    <View style={styles.price}>
      <AppText look="subject">
        {ofMember ?? usual}
        <AppText look="note" variant="GrayBase">{` ${riyalsPerHalfHour()}`}</AppText>
      </AppText>
      <Row alignItems="center" style={styles.member}>
        {ofMember ? <AppIcon icon={smallCrownIcon} size={16} /> : null}
        <AppText look="note" variant="GrayBase">
          {ofMember ? `${strings.halvioPlus} • ${strings.beforeVat}` : strings.beforeVat}
        </AppText>
      </Row>
    </View>
  );
}

interface HijriBirthDateSheetProps {
  /** Opened with the birth date as the patient gave it. */
  sheet: ReturnType<typeof useSheet<string>>;
  onConfirm: () => void;
}

/** Insurers know their patients by a Gregorian birth date. The patient sees how theirs is understood. */
function HijriBirthDateSheet({ sheet, onConfirm }: HijriBirthDateSheetProps) {
  const textOf = (date: string) => {
    const born = readBirthDate(date);
    return born ? formatDate(born, 'D MMMM YYYY') : date;
  };
  return (
    <Sheet
      state={sheet}
      title={strings.confirmBirthDate}
      action={<ActionButton btnText={strings.birthDateIsRight} onPress={() => sheet.close(onConfirm)} />}
    >
      {(date) => (
        <AppText look="body" textAlign="center">
          {strings.formatString(strings.bornOn, { hijri: date, gregorian: textOf(date) })}
        </AppText>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  time: { gap: across.tight, paddingHorizontal: across.edge, paddingTop: down.close },
  words: { flexShrink: 1 },
  row: { gap: across.near, paddingHorizontal: across.edge, paddingTop: down.near },
  price: { flex: 1, gap: across.tight },
  member: { gap: across.tight },
  button: { width: width(183) },
  whole: { flex: 1 },
});
