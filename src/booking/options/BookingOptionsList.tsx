import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { height, useIsBigScreen, width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { useStoredUtils } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { useMainClinics } from '@/server/consultants';
import { TourStop } from '@/shared/tour/TourStop';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { clockHands, outline, ring } from '@/ui-kit/icons/draw';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { Row } from '@/ui-kit/view/Row';
import { ClinicCard, ClinicCardSkelton } from './ClinicCard';
import { ClinicModal } from './ClinicModal';
import { useMainClinicChoice } from './use-clinic-choice';
import { useInstantPress } from './use-instant-press';
import { useLinkedClinic } from './use-linked-clinic';

const instantIcon = outline(`${ring}${clockHands}`, { color: '#FFFFFF' });

interface BookingOptionsListProps {
  /** Opens the host's word that there is no connection. */
  setErrorModal: (state: { show: boolean; visible: boolean }) => void;
  /** Opens the screen for instant sessions. */
  setShowInstantConsultModal: (show: boolean) => void;
  /** Another screen has sent the patient here for an instant session. */
  isInstantWanted?: boolean;
  /** That has been followed. */
  onInstantOpened?: () => void;
}

/** The ways into a booking: a session now, then the clinics. */
export default function BookingOptionsList(props: BookingOptionsListProps) {
  const { setErrorModal, setShowInstantConsultModal, isInstantWanted = false, onInstantOpened } = props;
  const { isFirstLogin } = useStoredUtils();
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const clinics = useMainClinics();
  const allClinics = useSheet();
  const { choice, openClinic } = useMainClinicChoice('home');
  const sayOffline = () => setErrorModal({ show: true, visible: true });
  const { isBusy, onInstantPress } = useInstantPress({
    isOffline: clinics.isPaused || !isConnected,
    onOffline: sayOffline,
    open: () => setShowInstantConsultModal(true),
  });
  useLinkedClinic(openClinic, sayOffline);

  const openWanted = useEffectEvent(() => {
    onInstantOpened?.();
    void onInstantPress();
  });
  useEffect(() => {
    if (isInstantWanted) openWanted();
  }, [isInstantWanted]);

  const { isBigScreen, screenWidth } = useIsBigScreen();
  const cell = { width: isBigScreen ? (screenWidth - width(48)) / 2 : ('100%' as const) };
  // Without a connection nobody knows when they will come.
  if (clinics.isLoading && !clinics.isPaused) {
    return (
      <Row style={styles.cells}>
        {Array.from({ length: 6 }, (_, at) => (
          <View key={at} style={cell}>
            <ClinicCardSkelton />
          </View>
        ))}
      </Row>
    );
  }

  const instant = (
    <ClinicCard
      item={{
        title: strings.instantCounseling,
        description: strings.instantCounselingSubtitle,
        svgIcon: instantIcon,
        color: '#EA7B86',
      }}
      isBusy={isBusy}
      onClinicSelected={() => void onInstantPress()}
    />
  );
  return (
    <View style={styles.block}>
      <Row style={styles.cells}>
        <View style={cell}>
          {isFirstLogin ? (
            <TourStop zone={2} text={strings.tourGuideMessage2} corner={height(16)}>
              {instant}
            </TourStop>
          ) : (
            instant
          )}
        </View>
        {clinics.data?.map((clinic) => (
          <View key={clinic._id} style={cell}>
            <ClinicCard
              item={clinic}
              isBusy={clinic._id === choice.busyId}
              onClinicSelected={choice.onClinicSelected}
            />
          </View>
        ))}
      </Row>
      {clinics.isError && !clinics.data ? (
        <LoadProblem
          isOffline={false}
          title={strings.clinicsNotLoaded}
          onRetry={() => void clinics.refetch()}
        />
      ) : null}
      {clinics.hasNextPage ? (
        <ActionButton kind="secondary" btnText={strings.allClinics} onPress={() => allClinics.open()} />
      ) : null}
      <ClinicModal sheet={allClinics} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: down.edge },
  cells: { flexWrap: 'wrap', columnGap: across.edge, rowGap: down.near },
});
