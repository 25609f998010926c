import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { report, useRecordAction } from '@/foundation/analytics';
import { bookingOptionEvents } from '@/foundation/analytics/events/booking';
import { envConfig } from '@/foundation/env-config';
import { signedInPatient } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, useIsBigScreen, width } from '@/foundation/sizing';
import { store, useAppDispatch, useAppSelector } from '@/foundation/store';
import { setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { setMainClinic, setSubClinic } from '@/foundation/store/slices/current-clinic';
import { useStoredUtils } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { useAppSettings, useNoLoginUser } from '@/server/account';
import { type MainClinicRecord, type SubClinicRecord, useMainClinics } from '@/server/consultants';
import { chooseVariant, variantsInTurn } from '@/server/experiments';
import { savePatient } from '@/server/patient';
import { TourStop } from '@/shared/tour/TourStop';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { outline } from '@/ui-kit/icons/draw';
import { clock } from '@/ui-kit/icons/shapes';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { Row } from '@/ui-kit/view/Row';
import { ClinicCard, ClinicCardSkelton } from './ClinicCard';
import { PrimaryClinicHOC, SecondaryClinicHOC } from './ClinicList';
import { listOfMainClinic, listOfSubClinic, useLinkedClinic, useMainClinicChoice } from './use-clinic-choice';

const instantIcon = outline(clock, { color: '#FFFFFF' });

interface BookingOptionsListProps {
  /** Opens the host's message that there is no connection. */
  setErrorModal: (state: { show: boolean; visible: boolean }) => void;
  /** Opens the screen for instant sessions. */
  setShowInstantConsultModal: (show: boolean) => void;
  /** Another screen has sent the patient here for an instant session. */
  isInstantWanted?: boolean;
  /** Called once that screen has been opened. */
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
  // Without a connection the clinics may not come for a long time, so nothing keeps their places.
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

/** Variants of an experiment that is over. */
const ENDED = ['FLOW_A', 'FLOW_B'];

/** All patients get the same one now. */
function chooseGenderFlow() {
  const given = store.getState().auth.user?.user.instantFlow;
  if (given && !ENDED.includes(given)) return given;
  const instantFlow = 'FLOW_WITHOUT_GENDER';
  savePatient({ instantFlow }).catch(() => {});
  return instantFlow;
}

interface InstantWay {
  isOffline: boolean;
  onOffline: () => void;
  open: () => void;
}

/** The way to a session that begins now. */
function useInstantPress({ isOffline, onOffline, open }: InstantWay) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const isGuest = useNoLoginUser();
  const { data: settings } = useAppSettings();
  const recordAction = useRecordAction();
  const isOpening = useRef(false);
  const [isBusy, setIsBusy] = useState(false);

  const onInstantPress = async () => {
    if (isGuest) return open();
    if (isOpening.current) return;
    if (isOffline) return onOffline();
    isOpening.current = true;
    setIsBusy(true);
    await chooseVariant({
      field: 'bookingInstantFlow',
      node: envConfig.BOOKNG_INSTANT_FLOW,
      after: variantsInTurn('FLOW_WITH_DURATION', 'FLOW_WITHOUT_DURATION'),
    });
    isOpening.current = false;
    setIsBusy(false);
    // The patient may have gone on to something else meanwhile.
    if (!navigation.isFocused()) return;

    const genderFlow = chooseGenderFlow();
    dispatch(setAppointmentTag({ appointmentTag: 'INSTANT' }));
    open();
    report(bookingOptionEvents.instantPressed, { genderFlow });
    const patient = signedInPatient();
    if (settings?.enableFullStory && patient) {
      recordAction(patient, () => report(bookingOptionEvents.instantPressRecorded, { genderFlow }));
    }
  };
  return { isBusy, onInstantPress };
}

type FilterParams = ReactNavigation.RootParamList['consultants-filter-screen'];

interface ClinicModalProps {
  sheet: ReturnType<typeof useSheet>;
}

/** Leads from a clinic, and one of its parts where it has any, to the filter for its consultants. */
const ClinicModal = ({ sheet }: ClinicModalProps) =>
  sheet.visible ? <OpenedClinicModal sheet={sheet} /> : null;

function OpenedClinicModal({ sheet }: ClinicModalProps) {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const [page, setPage] = useState(0);
  // Stays while its page slides out.
  const [mainClinic, setMain] = useState<MainClinicRecord>();

  const follow = (params: FilterParams, keep: () => void) =>
    sheet.close(() => {
      dispatch(setAppointmentTag({ appointmentTag: 'NORMAL_SCHEDULED' }));
      keep();
      navigation.navigate('consultants-filter-screen', params);
      report(bookingOptionEvents.clinicChosenInSheet);
    });

  const chooseMain = (clinic: MainClinicRecord) => {
    if (clinic.subClinicCount) {
      setMain(clinic);
      setPage(1);
      return;
    }
    const { _id } = clinic;
    follow(listOfMainClinic(clinic), () =>
      dispatch(setMainClinic({ mainClinic: _id, mainClinicData: clinic })),
    );
  };
  const chooseSub = (clinic: SubClinicRecord) =>
    follow(listOfSubClinic(clinic), () =>
      dispatch(setSubClinic({ subClinic: clinic._id, mainClinic: mainClinic?._id ?? '' })),
    );

  return (
    <Sheet
      state={sheet}
      title={strings.ScheduledAppointment}
      isTall
      onBack={page ? () => setPage(0) : undefined}
    >
      <PageRow index={page}>
        <Page isActive={page === 0} takesFocus>
          <PrimaryClinicHOC gestureHandler onClinicSelected={chooseMain} />
        </Page>
        <Page isActive={page === 1} takesFocus>
          {mainClinic ? (
            <SecondaryClinicHOC
              key={mainClinic._id}
              gestureHandler
              mainClinicId={mainClinic._id}
              subClinicCount={mainClinic.subClinicCount}
              onClinicSelected={chooseSub}
            />
          ) : null}
        </Page>
      </PageRow>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  block: { gap: down.edge },
  cells: { flexWrap: 'wrap', columnGap: across.edge, rowGap: down.near },
});
