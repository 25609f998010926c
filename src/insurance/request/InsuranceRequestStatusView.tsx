import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { useReplaceThis } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ColorName, useColors } from '@/foundation/theme';
import { FadeIn } from '@/platform/motion';
import { useInsuranceList } from '@/server/insurance';
import { useIsAdult } from '@/shared/own-identity';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { whiteCheckIcon } from '../icons';
import {
  requestAppointmentIcon,
  requestInfoIcon,
  requestInsuranceRequestIcon,
  requestUploadRequestIcon,
} from './icons';
import { InsuranceRequestStatus } from './request-status';
import { type Step, useStatusAnimation } from './use-status-animation';

const { INSURANCE_PENDING, INSURANCE_REQUEST, INSURANCE_REJECTED, INSURANCE_ACCEPTED } =
  InsuranceRequestStatus;

interface StatusProps {
  status: InsuranceRequestStatus;
  /** Opens what the insurer asks. */
  onSendData: () => void;
}

/** The way to an approved session: the booking, the request and the insurer's answer. */
export const InsuranceRequestStatusView = ({ status, onSendData }: StatusProps) => (
  <View role="list">
    <InsuranceRequestStatusCard
      step={1}
      status={status}
      title={strings.insuranceAppointmentRequest}
      description={strings.insuranceAppointmentRequestSuccess}
    />
    <InsuranceRequestStatusCard
      step={2}
      status={status}
      title={strings.insuranceUploadApprovalRequest}
      description={
        status === INSURANCE_REQUEST
          ? strings.insuranceApprovalDataSent
          : strings.insuranceUploadApprovalRequestDescription
      }
    >
      {status === INSURANCE_PENDING ? <SmallButton label={strings.completeNow} onPress={onSendData} /> : null}
    </InsuranceRequestStatusCard>
    <InsuranceRequestStatusCard
      step={3}
      status={status}
      title={strings.insuranceApproval}
      description={answerText(status)}
    >
      {status === INSURANCE_REQUEST ? <Waiting /> : null}
      {status === INSURANCE_REJECTED ? <BookAnother /> : null}
    </InsuranceRequestStatusCard>
  </View>
);

const answerText = (status: InsuranceRequestStatus) =>
  ({
    [INSURANCE_PENDING]: strings.insuranceApprovalDescription,
    [INSURANCE_REQUEST]: strings.insuranceApprovalWaitingApprovalDescription,
    [INSURANCE_REJECTED]: strings.insuranceApprovalRejected,
    [INSURANCE_ACCEPTED]: strings.insuranceApprovalAccepted,
  })[status];

const icons = { 1: requestAppointmentIcon, 2: requestUploadRequestIcon, 3: requestInsuranceRequestIcon };

function inkOf(step: Step, status: InsuranceRequestStatus): ColorName {
  if (step === 1) return 'WhiteBase';
  if (status === INSURANCE_PENDING) return 'GrayBase';
  if (step === 2 || status === INSURANCE_ACCEPTED) return 'WhiteBase';
  return status === INSURANCE_REJECTED ? 'RedBase' : 'BlueBase';
}

interface InsuranceRequestStatusCardProps {
  step: Step;
  status: InsuranceRequestStatus;
  title: string;
  description: string;
  /** What the patient can do here. */
  children?: React.ReactNode;
}

function InsuranceRequestStatusCard(props: InsuranceRequestStatusCardProps) {
  const { step, status, title, description, children } = props;
  const rtl = useRtl();
  const motion = useStatusAnimation(status, step);
  return (
    <View role="listitem">
      {step === 3 ? null : (
        <View style={[styles.line, rtl ? { right: LINE } : { left: LINE }]}>
          <AnimatedLine step={step} status={status} motion={motion} />
        </View>
      )}
      <Row style={styles.row}>
        <Animated.View style={[styles.check, motion.IconBackgroundStyle]}>
          <Animated.View style={motion.IconOpacityStyle}>
            <AppIcon icon={whiteCheckIcon} size={14} />
          </Animated.View>
        </Animated.View>
        <Animated.View style={[styles.circle, motion.IconRequestsBackgroundStyle]}>
          <FadeIn key={status} duration={700}>
            <AppIcon icon={icons[step]} variant={inkOf(step, status)} variantType="stroke" />
          </FadeIn>
        </Animated.View>
        <FadeIn key={status} duration={700} style={styles.texts}>
          <AppText look="text" strong>
            {title}
          </AppText>
          <AppText look="tiny" variant="Black02">
            {description}
          </AppText>
        </FadeIn>
        {children}
      </Row>
    </View>
  );
}

