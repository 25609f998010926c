import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { recordedAs, report } from '@/foundation/analytics';
import { checkoutEvents } from '@/foundation/analytics/events/checkout';
import { vibrate } from '@/foundation/constants';
import { across, corner, down, tall } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { useReportedHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { acknowledge, EndorsementSheet, GeneralApprovalConfirmModal, sign } from '@/patient-profile';
import { useGuardianCheck } from '@/patient-profile/guardian';
import { useGetFamilyMemberById } from '@/server/family';
import { applePayIconV2 } from '@/shared/payment-marks/icons';
import { PaymentNews } from '@/shared/payment/PaymentNews';
import { Amount } from '@/shared/price/Amount';
import { recognise } from '@/shared/purchase';
import { opensTerms } from '@/shared/terms-link';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { usePaymentContext } from '../payment-context';

interface FooterProps {
  setUder18AgeModalShow: (show: boolean) => void;
  setGeneralApprovalConfirmModalShow: (show: true) => void;
}

/** The pay button, and what the patient agrees to by pressing it. */
export function Footer({ setUder18AgeModalShow, setGeneralApprovalConfirmModalShow }: FooterProps) {
  const { familyMember, event, course, isHalvioPlus, isZiridu, isTotalOpen, payment, isTotalNew, loading } =
    usePaymentContext();
  const guardian = useGuardianCheck(familyMember);
  const member = useGetFamilyMemberById(familyMember);
  const patient = useAppSelector(({ auth }) => auth.user);
  const reportHeight = useReportedHeight('payFootHeight');

  const isWaiting = isTotalOpen || guardian.isWaiting;
  const isStopped = !event && guardian.isGuardianMissing;
  const treated = familyMember ? member.data : patient;
  const isAgreed = treated?.hasGeneralApprovalAck && treated.hasRightsApprovalAck;
  const needsApproval = !event && !course && !isHalvioPlus && !isZiridu && !isAgreed;

  return (
    <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.footer}>
      <View style={styles.contents}>
        <PaymentNews isRunning={loading} isBankAsked={payment.isBankAsked} isTotalNew={isTotalNew} />
        <View onLayout={reportHeight} style={styles.foot}>
          {isWaiting ? (
            <AppShimmerPlaceholder height={tall.button} style={styles.placeholder} />
          ) : (
            <PayButton onStop={isStopped ? () => setUder18AgeModalShow(true) : undefined} />
          )}
          <AppText look="note" variant="GrayBase" textAlign="center">
            {strings.approvalPart1}
            {needsApproval && !isWaiting ? (
              <>
                <AppText
                  accessibilityRole="link"
                  variant="BlueBase"
                  onPress={() => setGeneralApprovalConfirmModalShow(true)}
                  style={styles.link}
                >
                  {strings.approvalPart2}
                </AppText>
                {strings.approvalPart3}
              </>
            ) : null}
            <AppText accessibilityRole="link" variant="BlueBase" {...opensTerms}>
              {strings.termsAndConditions3}
            </AppText>
          </AppText>
        </View>
      </View>
    </VariantView>
  );
}

/** `onStop` is called in place of paying. */
function PayButton({ onStop }: { onStop?: () => void }) {
  const { purchase, cost, total, isInsured, halvioPlusData, ...payment } = usePaymentContext();
  const { paymentMethod, isWalletToggleEnabled, wallet, loading, book } = payment;
  // Without a price the press says so; it is no free purchase.
  const isFree = cost !== undefined && !total;
  const isCovered = cost !== undefined && isWalletToggleEnabled && (wallet.data ?? 0) >= total;
  const isFromWallet = isFree || isCovered;
  const isApplePay = paymentMethod === 'wallet' && !isFromWallet;
  const sessions = halvioPlusData?.subscriptionId?.plan?.sessions ?? 0;
  const hasSession = sessions > (halvioPlusData?.freeAppointmentsCount ?? 0);
  const bought = recognise(purchase);
  // What was paid before, or is paid by a code, takes none of the member's free sessions.
  const isByPlus = bought.kind === 'scheduled' && bought.consultant.costWithoutPlus !== undefined;
  const usesSession = isByPlus && !isInsured && hasSession;

  const _handleClick = () => {
    if (loading) return;
    if (onStop) return onStop();
    report(checkoutEvents.payPressed);
    vibrate();
    void book(isFromWallet ? 'halvioWallet' : paymentMethod);
  };
  const contents = () => {
    if (loading) return <ActivityIndicator color="white" />;
    if (isApplePay) return <AppIcon icon={applePayIconV2} size={56} />;
    const label = isFree ? (usesSession ? strings.useOneSession : strings.completeBooking) : strings.pay2;
    return (
      <Row alignItems="center" style={styles.label}>
        <AppText look="body" strong variant="WhiteBase">
          {label}
        </AppText>
        {total ? <Amount variant="WhiteBase">{total}</Amount> : null}
      </Row>
    );
  };
  return (
    <Touchable
      {...recordedAs('Payment_Button_Clicked')}
      onPress={_handleClick}
      activeOpacity={0.7}
      aria-busy={loading}
      aria-label={isApplePay ? strings.payWithApplePayService : undefined}
    >
      <VariantView variant={isApplePay ? 'BlackBase' : 'BlueBase'} style={styles.button}>
        {contents()}
      </VariantView>
    </Touchable>
  );
}

/** Whether the one for whom the session is has signed the declaration before. */
export function useIsSigned() {
  const { familyMember, familyMembersData } = usePaymentContext();
  const patient = useAppSelector(({ auth }) => auth.user);
  const member = familyMembersData.find(({ _id }) => _id === familyMember);
  return { isSigned: Boolean((member ?? patient)?.hasGeneralApprovalAck), patient, member };
}

interface ApprovalSheetProps {
  /** Opened with whether the declaration is signed already: signing changes that while the sheet is up. */
  state: SheetState<boolean>;
}

/** Consents for whom the session is for. */
export function ApprovalSheet({ state: { show, value: wasSigned, onClose } }: ApprovalSheetProps) {
  const { familyMember } = usePaymentContext();
  const { patient, member } = useIsSigned();
  return (
    <>
      <GeneralApprovalConfirmModal
        // What was written for one person must not show for another.
        key={familyMember}
        show={show && !wasSigned}
        toggleShow={onClose}
        userName={patient?.user.name}
        memberName={member?.name}
        onAccept={(declaration) => sign(declaration, familyMember)}
        _onClickRightsAndResponsibilities={() => acknowledge({ hasRightsApprovalAck: true }, familyMember)}
      />
      <EndorsementSheet show={show && Boolean(wasSigned)} onClose={onClose} />
    </>
  );
}

const styles = StyleSheet.create({
  footer: { borderTopWidth: 1, paddingVertical: down.near },
  contents: { ...phoneWidth, paddingHorizontal: across.edge },
  foot: { gap: down.close },
  link: { textDecorationLine: 'underline' },
  label: { gap: across.close },
  placeholder: { borderRadius: corner.box },
  button: {
    height: tall.button,
    borderRadius: corner.box,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
