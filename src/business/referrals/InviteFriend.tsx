import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { referralEvents } from '@/foundation/analytics/events/business';
import { across, corner, down } from '@/foundation/look';
import { useRemoveScreen } from '@/foundation/navigation/hooks';
import { phoneWidth, width } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { useAppSettings } from '@/server/account';
import { useGiftedPromoCode, useRedeemableCashback } from '@/server/wallet';
import { Amount } from '@/shared/price/Amount';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { copyIcon } from '@/ui-kit/icons/rows';
import { earnedIcon, remainingIcon } from '@/ui-kit/icons/money';
import { RegisteredIcon } from '@/ui-kit/icons/people';
import { bookedIcon } from '@/ui-kit/icons/schedule';
import { useCopying, useSharing } from '@/ui-kit/rows/CopyButton';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { bookIcon, invitationPicture, medalIcon, signUpIcon } from './icons';

const withBalance = (text: string, balance: number) => String(strings.formatString(text, { balance }));

/** Patients invite friends with a code, and see what came of it. */
export default function InviteFriend() {
  const gift = useGiftedPromoCode();
  const { promocode, amount = 0 } = gift.data;
  const removeScreen = useRemoveScreen();
  const sessionCard = useOngoingAppointmentHeight();
  const [isLeaving, setIsLeaving] = useState(false);
  const [isCopied, share] = useSharing();
  const canGive = Boolean(promocode) && !gift.isError;
  const invite = () => {
    if (!canGive) return;
    report(referralEvents.codeShared);
    const message = strings.formatString(strings.inviteFriendShareMessage, {
      code: promocode!,
      balance: amount,
    });
    void share({ text: String(message) });
  };
  return (
    <AppScreenContainer>
      <AppHeader title={strings.invite_friend} hideBorder />
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.page, { paddingBottom: down.close + sessionCard }]}
      >
        <View style={styles.heading}>
          <AppText accessibilityRole="header" look="headline" textAlign="center">
            {strings.shareHalvioWithYourLoved}
          </AppText>
          <AppText look="text" variant="Black02" textAlign="center">
            {strings.inviteFriendAndGetDiscount}
          </AppText>
        </View>
        <InviteFriendCard code={promocode} amount={amount} isError={gift.isError} />
        <InviteFriendSteps />
        <MyReferralStatus />
      </ScrollView>
      <View style={styles.action}>
        <ActionButton btnText={isCopied ? strings.copiedSuccess : strings.inviteNow} onPress={invite} />
      </View>
      <ErrorWindow
        state={{
          show: gift.isError && !isLeaving,
          onClose: () => setIsLeaving(true),
          // A second try may have brought the code, and then the sheet goes by itself.
          onCloseAnimationFinished: () => isLeaving && removeScreen(),
        }}
        message={strings.someThingWentWrong}
      />
      <NoInternetModal show={gift.isPaused && !promocode} />
    </AppScreenContainer>
  );
}

interface InviteFriendCardProps {
  /** Nothing until it is loaded. */
  code: string | undefined;
  amount: number;
  isError: boolean;
}

function InviteFriendCard({ code, amount, isError }: InviteFriendCardProps) {
  const { Blue03 } = useColors();
  return (
    <Row alignItems="center" style={[styles.card, { backgroundColor: Blue03 }]}>
      <AppIcon icon={invitationPicture} width={width(55)} height={width(47)} />
      <View style={styles.texts}>
        <AppText look="text" strong>
          {code ? withBalance(strings.shareYourFriendOff, amount) : ''}
        </AppText>
        <AppText look="note" variant="Black02">
          {strings.shareYourFriendOffDetails}
        </AppText>
      </View>
      <CodeButton code={code} isError={isError} />
    </Row>
  );
}

function CodeButton({ code = '', isError }: Pick<InviteFriendCardProps, 'code' | 'isError'>) {
  const { BlueBase, GreenBase, WhiteBase } = useColors();
  const [isCopied, copy] = useCopying(code);
  const press = () => {
    report(referralEvents.codeCopied);
    if (code && !isError) copy();
  };
  const look = isCopied
    ? { backgroundColor: WhiteBase, borderColor: GreenBase }
    : { backgroundColor: BlueBase, borderColor: BlueBase };
  return (
    <Touchable
      activeOpacity={0.7}
      hitSlop={8}
      aria-label={String(strings.formatString(strings.copyInviteCode, { code }))}
      aria-busy={!code && !isError}
      onPress={press}
      style={[styles.code, look]}
    >
      {isCopied ? (
        <AppText look="note" strong role="status" variant="BlackBase">
          {strings.copiedSuccess}
        </AppText>
      ) : code || isError ? (
        <>
          {isError ? null : <AppIcon icon={copyIcon} size={20} variant="WhiteBase" variantType="stroke" />}
          <AppText look="note" strong variant="WhiteBase">
            {code}
          </AppText>
        </>
      ) : (
        <AppSpinner size={20} variant="WhiteBase" />
      )}
    </Touchable>
  );
}

