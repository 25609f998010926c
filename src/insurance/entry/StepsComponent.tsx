import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type InsuranceEligibilityRecord, type InsurancePolicyRecord } from '@/server/insurance';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { appointmentIcon, documentIcon, insuranceIcon, userIcon, whiteCheckIcon } from '../icons';

interface StepsComponentProps {
  /** Called by the button of any step. */
  onStartPress: () => void;
  isVerified: boolean;
  insuranceData: readonly InsurancePolicyRecord[];
  eligibilityData: InsuranceEligibilityRecord | undefined;
}

/** The four steps to a session with insurance, and which of them are done. */
export function StepsComponent(props: StepsComponentProps) {
  const { onStartPress, isVerified, insuranceData, eligibilityData } = props;
  const isCovered = Boolean(eligibilityData);
  const steps = [
    {
      icon: userIcon,
      title: strings.personalVerification,
      subtitle: strings.personalVerificationSubtitle,
      button: strings.verifyNow,
      isDone: isVerified,
    },
    {
      icon: insuranceIcon,
      title: strings.insuranceVerification,
      subtitle: strings.insuranceVerificationSubtitle,
      button: strings.linkNow,
      isDone: insuranceData.length > 0,
    },
    {
      icon: documentIcon,
      title: strings.supportedHalvio,
      subtitle: strings.insuranceSupportHalvioServices,
      button: strings.verifyNow,
      isDone: isCovered,
    },
    {
      icon: appointmentIcon,
      title: strings.BookSession,
      subtitle: strings.BookSessionWithInsurance,
      button: strings.BookNow,
      isDone: isCovered,
    },
  ];
  return (
    <View role="list">
      {steps.map((step, at) => {
        const isFirst = at === 0;
        const isLast = at === steps.length - 1;
        // The last one is what remains to be done once all else is.
        const isOpen = isLast ? step.isDone : !step.isDone && (isFirst || steps[at - 1]!.isDone);
        return (
          <StepRow key={step.title} {...step} isLast={isLast} onPress={isOpen ? onStartPress : undefined} />
        );
      })}
    </View>
  );
}

interface StepRowProps {
  icon: string;
  title: string;
  subtitle: string;
  button: string;
  isDone: boolean;
  isLast: boolean;
  onPress?: () => void;
}

function StepRow({ icon, title, subtitle, button, isDone, isLast, onPress }: StepRowProps) {
  const rtl = useRtl();
  const ground = isDone ? 'GreenBase' : 'Gray03';
  return (
    <View role="listitem">
      {isLast ? null : (
        <VariantView variant={ground} style={[styles.line, rtl ? { right: LINE } : { left: LINE }]} />
      )}
      <Row alignItems="center" style={styles.step}>
        <VariantView variant={ground} style={styles.mark}>
          {isDone ? <AppIcon icon={whiteCheckIcon} size={8} /> : null}
        </VariantView>
        <VariantView variant={ground} style={styles.circle}>
          <AppIcon icon={icon} variant={isDone ? 'WhiteBase' : 'BlackBase'} variantType="stroke" />
        </VariantView>
        <View
          accessible
          aria-label={[title, subtitle, isDone && !isLast && strings.stepDone].filter(Boolean).join('. ')}
          style={styles.texts}
        >
          <AppText look="text" strong>
            {title}
          </AppText>
          <AppText look="tiny" variant="Black02">
            {subtitle}
          </AppText>
        </View>
        {onPress ? (
          <ActionButton
            btnText={button}
            subject={title}
            onPress={onPress}
            btnStyle={styles.button}
            textBtnStyle={styles.label}
          />
        ) : null}
      </Row>
    </View>
  );
}

const MARK = width(12);
const CIRCLE = width(46);
const THICK = 1.5;
const LINE = (MARK - THICK) / 2;

const styles = StyleSheet.create({
  step: { gap: across.near, minHeight: CIRCLE, marginBottom: down.apart },
  // From the middle of this mark to that of the next one.
  line: { position: 'absolute', top: CIRCLE / 2, bottom: -CIRCLE / 2, width: THICK },
  mark: {
    width: MARK,
    height: MARK,
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, gap: down.tight },
  button: { height: height(36), paddingHorizontal: across.near, borderRadius: corner.field },
  label: { fontSize: 14 },
});
