import { ScrollView, StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { report } from '@/foundation/analytics';
import { moreEvents } from '@/foundation/analytics/events/more';
import { envConfig } from '@/foundation/env-config';
import { useNoLoginUser } from '@/foundation/here';
import { across, corner, down, lift, tall } from '@/foundation/look';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { height, phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { presentSupport } from '@/foundation/support-messenger';
import { useColors } from '@/foundation/theme';
import { isPhoneApp } from '@/platform/device';
import { openAppSettings } from '@/platform/permissions';
import { sendFullStorySessionUrlToIntercom } from '@/server/session';
import { useOwnAppointment } from '@/shared/sessions/current-appointment';
import { callNumber } from '@/ui-kit/button/call-number';
import { WalletDetailsHeader } from '@/ui-kit/header/WalletDetailsHeader';
import { appPermissionsIcon, CustomerServiceSvg } from '@/ui-kit/icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { FAQSvg, phoneSvg, TicketsSvg } from '@/ui-kit/icons/contact';
import { CopyButton } from '@/ui-kit/rows/CopyButton';
import { MenuRow } from '@/ui-kit/rows/MenuRow';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { FAQModal } from './FAQModal';

/** All ways to help. With an appointment some answers are about that one. */
export default function HelpCenter() {
  const { appointmentId } = useRouteParams<'HelpCenter'>();
  return <HelpCenterContent key={appointmentId} appointmentId={appointmentId} />;
}

function HelpCenterContent({ appointmentId }: { appointmentId: string | undefined }) {
  const { navigate } = useRootNavigation();
  const { top, ongoingCallHeaderHeight } = useCustomInsets();
  const below = useRoomBelowCard();
  const { darkBackgroundColor, WhiteBase } = useColors();
  const isGuest = useNoLoginUser();
  // Without an id there is no session: the one that was opened last isn't the one that the patient means.
  const { appointment } = useOwnAppointment(appointmentId ?? null);
  const questions = useSheet();
  const rise = useSharedValue(0);
  const openMessenger = () => {
    void presentSupport();
    report(moreEvents.messengerPressed);
    sendFullStorySessionUrlToIntercom();
  };

  return (
    <View style={styles.whole}>
      <AppStatusBar barStyle="light-content" />
      <RecedingPage
        behind={rise}
        style={[
          { backgroundColor: darkBackgroundColor },
          ongoingCallHeaderHeight ? { marginTop: top } : { paddingTop: top },
        ]}
      >
        <WalletDetailsHeader showHello headerTitle={strings.WeAreHereToHelp} />
        <View style={[styles.panel, { backgroundColor: WhiteBase }]}>
          {/* The last row can be scrolled above the card. */}
          <ScrollView
            bounces={false}
            contentContainerStyle={[styles.rows, { paddingBottom: below + CALL_CARD + down.far }]}
          >
            <MenuRow firstSvg={FAQSvg} firstText={strings.FAQ} btnAction={() => questions.open()} />
            {isGuest ? null : (
              <>
                <RowSeparator />
                <MenuRow
                  firstSvg={TicketsSvg}
                  firstText={strings.tickets}
                  btnAction={() => navigate('tickets-screen', { appointmentId })}
                />
              </>
            )}
            <RowSeparator />
            <MenuRow
              firstSvg={CustomerServiceSvg}
              firstText={strings.ChatwithCustomerService}
              btnAction={openMessenger}
            />
            {isPhoneApp ? (
              <>
                <RowSeparator />
                <MenuRow
                  firstSvg={appPermissionsIcon}
                  firstText={strings.appPermissions}
                  btnAction={() => void openAppSettings()}
                />
              </>
            ) : null}
          </ScrollView>
          <JustACallAway />
        </View>
      </RecedingPage>
      <FAQModal state={questions} {...{ appointmentId, appointment }} animatedValue={rise} />
    </View>
  );
}

const CALL_CARD = height(88);

/** Between the call card and the lower edge, where the card of a running session may lie. */
const useRoomBelowCard = () => down.edge + useCustomInsets().bottom + useOngoingAppointmentHeight();

/** Customer service by phone: a tap anywhere dials. */
function JustACallAway() {
  const { Blue03, Gray03, WhiteBase } = useColors();
  const bottom = useRoomBelowCard();
  const number = envConfig.CUSTOMER_SERVICE_NUMBER;
  return (
    <View style={[styles.card, lift.bar, { borderColor: Gray03, backgroundColor: WhiteBase, bottom }]}>
      <Touchable
        aria-label={`${strings.callNow}, ${number}`}
        onPress={() => void callNumber(number, true)}
        style={StyleSheet.absoluteFill}
      />
      <Row alignItems="center" style={styles.cardRow}>
        <View style={styles.words}>
          <View style={styles.untouched}>
            <AppText look="note" variant="Black02">
              {strings.weAreHerForHelp}
            </AppText>
          </View>
          <Row alignItems="center" style={styles.number}>
            <View style={styles.untouched}>
              <AppText look="body" strong textAlign="left">
                {number}
              </AppText>
            </View>
            <CopyButton text={number} />
          </Row>
        </View>
        <Row alignItems="center" style={[styles.pill, { backgroundColor: Blue03 }]}>
          <AppIcon icon={phoneSvg} size={18} />
          <AppText look="note" strong variant="BlueBase">
            {strings.callNow}
          </AppText>
        </Row>
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  panel: {
    flex: 1,
    marginTop: down.apart,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
  },
  rows: { ...phoneWidth, paddingTop: down.apart },
  card: {
    position: 'absolute',
    left: across.edge,
    right: across.edge,
    maxWidth: phoneWidth.maxWidth,
    marginHorizontal: 'auto',
    minHeight: CALL_CARD,
    borderWidth: 1,
    borderRadius: corner.sheet,
    justifyContent: 'center',
  },
  cardRow: { padding: across.edge, gap: across.near, pointerEvents: 'box-none' },
  words: { flex: 1, gap: down.tight, pointerEvents: 'box-none' },
  number: { gap: across.close, pointerEvents: 'box-none' },
  untouched: { pointerEvents: 'none' },
  pill: {
    minHeight: tall.chip,
    gap: across.tight,
    paddingHorizontal: across.near,
    borderRadius: corner.round,
    pointerEvents: 'none',
  },
});