/** What is rewarded changes: a step without an amount is left out. */
function InviteFriendSteps() {
  const { data: settings } = useAppSettings();
  const forAccount = settings?.sharedPromoCodeNewAccountCashBack;
  const forBooking = settings?.sharedPromoCodeBookingCashBack;
  return (
    <View>
      <AppText accessibilityRole="header" look="body" strong>
        {strings.howItWorks}
      </AppText>
      {forAccount ? (
        <InviteFriendStep
          icon={signUpIcon}
          title={strings.stepOneTitle}
          details={withBalance(strings.stepOneDetails, forAccount)}
        />
      ) : null}
      {forBooking ? (
        <InviteFriendStep
          icon={bookIcon}
          title={strings.stepTwoTitle}
          details={withBalance(strings.stepTwoDetails, forBooking)}
          hasBorder
        />
      ) : null}
      <InviteFriendStep icon={medalIcon} title={strings.stepThreeTitle} details={strings.stepThreeDetails} />
    </View>
  );
}

interface InviteFriendStepProps {
  icon: string;
  title: string;
  details: string;
  /** A line above it and one below. */
  hasBorder?: boolean;
}

function InviteFriendStep({ icon, title, details, hasBorder = false }: InviteFriendStepProps) {
  const { Gray03 } = useColors();
  return (
    <Row alignItems="center" style={[styles.step, hasBorder && [styles.lines, { borderColor: Gray03 }]]}>
      <AppIcon icon={icon} size={24} />
      <View style={styles.texts}>
        <AppText look="note" strong variant="BlueBase">
          {title}
        </AppText>
        <AppText look="text">{details}</AppText>
      </View>
    </Row>
  );
}

function MyReferralStatus() {
  const { data, isError, isPaused } = useRedeemableCashback();
  if (isError || (isPaused && !data)) return null;
  const items = [
    { title: strings.currentBalance, icon: remainingIcon, value: data?.remaining },
    { title: strings.earned, icon: earnedIcon, value: data?.total },
    { title: strings.registered, icon: RegisteredIcon, value: data?.registrationCount },
    { title: strings.booked, icon: bookedIcon, value: data?.bookedCount },
  ];
  return (
    <View style={styles.status}>
      <AppText accessibilityRole="header" look="body" strong>
        {strings.myReferralStatus}
      </AppText>
      <Row style={styles.figures}>
        {items.map((item) => (
          <InviteFriendReferralStatusCard key={item.title} item={item} isLoading={!data} />
        ))}
      </Row>
    </View>
  );
}

interface InviteFriendReferralStatusCardProps {
  item: { title: string; icon: string; value: number | undefined };
  isLoading: boolean;
}

function InviteFriendReferralStatusCard({ item, isLoading }: InviteFriendReferralStatusCardProps) {
  const { Gray03 } = useColors();
  return (
    <Row alignItems="center" style={[styles.figure, { borderColor: Gray03 }]}>
      {isLoading ? (
        <>
          <AppShimmerPlaceholder width={width(40)} height={width(40)} style={styles.round} />
          <View style={styles.loadingTexts}>
            <AppShimmerPlaceholder width={width(80)} height={16} style={styles.bar} />
            <AppShimmerPlaceholder width={width(60)} height={12} style={styles.bar} />
          </View>
        </>
      ) : (
        <>
          <AppIcon icon={item.icon} size={40} />
          <View style={styles.figureTexts}>
            <Row>
              <Amount>{String(item.value || 0)}</Amount>
            </Row>
            <AppText look="note" variant="Black02">
              {item.title}
            </AppText>
          </View>
        </>
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  page: { ...phoneWidth, gap: down.apart, paddingHorizontal: across.edge, paddingVertical: down.close },
  heading: { gap: down.tight },
  card: { gap: across.near, padding: across.edge, borderRadius: corner.box },
  texts: { flex: 1, gap: down.tight },
  code: {
    flexDirection: 'row',
    minWidth: width(99),
    minHeight: 34,
    alignItems: 'center',
    justifyContent: 'center',
    gap: across.tight,
    paddingHorizontal: across.near,
    borderWidth: 1,
    borderRadius: corner.round,
  },
  step: { gap: across.near, paddingVertical: down.edge },
  lines: { borderTopWidth: 1, borderBottomWidth: 1 },
  status: { gap: down.near },
  figures: { flexWrap: 'wrap', gap: across.near },
  figure: {
    flexGrow: 1,
    flexBasis: '45%',
    gap: across.close,
    padding: across.near,
    borderWidth: 1,
    borderRadius: corner.box,
  },
  figureTexts: { flex: 1, gap: 2 },
  loadingTexts: { gap: 6 },
  round: { borderRadius: corner.round },
  bar: { borderRadius: corner.field },
  action: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
});
