import { type ReactNode, type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, type TextStyle, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { across, down } from '@/foundation/look';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { height, heightForReAnimated, useCustomInsets } from '@/foundation/sizing';
import {
  type AppointmentRecord,
  type CurrentAppointment,
  type MedicinePrescription,
  useAppSelector,
} from '@/foundation/store';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppointmentDetailsVerifyId, type SheetDocument } from '@/medical/documents';
import { pictureOfView } from '@/platform/picture-of-view';
import { share } from '@/platform/share';
import { sessionStart } from '@/server/appointments';
import { useConsultantProfile } from '@/server/consultants';
import { CalendarModal, sessionEntry, useCalendarEntry } from '@/shared/calendar-entry';
import { isUntaken, useOff } from '@/shared/sessions/awaited';
import { CalledOff, HelpInstead } from '@/shared/sessions/CalledOff';
import { OfAppointment } from '@/shared/sessions/OfAppointment';
import { openSessionChat } from '@/shared/sessions/open';
import { useIsAhead } from '@/shared/use-is-ahead';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { blackShareIcon } from '@/ui-kit/icons/community';
import { chatNowIcon, chatSvg } from '@/ui-kit/icons/contact';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { NoInternet } from '@/ui-kit/states/NoInternet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { ConsultantCalendarModal } from '../slots/ConsultantCalendarModal';
import { useInstantTransfersListener } from '../transfer/use-instant-transfers-listener';
import { AppointmentDetailsImageContainer } from './AppointmentDetailsImageContainer';
import {
  AppointmentDetailsAddToCalendar,
  AppointmentDetailsInfo,
  mayBeMoved,
} from './AppointmentDetailsInfo';

/** One session: whom it is with, when it is, what came of it, and what can be done about it. */
export default function AppointmentDetailsScreen() {
  const { appointmentId, consultantId } = useRouteParams<'appointment-details'>();
  // A push can tell the open screen to show another session. Nothing of the first one may stay.
  return (
    <AppointmentDetailsHOC key={appointmentId} appointmentId={appointmentId} consultantId={consultantId} />
  );
}

interface AppointmentDetailsHOCProps {
  appointmentId: string | undefined;
  consultantId: string | undefined;
}

/** Waits for the appointment, so that all that stands on the page can count on it. */
export const AppointmentDetailsHOC = ({ appointmentId, consultantId }: AppointmentDetailsHOCProps) => (
  <OfAppointment appointmentId={appointmentId} title={strings.appointmentDetails}>
    {(appointment) => (
      <AppointmentDetailsWithData
        appointment={appointment}
        consultantId={appointment.consultant?._id ?? consultantId}
      />
    )}
  </OfAppointment>
);

interface AppointmentDetailsWithDataProps {
  appointment: CurrentAppointment;
  /** Missing while no consultant has taken an instant session. */
  consultantId: string | undefined;
}

