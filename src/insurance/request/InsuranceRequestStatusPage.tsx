import { useRoute } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { insuranceEvents } from '@/foundation/analytics/events/insurance';
import { useAppActive } from '@/foundation/app-active';
import { useTimer } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useRootNavigation, useRouteParams, useWhenInFront } from '@/foundation/navigation/hooks';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { phoneWidth } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { formatDate, momentOf, sessionLength } from '@/foundation/text';
import { FadeIn } from '@/platform/motion';
import { hideSplash } from '@/platform/splash';
import { isJustRead } from '@/server/appointments';
import { Amount } from '@/shared/price/Amount';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { stopAwaiting } from '@/shared/sessions/awaited';
import { HelpInstead } from '@/shared/sessions/CalledOff';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { PageHeading } from '@/ui-kit/screen/PageHeading';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { readAsOne } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import {
  insuranceAcceptedIcon,
  requestAppointmentIcon,
  requestInsuranceRequestIcon,
  requestUploadRequestIcon,
} from './icons';
import { InsuranceRequestStatusView } from './InsuranceRequestStatusView';
import { learnAnswer, lookForAnswer, useNewAnswer } from './insurer-answers';
import { InsuranceRequestStatus, statusOf } from './request-status';

const { INSURANCE_PENDING, INSURANCE_REQUEST, INSURANCE_REJECTED, INSURANCE_ACCEPTED } =
  InsuranceRequestStatus;

/** Milliseconds in which the patient sees how things stand before the insurer's reason covers it. */
const BEFORE_REASON = 2000;
const FADE = 700;

/** Whether the insurer has approved a session, and what the patient can do about it. */
export default function InsuranceRequestStatusPage() {
  // Another session's push changes only the parameters of a screen that is open already.
  const { appointmentId } = useRouteParams<'insuranceRequestStatus'>();
  return <InsuranceRequestStatusHOC key={appointmentId} />;
}

function InsuranceRequestStatusHOC() {
  const params = useRouteParams<'insuranceRequestStatus'>();
  const { appointmentId = '', cost } = params;
  const navigation = useRootNavigation();
  const sessionCard = useOngoingAppointmentHeight();
  const answer = useNewAnswer(appointmentId, useRoute().params) ?? params;
  const isActive = useAppActive();
  // Also when it opens: the list that leads here may be older than the request.
  useWhenInFront(() => {
    if (isActive && appointmentId && !isJustRead(appointmentId)) void lookForAnswer(appointmentId);
  }, [isActive]);
  const status = statusOf(answer);
  // The home would tell it once more, as news.
  useWhenInFront(() => {
    if (isActive && status === INSURANCE_REJECTED) stopAwaiting(appointmentId);
  }, [isActive, status]);
  const reason = answer.insurancePreAuthRequestRejectionReason || undefined;
  const problem = useSheet<string>();
  // A tapped push can open the app here.
  useEffect(() => void hideSplash(), []);
  useEffect(() => {
    if (cost !== undefined) report(insuranceEvents.paid);
  }, [cost]);
  const told = useRef<string>(undefined);
  const telling = useTimer();
  // A patient who has gone on by then reads it on the way back, and not over another screen.
  useWhenInFront(() => {
    if (!reason || reason === told.current) return undefined;
    telling.start(() => {
      told.current = reason;
      problem.open(reason);
    }, BEFORE_REASON);
    return telling.stop;
  }, [reason]);

  const onSendData = () => {
    if (status === INSURANCE_PENDING) {
      navigate('ChiefComplain', {
        appointmentId,
        isJustPaid: cost !== undefined,
        onSuccessCallBack: (latest) => learnAnswer(appointmentId, latest),
      });
    } else navigation.popTo('home-bottom-tabs', { screen: TabsLabel.APPOINTMENTS });
  };

  return (
    <AppScreenContainer>
      <AppHeader hideBorder />
      <PageHeading>{strings.insuranceApproval}</PageHeading>
      <ScrollView contentContainerStyle={[styles.contents, { paddingBottom: down.edge + sessionCard }]}>
        <InsuranceAppointmentInfo status={status} />
        <InsuranceRequestStatusView status={status} onSendData={onSendData} />
        {status === INSURANCE_REJECTED ? <HelpInstead /> : null}
      </ScrollView>
      <FadeIn key={status} duration={FADE} style={styles.foot}>
        {status === INSURANCE_REJECTED ? (
          <ActionButton
            kind="secondary"
            btnText={strings.communicateCustomerServiceTitle}
            onPress={() => navigate('HelpCenter', { appointmentId })}
          />
        ) : (
          <ActionButton
            btnText={status === INSURANCE_PENDING ? strings.uploadApproval : strings.myAppointmets}
            onPress={onSendData}
          />
        )}
      </FadeIn>
      <ErrorWindow state={problem} />
    </AppScreenContainer>
  );
}

