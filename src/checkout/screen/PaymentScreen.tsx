import { StackActions, useRoute } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useSharedValue, LinearTransition } from 'react-native-reanimated';
import { InstantSuccessConsultModal } from '@/booking/success';
import { type ConsultantProfileParams } from '@/consultant-profile/routes';
import { KSA_CODE, useAfter, usePatient } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { across, down, corner, TOUCH } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { phoneWidth } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { HalvioPlusBannerInsidePayment } from '@/membership/offer';
import { HalvioPlusSubscriptionContainer } from '@/membership/usage';
import { GuardianSheets } from '@/patient-profile/guardian';
import { useAppSettings } from '@/server/account';
import { useHalvioPlusSubscription } from '@/server/membership';
import { PaymentMethods } from '@/shared/payment-marks/PaymentMethods';
import { PaymentSheet, usePaymentSheet } from '@/shared/payment/PaymentSheet';
import { Amount } from '@/shared/price/Amount';
import { recognise } from '@/shared/purchase';
import { VerifyIdModal } from '@/sign-in/identity/checkout';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline } from '@/ui-kit/icons/draw';
import { AppKeyboardAvoiding } from '@/ui-kit/inputs/AppKeyboardAvoiding';
import { ToggleSwitch } from '@/ui-kit/inputs/ToggleSwitch';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { Notice } from '@/ui-kit/states/Notice';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedVariantView } from '@/ui-kit/view/AnimatedVariantView';
import { readAsOne } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { usePaymentContext } from '../payment-context';
import { CouponSection } from '../sections/CouponSection';
import { FamilyMembersSection } from '../sections/FamilyMembersSection';
import { InfoSection } from '../sections/InfoSection';
import { PaymentMethodSection } from '../sections/PaymentMethodSection';
import { ReferralBalance } from '../sections/ReferralBalance';
import { SectionBox } from '../sections/SectionBox';
import { ToPaySection } from '../sections/ToPaySection';
import { moveChoices } from '../state/kept-choices';
import { PaymentScreenHOC } from '../state/PaymentScreenHOC';
import { ApprovalSheet, Footer, useIsSigned } from './Footer';

/** A little off white, so that the boxes stand out. */
const PAGE = '#fbfbfc';

/** Where everything is paid. */
function PaymentScreen() {
  const { showVerifyIdModal, familyMember } = usePaymentContext();
  const identitySheet = useSharedValue(0);
  const [isStopped, setIsStopped] = useState(false);
  const approval = useSheet<boolean>();
  const { isSigned } = useIsSigned();
  return (
    <View style={styles.screen}>
      <RecedingPage behind={identitySheet} style={styles.page}>
        <AppStatusBar barStyle={showVerifyIdModal ? 'light-content' : 'dark-content'} />
        <AppScreenContainer backgroundColor={PAGE}>
          <AppHeader hideBorder title={strings.payment2} />
          <AppKeyboardAvoiding>
            <Sections />
          </AppKeyboardAvoiding>
          <Footer
            setUder18AgeModalShow={setIsStopped}
            setGeneralApprovalConfirmModalShow={() => approval.open(isSigned)}
          />
        </AppScreenContainer>
      </RecedingPage>
      <CompletePaymentModal />
      <VerifyIdModal translateYModal={identitySheet} />
      <InstantSuccessConsultModal />
      <GuardianSheets familyMember={familyMember} isStopped={isStopped} setIsStopped={setIsStopped} />
      <ApprovalSheet state={approval} />
    </View>
  );
}

function Sections() {
  const payment = usePaymentContext();
  const sessionCard = useOngoingAppointmentHeight();
  // It floats a little above the pay button.
  const paddingBottom = down.close + (sessionCard && sessionCard + down.apart);
  const { event, course, program, cost, total, isHalvioPlus, isInsuranceAppointment, isZiridu } = payment;
  // What costs nothing can't cost less.
  const isFree = cost === 0;
  const isMembershipOffered = !isFree && !payment.isHalvioPlusDiscount && !isHalvioPlus && !course && !event;
  const isGuaranteed = !isHalvioPlus && !isInsuranceAppointment && !isZiridu && !course && !event && !program;
  // The home doesn't know for whom a specialist has made a plan, and below the rest nobody would see the question.
  const { consultantTreatmentPlan, programTreatmentPlanId, familyMember } = payment.purchase;
  const isPersonOpen =
    Boolean(consultantTreatmentPlan || programTreatmentPlanId) && familyMember === undefined;
  return (
    <View style={styles.column}>
      <View style={styles.membership}>
        <HalvioPlusSubscriptionContainer withBorderRadius withMarginBottom variant="WhiteSurface" />
      </View>
      <View style={[styles.sections, { paddingBottom }]}>
        {isPersonOpen ? <FamilyMembersSection /> : null}
        <InfoSection />
        {event?.eventType === 'groupMonitoring' ? null : <CouponSection />}
        {isMembershipOffered ? <HalvioPlusBannerInsidePayment /> : null}
        {total ? <PaymentMethodSection /> : null}
        {isFree ? null : <ReferralBalance />}
        <PayWithInsuranceMenage />
        <ToPaySection />
        {isGuaranteed ? <RamadanGoldenWarrantyPaymentBanner /> : null}
        <GoldenWarrantySection />
        {isPersonOpen ? null : <FamilyMembersSection />}
        {isFree ? null : (
          <>
            <VatExemption />
            <View style={styles.marks}>
              <PaymentMethods inPaymentScreen withTamara />
            </View>
          </>
        )}
        <VatPdfSection />
      </View>
    </View>
  );
}