/** The page of one session, and the sheets over it. */
function AppointmentDetailsWithData({ appointment, consultantId }: AppointmentDetailsWithDataProps) {
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  const navigation = useRootNavigation();
  const sessionCard = useOngoingAppointmentHeight();
  const profile = useConsultantProfile(consultantId);
  const off = useOff(isUntaken(appointment) ? appointment._id : undefined, appointment);
  const news = off ? (
    <CalledOff session={off} onHelp={() => navigation.navigate('HelpCenter', { appointmentId: off._id })} />
  ) : null;
  const documentsY = useSharedValue(0);
  const rescheduleY = useSharedValue(0);
  const documents = useSheet<SheetDocument>();
  const reschedule = useSheet<AppointmentRecord>();
  const profileError = useSheet();
  const { addToCalendar, calendarModal, errorModal } = useCalendarEntry();
  useInstantTransfersListener(appointment._id, appointment.type);

  // A session that begins, or is called off, while the free times are open can't be moved any more.
  const mayMove = mayBeMoved(appointment);
  const stopMoving = useEffectEvent(() => reschedule.visible && reschedule.onClose());
  useEffect(() => {
    if (!mayMove) stopMoving();
  }, [mayMove]);

  return (
    <>
      {isConnected ? (
        <RecedingPage behind={[documentsY, rescheduleY]}>
          <Page
            appointment={appointment}
            news={news}
            profile={profile}
            documentsY={documentsY}
            onOpenPrescription={(prescription) => documents.open({ prescription })}
            onProfileError={profileError.open}
            addToCalendar={() => void addToCalendar(sessionEntry(appointment))}
            onReschedule={() => reschedule.open(appointment)}
          />
        </RecedingPage>
      ) : (
        <AppScreenContainer>
          <AppHeader hideBorder title={strings.appointmentDetails} />
          {news || isUntaken(appointment) ? (
            <ScrollView contentContainerStyle={[styles.offline, { paddingBottom: down.edge + sessionCard }]}>
              {/* Whom to call is known without a connection. */}
              {news ?? <HelpInstead />}
              <View style={styles.noInternet}>
                <NoInternet />
              </View>
            </ScrollView>
          ) : (
            <NoInternet />
          )}
        </AppScreenContainer>
      )}
      {/* They stay while the connection is away, with all that was chosen in them. */}
      <CalendarModal {...calendarModal} />
      <AppointmentDetailsVerifyId state={documents} animatedValue={documentsY} />
      <ConsultantCalendarModal state={reschedule} animatedValue={rescheduleY} />
      <ErrorWindow state={profileError} message={strings.errorWhenLoadingConsultant} />
      <ErrorWindow state={errorModal} />
    </>
  );
}

interface PageProps {
  appointment: CurrentAppointment;
  /** That the session doesn't take place. */
  news: ReactNode;
  profile: ReturnType<typeof useConsultantProfile>;
  documentsY: ReturnType<typeof useSharedValue<number>>;
  onOpenPrescription: (prescription: MedicinePrescription) => void;
  onProfileError: () => void;
  addToCalendar: () => void;
  onReschedule: () => void;
}

function Page({ appointment, news, profile, documentsY, ...actions }: PageProps) {
  const { ongoingCallHeaderHeight } = useCustomInsets();
  const ongoingAppointmentHeight = useOngoingAppointmentHeight();
  const translationY = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => translationY.set(contentOffset.y));
  const viewShotRef = useRef<View>(null);
  const isAhead = useIsAhead(sessionStart(appointment));
  return (
    // The bar of a call lies on the dark ground above the page.
    <VariantView variant="BlackBase" style={[styles.page, { paddingTop: ongoingCallHeaderHeight }]}>
      <AppStatusBar barStyle="light-content" />
      <AppointmentDetailsHeader
        appointment={appointment}
        translationY={translationY}
        viewShotRef={viewShotRef}
      />
      <View ref={viewShotRef} collapsable={false} style={styles.picture}>
        {/* What a pull beyond the top uncovers. */}
        <VariantView variant="BlueBase" style={styles.top} />
        <Animated.ScrollView
          onScroll={onScroll}
          scrollEventThrottle={16}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.contents}
        >
          <AppointmentDetailsImageContainer
            appointment={appointment}
            news={news}
            profile={profile}
            translationY={translationY}
            setShowErrorModal={actions.onProfileError}
          />
          <VariantView
            variant="WhiteBase"
            style={[styles.rest, { paddingBottom: down.far + ongoingAppointmentHeight }]}
          >
            <AppointmentDetailsInfo
              appointment={appointment}
              onOpenPrescription={actions.onOpenPrescription}
              translateYModal={documentsY}
            />
            <AppointmentDetailsAddToCalendar
              appointment={appointment}
              showAddToCalender={isAhead}
              addToCalendar={actions.addToCalendar}
              onReschedule={actions.onReschedule}
            />
          </VariantView>
        </Animated.ScrollView>
        {appointment.isInPersonSession ? null : <AppointmentDetailsFooter appointment={appointment} />}
      </View>
    </VariantView>
  );
}