/** In large letters: where the request stands. Below it the session that it is about. */
function InsuranceAppointmentInfo({ status }: { status: InsuranceRequestStatus }) {
  const { cost, duration, date } = useRouteParams<'insuranceRequestStatus'>();
  const { icon, size = 40, title, description } = wordsOf(status);
  const start = momentOf(date);
  return (
    <>
      <FadeIn key={status} duration={FADE} style={styles.status}>
        <AppIcon
          icon={icon}
          size={size}
          {...(size === 40 && { variant: 'BlackBase', variantType: 'stroke' })}
        />
        <AppText role="status" look="subject" textAlign="center">
          {title}
        </AppText>
        {description ? (
          <AppText look="text" variant="Black02" textAlign="center">
            {description}
          </AppText>
        ) : null}
        {status === INSURANCE_REJECTED ? (
          <AppText look="text" variant="Black02" textAlign="center">
            {strings.shareAfterRefusal}
          </AppText>
        ) : null}
        {status === INSURANCE_PENDING && typeof cost === 'number' ? (
          <Row {...readAsOne} alignItems="center" style={styles.share}>
            <AppText look="text" variant="Black02">
              {strings.insuranceSharePaid}
            </AppText>
            <Amount look="text" variant="Black02">
              {cost}
            </Amount>
          </Row>
        ) : null}
      </FadeIn>
      <View style={styles.details}>
        <AppText accessibilityRole="header" look="body" strong>
          {strings.appointmentDetails}
        </AppText>
        <Detail label={strings.theSessions2}>1</Detail>
        {duration ? (
          <Detail label={strings.appointmentDuration2}>
            {duration === 60 ? strings.oneHour : sessionLength(duration)}
          </Detail>
        ) : null}
        {start === undefined ? null : (
          <Detail label={strings.time}>{formatDate(start, 'hh:mm A • DD MMM YYYY')}</Detail>
        )}
      </View>
    </>
  );
}

type Words = { icon: string; size?: number; title: string; description?: string };

const wordsOf = (status: InsuranceRequestStatus): Words =>
  ({
    [INSURANCE_PENDING]: {
      icon: requestAppointmentIcon,
      title: strings.insuranceAppointmentRequestSuccessInfo,
    },
    [INSURANCE_REQUEST]: {
      icon: requestUploadRequestIcon,
      title: strings.insuranceApprovalUploadSuccess,
      description: strings.insuranceApprovalWaitingApprovalInfo,
    },
    [INSURANCE_ACCEPTED]: {
      icon: insuranceAcceptedIcon,
      size: 94,
      title: strings.insuranceApprovalAcceptedInfo,
      description: strings.insuranceApprovalAcceptedInfoDescription,
    },
    [INSURANCE_REJECTED]: {
      icon: requestInsuranceRequestIcon,
      title: strings.insuranceApprovalRejectedInfo,
      description: strings.insuranceApprovalRejectedInfoDescription,
    },
  })[status];

const Detail = ({ label, children }: { label: string; children: ReactNode }) => (
  <Row {...hiddenFromRecordings} justifyContent="space-between" style={styles.detail}>
    <AppText look="text" variant="Black02">
      {label}
    </AppText>
    <AppText look="text" strong style={styles.value}>
      {children}
    </AppText>
  </Row>
);

const styles = StyleSheet.create({
  contents: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge, gap: down.far },
  status: { alignItems: 'center', gap: down.close, paddingHorizontal: across.edge },
  share: { gap: across.tight },
  details: { gap: down.near },
  detail: { gap: across.edge },
  value: { flexShrink: 1 },
  foot: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
});
