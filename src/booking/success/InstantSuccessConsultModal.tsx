import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { usePaymentContext } from '@/foundation/contexts';
import { across, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { useInstantImagesSelector } from '@/foundation/store/slices/instant-images';
import { strings } from '@/foundation/strings';
import { useRecentConsultants } from '@/server/consultants';
import { InstanceRenderImages } from '@/shared/matching/InstanceRenderImages';
import { InstanceSvg } from '@/shared/matching/InstanceSvg';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Appear } from './Appear';
import { Description } from './Description';
import { useMatch } from './use-match';

const appointmentsTab = { screen: TabsLabel.APPOINTMENTS };

/**
 * Rises over the payment screen once an instant session is paid, and waits until a consultant takes it. Every way out
 * leads on, none back to what is paid already.
 */
export function InstantSuccessConsultModal() {
  const { isSuccessInstanceAppointment, setIsSuccessInstanceAppointment, instantAppointmentId } =
    usePaymentContext();
  const navigation = useRootNavigation();
  const isFocused = useIsFocused();
  const asksForHelp = useRef(false);

  const gotoAppointmentScreen = () => setIsSuccessInstanceAppointment(false);
  const state = useShownSheet(isSuccessInstanceAppointment, gotoAppointmentScreen);
  const goOn = () => {
    state.onCloseAnimationFinished();
    if (!asksForHelp.current) return navigation.popTo('home-bottom-tabs', appointmentsTab);
    const help = { name: 'HelpCenter', params: { appointmentId: instantAppointmentId } } as const;
    navigation.reset({ index: 1, routes: [{ name: 'home-bottom-tabs', params: appointmentsTab }, help] });
  };

  const match = useMatch(isSuccessInstanceAppointment ? instantAppointmentId : '');
  const leave = useEffectEvent(gotoAppointmentScreen);
  // Whoever has opened something else meanwhile is led on when they come back.
  const isTime = match === 'ready' && isFocused;
  useEffect(() => {
    if (isTime) leave();
  }, [isTime]);

  return (
    <Sheet
      isTall
      hidesTitle
      title={strings.looking_for_therapist}
      state={{ ...state, onCloseAnimationFinished: goOn }}
    >
      <Search
        isFound={match !== 'searching'}
        onAppointments={gotoAppointmentScreen}
        onHelp={() => {
          asksForHelp.current = true;
          gotoAppointmentScreen();
        }}
      />
    </Sheet>
  );
}

interface SearchProps {
  isFound: boolean;
  onAppointments: () => void;
  onHelp: () => void;
}

function Search({ isFound, onAppointments, onHelp }: SearchProps) {
  const { images } = useInstantImagesSelector();
  const { isLoading, isPaused } = useRecentConsultants();
  if (isLoading && !isPaused) return <AppLoading />;
  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.contents}>
        <TitleHeader />
        <Appear delay={1000} duration={600} style={styles.ring}>
          <InstanceSvg showContent />
          <InstanceRenderImages images={images} size={165} />
        </Appear>
        <Description isFound={isFound} />
      </ScrollView>
      <Appear delay={700} duration={1500} from={down.far}>
        <ActionsButtons {...{ onAppointments, onHelp }} />
      </Appear>
    </>
  );
}

function TitleHeader() {
  return (
    <View>
      <Appear delay={300} duration={500}>
        <AppText look="headline" textAlign="center">
          {strings.looking_for_therapist}
        </AppText>
      </Appear>
      <Appear delay={700} duration={700} style={styles.hint}>
        <AppText look="text" variant="GrayBase" textAlign="center">
          {strings.looking_for_therapist_dec}
        </AppText>
      </Appear>
    </View>
  );
}

function ActionsButtons({ onAppointments, onHelp }: Omit<SearchProps, 'isFound'>) {
  return (
    <Row style={styles.buttons}>
      <View style={styles.half}>
        <ActionButton btnText={strings.myAppointmets} onPress={onAppointments} />
      </View>
      <View style={styles.half}>
        <ActionButton kind="secondary" btnText={strings.need_help} onPress={onHelp} />
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
  contents: { flexGrow: 1, justifyContent: 'space-evenly', gap: down.far, padding: across.edge },
  hint: { marginTop: down.near },
  ring: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  buttons: { gap: across.near, padding: across.edge },
  half: { flex: 1 },
});