interface AnimatedLineProps {
  step: 1 | 2;
  status: InsuranceRequestStatus;
  motion: ReturnType<typeof useStatusAnimation>;
}

/** Joins a step to the next one, and fills with green from above. */
function AnimatedLine({ step, status, motion }: AnimatedLineProps) {
  const { GreenBase, Gray02 } = useColors();
  const tint = { [INSURANCE_REQUEST]: '#0000FF', [INSURANCE_REJECTED]: '#FF0000' } as Record<string, string>;
  return (
    <View style={[styles.bar, { backgroundColor: Gray02 }]}>
      <Animated.View style={[styles.part, { backgroundColor: GreenBase }, motion.fullStyle]} />
      <Animated.View style={[styles.part, motion.fadingStyle]}>
        <LinearGradient colors={[GreenBase, Gray02]} style={styles.whole} />
      </Animated.View>
      {step === 2 ? (
        <Animated.View style={[styles.whole, motion.tintStyle]}>
          <LinearGradient
            colors={[GreenBase, GreenBase, tint[status] ?? Gray02, '#FFFFFF']}
            locations={[0, 0.3, 0.6, 1]}
            style={styles.whole}
          />
        </Animated.View>
      ) : null}
    </View>
  );
}

const SmallButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <FadeIn duration={700} style={styles.end}>
    <ActionButton btnText={label} onPress={onPress} btnStyle={styles.button} textBtnStyle={styles.label} />
  </FadeIn>
);

const Waiting = () => (
  <FadeIn duration={700} style={styles.end}>
    <Row alignItems="center" variant="Blue03" style={styles.badge}>
      <AppIcon icon={requestInfoIcon} size={16} />
      <AppText look="badge" variant="BlueBase">
        {strings.waitingApproval}
      </AppText>
    </Row>
  </FadeIn>
);

/** After a refusal another specialist may fit the policy, as long as there is one. */
function BookAnother() {
  const [policy] = useInsuranceList().data ?? [];
  const adult = useIsAdult();
  const replaceThis = useReplaceThis();
  if (!policy?._id || adult === undefined) return null;
  const insuranceData = { coversInsurance: 'true', cchi: policy._id, adult };
  return (
    <SmallButton
      label={strings.BookNewAppointment}
      onPress={() => replaceThis('new-consultants-screen', { insuranceData })}
    />
  );
}

const CHECK = width(22);
const CIRCLE = width(46);
const THICK = 3;
const LINE = (CHECK - THICK) / 2;

const styles = StyleSheet.create({
  row: { minHeight: CIRCLE + down.apart, paddingBottom: down.apart, alignItems: 'flex-start' },
  line: { position: 'absolute', top: CIRCLE / 2, bottom: -CIRCLE / 2, width: THICK },
  bar: { flex: 1, borderRadius: THICK / 2, overflow: 'hidden' },
  part: { position: 'absolute', left: 0, right: 0, top: 0 },
  whole: { position: 'absolute', inset: 0 },
  check: {
    width: CHECK,
    height: CHECK,
    marginTop: (CIRCLE - CHECK) / 2,
    borderRadius: CHECK / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    marginHorizontal: width(10),
    borderRadius: CIRCLE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, gap: down.tight, minHeight: CIRCLE, justifyContent: 'center' },
  end: { minHeight: CIRCLE, justifyContent: 'center', marginHorizontal: width(10) },
  button: { height: height(36), paddingHorizontal: across.near, borderRadius: corner.field },
  label: { fontSize: 13 },
  badge: {
    gap: across.tight,
    paddingHorizontal: across.close,
    paddingVertical: down.tight,
    borderRadius: corner.round,
  },
});
