import { useRef, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { InstantSuccessConsultModal } from '@/booking/success';
import { usePaymentContext } from '@/foundation/contexts';
import { across, down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { HalvioPlusBannerInsidePayment, HalvioPlusSubscriptionContainer } from '@/membership';
import {
  acknowledge,
  EndorsementModal,
  EndorsementSheet,
  GeneralApprovalConfirmModal,
  sign,
  Uder18AgeModal,
} from '@/patient-profile';
import { VerifyIdModal } from '@/sign-in/identity/checkout';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppKeyboardAvoiding } from '@/ui-kit/inputs/AppKeyboardAvoiding';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { useKept } from '@/ui-kit/sheets/use-kept';
import { CouponSection } from '../sections/CouponSection';
import { FamilyMembersSection } from '../sections/FamilyMembersSection';
import { GoldenWarrantySection } from '../sections/GoldenWarrantySection';
import { InfoSection } from '../sections/InfoSection';
import { PaymentMethods } from '@/shared/payment-marks/PaymentMethods';
import { PaymentMethodSection } from '../sections/PaymentMethodSection';
import { PayWithInsuranceMenage } from '../sections/PayWithInsuranceMenage';
import { RamadanGoldenWarrantyPaymentBanner } from '../sections/RamadanGoldenWarrantyPaymentBanner';
import { ReferralBalance } from '../sections/ReferralBalance';
import { SessionExpireSection } from '../sections/SessionExpireSection';
import { ToPaySection } from '../sections/ToPaySection';
import { VatExemption } from '../sections/VatExemption';
import { VatPdfSection } from '../sections/VatPdfSection';
import { PaymentScreenHOC } from '../state/PaymentScreenHOC';
import { CompletePaymentModal } from './CompletePaymentModal';
import { Footer } from './Footer';

/** A little off white, so that the boxes stand out. */
const PAGE = '#fbfbfc';

/** Where everything is paid. */
function PaymentScreen() {
  const { showVerifyIdModal, isSuccessInstanceAppointment } = usePaymentContext();
  const identitySheet = useSharedValue(0);
  const [isStopped, setIsStopped] = useState(false);
  const [isApproving, setIsApproving] = useState(false);
  return (
    <View style={styles.screen}>
      <RecedingPage behind={identitySheet} style={styles.page}>
        <AppStatusBar barStyle={showVerifyIdModal ? 'light-content' : 'dark-content'} translucent />
        <AppScreenContainer backgroundColor={PAGE}>
          <AppHeader hideBorder title={strings.payment2} />
          <AppKeyboardAvoiding>
            <Sections />
          </AppKeyboardAvoiding>
          <Footer setUder18AgeModalShow={setIsStopped} setGeneralApprovalConfirmModalShow={setIsApproving} />
        </AppScreenContainer>
      </RecedingPage>
      <CompletePaymentModal isSuccessInstanceAppointment={isSuccessInstanceAppointment} />
      <VerifyIdModal translateYModal={identitySheet} />
      <InstantSuccessConsultModal />
      <GuardianSheets isStopped={isStopped} setIsStopped={setIsStopped} />
      <ApprovalSheet show={isApproving} toggleShow={() => setIsApproving(false)} />
    </View>
  );
}

function Sections() {
  const payment = usePaymentContext();
  const sessionCard = useOngoingAppointmentHeight();
  // It floats a little above the pay button.
  const paddingBottom = down.close + (sessionCard && sessionCard + down.apart);
  const { event, course, program, total, isHalvioPlus, isInsuranceAppointment, isZiridu } = payment;
  const isMembershipOffered = !payment.isHalvioPlusDiscount && !isHalvioPlus && !course && !event;
  const isGuaranteed = !isHalvioPlus && !isInsuranceAppointment && !isZiridu && !course && !event && !program;
  return (
    <View style={styles.column}>
      <View style={styles.membership}>
        <HalvioPlusSubscriptionContainer withBorderRadius variant="WhiteSurface" />
      </View>
      <View style={[styles.sections, { paddingBottom }]}>
        <InfoSection />
        {event?.eventType === 'groupMonitoring' ? null : <CouponSection />}
        {isMembershipOffered ? <HalvioPlusBannerInsidePayment /> : null}
        {total ? <PaymentMethodSection /> : null}
        <ReferralBalance />
        <PayWithInsuranceMenage />
        <ToPaySection />
        {isGuaranteed ? <RamadanGoldenWarrantyPaymentBanner /> : null}
        <GoldenWarrantySection />
        <SessionExpireSection />
        <FamilyMembersSection />
        <VatExemption />
        <View style={styles.marks}>
          <PaymentMethods inPaymentScreen withTamara />
        </View>
        <VatPdfSection />
      </View>
    </View>
  );
}

interface GuardianSheetsProps {
  isStopped: boolean;
  setIsStopped: (isStopped: boolean) => void;
}

/** Under 18 nobody books without a guardian: first the notice, then the sheet that asks for one. */
function GuardianSheets({ isStopped, setIsStopped }: GuardianSheetsProps) {
  const [isAsking, setIsAsking] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const start = () => {
    setIsStopped(false);
    timer.current = setTimeout(() => setIsAsking(true), 500);
  };
  // The guardian may be saved after the sheet was closed, when the next press has brought the notice back.
  const end = () => {
    clearTimeout(timer.current);
    setIsStopped(false);
    setIsAsking(false);
  };
  return (
    <>
      <Uder18AgeModal appointment show={isStopped} onClose={() => setIsStopped(false)} onPress={start} />
      <EndorsementModal show={isAsking} onClose={end} />
    </>
  );
}

interface ApprovalSheetProps {
  show: boolean;
  toggleShow: () => void;
}

/** Consents for whom the session is for. */
function ApprovalSheet({ show, toggleShow }: ApprovalSheetProps) {
  const { familyMember, familyMembersData } = usePaymentContext();
  const patient = useAppSelector(({ auth }) => auth.user);
  const member = familyMembersData.find(({ _id }) => _id === familyMember);
  // As it was when the sheet opened: signing changes it.
  const isSigned = useKept(Boolean((member ?? patient)?.hasGeneralApprovalAck), !show);
  return (
    <>
      <GeneralApprovalConfirmModal
        // What was written for one person is nobody else's.
        key={familyMember}
        show={show && !isSigned}
        toggleShow={toggleShow}
        userName={patient?.user.name}
        memberName={member?.name}
        onAccept={(declaration) => sign(declaration, familyMember)}
        _onClickRightsAndResponsibilities={() => acknowledge({ hasRightsApprovalAck: true }, familyMember)}
      />
      <EndorsementSheet show={show && isSigned} onClose={toggleShow} />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { backgroundColor: PAGE },
  column: phoneWidth,
  membership: { paddingHorizontal: across.edge },
  sections: { gap: down.edge, paddingVertical: down.close },
  marks: { marginTop: down.close },
});

export default PaymentScreenHOC(PaymentScreen);