/** Lets a patient whose insurance covers the session pay for it without. */
function PayWithInsuranceMenage() {
  const { insuranceData } = usePaymentContext();
  if (typeof insuranceData.insuranceCost !== 'number') return null;
  return (
    <Animated.View layout={LinearTransition}>
      <SectionBox>
        <Row alignItems="center" style={styles.row}>
          <View style={styles.words}>
            <AppText look="text" strong>
              {strings.insuranceUsage}
            </AppText>
            <AppText look="note" variant="GrayBase">
              {strings.insuranceUsageDisc}
            </AppText>
          </View>
          <ToggleInsurance />
        </Row>
      </SectionBox>
    </Animated.View>
  );
}

function ToggleInsurance() {
  const { isInsuranceUsageToggleEnabled, setInsuranceUsageToggleEnabled, loading } = usePaymentContext();
  return (
    <ToggleSwitch
      label={strings.insuranceUsage}
      isOn={isInsuranceUsageToggleEnabled}
      isDisabled={loading}
      onToggle={setInsuranceUsageToggleEnabled}
    />
  );
}

/** Promises the money back to patients who aren't satisfied. A membership has terms of its own. */
function RamadanGoldenWarrantyPaymentBanner() {
  const { isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  const { data: settings } = useAppSettings();
  const rtl = useRtl();
  if (isHalvioPlusSubscribed || !settings?.showGuaranteeBanner) return null;
  return (
    <Row alignItems="center" style={styles.banner}>
      <View style={rtl ? null : styles.turned}>
        <AppIcon icon={refundIcon} />
      </View>
      <AppText look="note" weight="700" variant="white">
        {strings.goldGuarantee1}
      </AppText>
      <View style={styles.divider} />
      <AppText look="note" variant="white" numberOfLines={2} style={styles.text}>
        {strings.goldGuaranteePayment}
      </AppText>
    </Row>
  );
}

/** A card, and an arrow that brings back what was paid. It faces the Arabic way of reading. */
const refundIcon = outline(
  'M21.25 11V8a3 3 0 0 0-3-3H5.75a3 3 0 0 0-3 3v8a3 3 0 0 0 3 3H10M2.75 9.5h18.5M20.75 18.5h-3.5a2.25 2.25 0 0 1 0-4.5h3.5M18.75 16.5l2 2-2 2',
  { color: '#FFFFFF' },
);

/** The patient can ask for the money back. */
function GoldenWarrantySection() {
  const { isGoldenWarranty } = usePaymentContext();
  return isGoldenWarranty ? (
    <Notice kind="warns" style={{ marginHorizontal: across.edge }}>
      {strings.refundMessage2}
    </Notice>
  ) : null;
}

/** Offers citizens to verify their identity, and with it to pay no VAT. */
function VatExemption() {
  const { vat, event, course, isHalvioPlus, isZiridu, loading, setShowVerifyIdModal } = usePaymentContext();
  const patient = usePatient();
  const isUnknown = !patient?.nationalIdVerified && !patient?.nationalId;
  if (patient?.countryCode !== KSA_CODE || !isUnknown || event || course || isHalvioPlus) return null;
  return (
    <AnimatedVariantView layout={LinearTransition} variant="Blue03" style={styles.card}>
      <Row alignItems="center" style={styles.offer}>
        <View style={styles.words}>
          <AppText look="text" strong>
            {strings.vatExemption}
          </AppText>
          <AppText look="note">{isZiridu ? strings.ownTestsVatMessage : strings.saudiVatMessage}</AppText>
        </View>
        <ActionButton
          btnText={strings.verify2}
          btnStyle={styles.button}
          textBtnStyle={styles.label}
          onPress={() => {
            if (!loading) setShowVerifyIdModal(true);
          }}
        />
      </Row>
      {vat ? (
        <Row {...readAsOne} alignItems="center" justifyContent="space-between">
          <AppText look="text" variant="GrayBase">
            {strings.youSave}
          </AppText>
          <Amount look="text">{vat}</Amount>
        </Row>
      ) : null}
    </AnimatedVariantView>
  );
}

/** Opens the certificate by which the service collects VAT. */
function VatPdfSection() {
  const navigation = useRootNavigation();
  return (
    <Touchable
      accessibilityRole="link"
      activeOpacity={0.7}
      onPress={() => navigation.navigate('vatPdfScreen')}
      style={styles.link}
    >
      <Row alignItems="center" style={styles.certificate}>
        <Image source={VAT_MARK} accessibilityLabel="" style={styles.mark} />
        <AppText look="note" variant="GrayBase" style={styles.certificateText}>
          {strings.vatNote}
        </AppText>
      </Row>
    </Touchable>
  );
}

const VAT_MARK = require('@/assets/saudi-vat.png');

/** Milliseconds. A sheet that leads elsewhere is gone before the screen changes. */
const LEAVING = 400;

/** The page on which the patient pays, or why a purchase didn't go through. */
function CompletePaymentModal() {
  const { payment, loading, isSlotError, program, selectedPackage, instantAppointmentId } =
    usePaymentContext();
  const { stepBack, chooseAnotherTime } = useWayBack();
  useWalletGuard();
  const sheet = usePaymentSheet(payment, async (isPaid) => {
    // The chosen time is held for the payment that was given up, so the patient chooses another one. After
    // any other message they stay here, where another way to pay can be chosen.
    const isGivenUp = isPaid && !(await isPaid) && !instantAppointmentId;
    if ((isGivenUp || isSlotError) && (program || selectedPackage)) stepBack();
  });
  const toOtherTimes = () => sheet.leave({ afterwards: chooseAnotherTime });
  return (
    <PaymentSheet
      state={sheet}
      isBusy={loading}
      answer={isSlotError ? <ActionButton btnText={strings.continue2} onPress={toOtherTimes} /> : undefined}
    />
  );
}

/** Ways from the payment screen back to the choice of a time. None is taken once the screen has gone. */
function useWayBack() {
  const { payment, purchase } = usePaymentContext();
  const { heldUntil, consultant } = purchase;
  const navigation = useRootNavigation();
  const { key } = useRoute();
  const [isLeaving, setIsLeaving] = useState(false);
  useAfter(isLeaving ? LEAVING : undefined, () => {
    setIsLeaving(false);
    // What became of the payment may be known only now, and is to be read first.
    if (!payment.error && navigation.isFocused()) navigation.goBack();
  });
  return {
    stepBack: () => setIsLeaving(true),
    /** The screen below loads its times again. After a time that was held there is none, so it is opened. */
    chooseAnotherTime() {
      if (heldUntil) {
        const { familyMember } = purchase;
        const params = { id: consultant?.id, familyMember, goToSchedulePageAndRefetch: true };
        navigation.dispatch(StackActions.replace('consultant-profile', params));
        const { appointmentId: _held, ...session } = purchase;
        return moveChoices(recognise(session as typeof purchase), navigation.getState().routes.at(-1)?.key);
      }
      const { routes } = navigation.getState();
      const below = routes[routes.findIndex((route) => route.key === key) - 1];
      // An insured follow-up comes from the tabs, which would go to whatever they were opened for last.
      if (!below || purchase.isInsuranceAppointment) return navigation.goBack();
      const params = { ...below.params, goToSchedulePageAndRefetch: true } as ConsultantProfileParams;
      navigation.popTo(below.name as 'consultant-profile', params);
    },
  };
}

/** An empty wallet can't pay first. */
function useWalletGuard() {
  const { wallet, isWalletToggleEnabled, setIsWalletToggleEnabled } = usePaymentContext();
  const isEmpty = isWalletToggleEnabled && wallet.data === 0;
  const turnOff = useEffectEvent(() => setIsWalletToggleEnabled(false));
  useEffect(() => {
    if (isEmpty) turnOff();
  }, [isEmpty]);
}

export default PaymentScreenHOC(PaymentScreen);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { backgroundColor: PAGE },
  column: phoneWidth,
  membership: { paddingHorizontal: across.edge },
  sections: { gap: down.edge, paddingVertical: down.close },
  marks: { marginTop: down.close },
  row: { gap: across.near, paddingVertical: down.near },
  words: { flex: 1, gap: down.tight },
  banner: {
    marginHorizontal: across.edge,
    paddingHorizontal: across.edge,
    paddingVertical: down.near,
    borderRadius: corner.box,
    gap: across.near,
    backgroundColor: '#6B48C8',
  },
  turned: { transform: [{ scaleX: -1 }] },
  divider: { width: 1, alignSelf: 'stretch', backgroundColor: 'white', opacity: 0.3 },
  text: { flex: 1 },
  card: { marginHorizontal: across.edge, borderRadius: corner.box, padding: across.edge, gap: down.near },
  offer: { gap: across.near },
  button: { height: TOUCH, paddingHorizontal: across.edge },
  label: { fontSize: 15 },
  link: { alignSelf: 'center', paddingHorizontal: across.near },
  certificate: { minHeight: TOUCH, gap: across.close },
  mark: { width: 24, height: 24 },
  certificateText: { textDecorationLine: 'underline' },
});
