import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type SharedValue } from 'react-native-reanimated';
import { across, down } from '@/foundation/look';
import { useCustomInsets } from '@/foundation/sizing';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { type TabLabel, TabsLabel } from '@/foundation/navigation/tabs';
import { strings } from '@/foundation/strings';
import { useFindAppointmentById } from '@/server/appointments';
import { type WalletTransaction } from '@/server/wallet';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { errorIcon } from '@/ui-kit/sheets/error-icon';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { RiyalText } from '../RiyalText';
import { AnimatedSuccessStar } from './AnimatedSuccessStar';
import { CardSection } from './CardSection';
import { RestoreButton } from './RestoreButton';
import { getTopupValues } from './topup-values';
import { lineOf, titleOf } from './what-happened';

interface WalletPaymentInfoModalProps {
  show: boolean;
  onClose: () => void;
  onCloseAnimationFinished: () => void;
  /** Receives how far the sheet is open, for the `RecedingPage` behind it. */
  translateYModal?: SharedValue<number>;
  topupInfo: WalletTransaction;
}

/** One movement of money: what happened, how much, and how to get back what has expired. */
export function WalletPaymentInfoModal(props: WalletPaymentInfoModalProps) {
  const { show, onClose, onCloseAnimationFinished, translateYModal, topupInfo } = props;
  const navigation = useRootNavigation();
  const { name } = useRoute();
  const leave = () => {
    onCloseAnimationFinished();
    // Whoever has topped up is done there.
    if (name === 'paymentWalletPage') navigation.goBack();
  };
  return (
    <Sheet
      state={{ show, visible: true, onClose, onCloseAnimationFinished: leave }}
      title={strings.transactionsSummary}
      isTall
      animatedValue={translateYModal}
    >
      <Details topupInfo={topupInfo} onClose={onClose} />
    </Sheet>
  );
}

/** By id: a push can bring another transaction into the open sheet. */
type Changes = Record<string, Partial<WalletTransaction>>;

function Details({ topupInfo, onClose }: Pick<WalletPaymentInfoModalProps, 'topupInfo' | 'onClose'>) {
  const { bottom } = useCustomInsets();
  const [changes, setChanges] = useState<Changes>({});
  const failure = useSheet<string>();
  const id = topupInfo._id;
  const shown = { ...topupInfo, ...changes[id] };
  const appointment = useFindAppointmentById({ appointmentId: shown.appointment });
  if (shown.appointment && !appointment.data) {
    const { isError, isPaused, refetch } = appointment;
    return <AppointmentSection isLoading={!isError && !isPaused} refetch={() => void refetch()} />;
  }

  const line = lineOf(shown);
  const { isAppointmentBooking } = getTopupValues(shown);
  return (
    <>
      <ScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.contents, { paddingBottom: bottom + down.edge }]}
      >
        <AnimatedSuccessStar />
        <View style={styles.title}>
          <AppText look="subject" textAlign="center" accessibilityRole="header">
            {titleOf(shown)}
          </AppText>
          {line ? <RiyalText {...line} look="text" variant="GrayBase" textAlign="center" /> : null}
        </View>
        <CardSection
          topupInfo={shown}
          appointmentData={appointment.data}
          restoreButton={
            <RestoreButton
              key={id}
              id={id}
              restoredAt={shown.restoredAt}
              setUpdatedItem={(change) => setChanges((before) => ({ ...before, [id]: change }))}
              onFail={failure.open}
            />
          }
        />
        {isAppointmentBooking || shown.refund ? <FooterSection onClose={onClose} /> : null}
      </ScrollView>
      {failure.visible ? <ErrorWindow {...failure} message={failure.value} /> : null}
    </>
  );
}

/** In place of a transaction whose session isn't there. */
function AppointmentSection({ isLoading, refetch }: { isLoading: boolean; refetch: () => void }) {
  if (isLoading) return <AppLoading />;
  return (
    <View role="alert" style={styles.problem}>
      <AppIcon icon={errorIcon} size={64} />
      <AppText look="body" textAlign="center">
        {strings.someThingWentWrong}
      </AppText>
      <ActionButton btnText={strings.tryAgain} onPress={refetch} btnStyle={styles.wide} />
    </View>
  );
}

function FooterSection({ onClose }: { onClose: () => void }) {
  const navigation = useRootNavigation();
  const open = (screen: TabLabel) => {
    onClose();
    navigation.popTo('home-bottom-tabs', { screen });
  };
  return (
    <Row style={styles.footer}>
      <View style={styles.half}>
        <ActionButton btnText={strings.myAppointmets} onPress={() => open(TabsLabel.APPOINTMENTS)} />
      </View>
      <View style={styles.half}>
        <ActionButton kind="secondary" btnText={strings.homePage} onPress={() => open(TabsLabel.HOME)} />
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
  contents: { flexGrow: 1, gap: down.apart, paddingHorizontal: across.edge, paddingTop: down.edge },
  title: { gap: down.close, alignSelf: 'center', maxWidth: 320 },
  problem: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: down.edge, padding: across.edge },
  wide: { width: '100%' },
  footer: { marginTop: 'auto', gap: across.edge },
  half: { flex: 1 },
});