interface AppointmentDetailsHeaderProps {
  appointment: CurrentAppointment;
  /** How far the page has been scrolled. */
  translationY: SharedValue<number>;
  /** What a shared picture shows. */
  viewShotRef: RefObject<View | null>;
}

/** While the page is scrolled, the number of the session takes the place of the title. */
function AppointmentDetailsHeader(props: AppointmentDetailsHeaderProps) {
  const { appointment, translationY, viewShotRef } = props;
  const { ongoingCallHeaderHeight, top } = useCustomInsets();
  const { white } = useColors();
  const isSharing = useRef(false);
  usePageTitle(strings.appointmentDetails);

  const title = useAnimatedStyle(() => {
    const points = [heightForReAnimated(100), heightForReAnimated(171)];
    return { opacity: interpolate(translationY.get(), points, [1, 0], Extrapolation.CLAMP) };
  });
  const number = useAnimatedStyle(() => {
    const way = heightForReAnimated(171);
    const offset = translationY.get();
    return {
      opacity: interpolate(offset, [heightForReAnimated(100), way], [0, 1], Extrapolation.CLAMP),
      transform: [{ translateY: interpolate(offset, [0, way], [way, 0], Extrapolation.CLAMP) }],
    };
  });

  const sharePicture = async () => {
    if (isSharing.current) return;
    isSharing.current = true;
    try {
      await share({ file: await pictureOfView(viewShotRef, 'halvio-session') });
    } catch {
      // The patient sees that nothing was shared, and can press again.
    }
    isSharing.current = false;
  };

  return (
    <Row
      variant="BlueBase"
      alignItems="center"
      justifyContent="space-between"
      style={[styles.header, { paddingTop: down.edge + (ongoingCallHeaderHeight ? 0 : top) }]}
    >
      <BackComponent colorFont={white} />
      <View style={styles.titles}>
        <AppText animated accessibilityRole="header" aria-level={1} {...centred} style={title as TextStyle}>
          {strings.appointmentDetails}
        </AppText>
        <AppText animated aria-hidden {...centred} style={[styles.number, number as TextStyle]}>
          {appointment.uniqueID}
        </AppText>
      </View>
      <AppPressableIcon
        icon={blackShareIcon}
        svgProps={{ stroke: white }}
        touchableProps={{ accessibilityLabel: strings.shareAppointment, hitSlop: 20 }}
        onPress={() => void sharePicture()}
      />
    </Row>
  );
}

const centred = {
  look: 'body',
  strong: true,
  variant: 'WhiteBase',
  textAlign: 'center',
  numberOfLines: 1,
} as const;

/** Leads to the chat of the session, once a consultant has it. */
function AppointmentDetailsFooter({ appointment }: { appointment: CurrentAppointment }) {
  const { bottom } = useCustomInsets();
  const hasConsultant = Boolean(appointment.consultant?._id);
  return (
    <VariantView
      variant="WhiteBase"
      borderVariant="Gray03"
      style={[styles.footer, { paddingBottom: down.edge + bottom }]}
    >
      <ActionButton
        enabled={hasConsultant}
        hideSvgIcon={false}
        svgIcon={hasConsultant ? chatNowIcon : chatSvg}
        btnText={strings.chatNow2}
        onPress={() => void openSessionChat(appointment)}
      />
    </VariantView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { paddingHorizontal: across.edge, paddingBottom: down.edge, zIndex: 1 },
  titles: { flex: 1, marginHorizontal: across.near },
  number: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  picture: { flex: 1, backgroundColor: 'white' },
  top: { position: 'absolute', top: 0, left: 0, right: 0, height: '50%' },
  contents: { flexGrow: 1 },
  offline: { padding: across.edge, gap: down.apart },
  noInternet: { minHeight: height(320) },
  rest: { flexGrow: 1, gap: down.apart },
  footer: { borderTopWidth: 1, paddingTop: down.near, paddingHorizontal: across.edge },
});
