import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { MyAppointmentsContext } from '@/foundation/contexts';
import { across } from '@/foundation/look';
import { height, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { VariantView } from '@/ui-kit/view/VariantView';
import { readAppointmentIcons } from '../card/read-icons';
import { SnackBar } from '../transfer/SnackBar';
import { AppointmentModals } from './AppointmentModals';
import { type CardActions } from './card-actions';
import { MyAppointmentNavigator } from './MyAppointmentNavigator';

// This file is there before somebody opens the list.
readAppointmentIcons();

/** Hands the cards functions that stay the same, whatever the sheets behind them do. */
function steadyActions() {
  let modals: CardActions | null = null;
  const actions: CardActions = {
    onPressMessages: async (appointment) => modals?.onPressMessages(appointment),
    onPressRate: (appointment) => modals?.onPressRate(appointment),
    onPressInstructions: (instructions) => modals?.onPressInstructions(instructions),
    onPressInsuranceAppointment: (appointment) => modals?.onPressInsuranceAppointment(appointment),
    onPressPrescription: async (prescriptionId) => modals?.onPressPrescription(prescriptionId),
    addToCalendar: async (appointment) => modals?.addToCalendar(appointment),
    onPressFollowUp: () => modals?.onPressFollowUp(),
    onPressPendingApproval: () => modals?.onPressPendingApproval(),
  };
  const attach = (opened: CardActions | null) => {
    modals = opened;
  };
  return { actions, attach };
}

/** The patient's sessions: those to come and those that are over. */
export default function MyAppointments() {
  const { top, ongoingCallHeaderHeight } = useCustomInsets();
  const [{ actions, attach }] = useState(steadyActions);
  const translateYModal = useSharedValue(0);
  // The bar of a call lies on the dark ground above the page.
  const room = ongoingCallHeaderHeight > 0 ? { marginTop: top } : { paddingTop: top };
  return (
    <MyAppointmentsContext value={actions}>
      <AppStatusBar barStyle="light-content" translucent />
      <RecedingPage behind={translateYModal} style={[styles.page, room]}>
        <MyAppointmentContainer />
      </RecedingPage>
      <AppointmentModals ref={attach} animatedValue={translateYModal} />
      <TransferNews />
    </MyAppointmentsContext>
  );
}

const MyAppointmentContainer = () => (
  <>
    <View style={styles.header}>
      <AppText size={26} weight="500" variant="WhiteBase" accessibilityRole="header">
        {strings.myAppointmets}
      </AppText>
    </View>
    <VariantView variant="WhiteSurface" style={styles.sheet}>
      <MyAppointmentNavigator />
    </VariantView>
  </>
);

/** Milliseconds. */
const NEWS_STAYS = 4000;

/** Whoever has just booked the consultant to whom a session was moved comes here, and is told that it worked. */
function TransferNews() {
  const navigation = useNavigation();
  const { isTransferred } = (useRoute().params ?? {}) as { isTransferred?: boolean };
  useEffect(() => {
    if (!isTransferred) return undefined;
    // The next transfer is news again.
    const forget = () => navigation.setParams({ isTransferred: undefined } as never);
    const timer = setTimeout(forget, NEWS_STAYS);
    return () => clearTimeout(timer);
  }, [isTransferred, navigation]);
  return isTransferred ? <SnackBar actionMessage="accepted" /> : null;
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#486DF6' },
  // Together with the usual status bar 142 high.
  header: { height: height(95), justifyContent: 'center', paddingHorizontal: across.edge },
  sheet: { flex: 1, borderTopLeftRadius: 24, borderTopRightRadius: 24, ...clipped },
});
