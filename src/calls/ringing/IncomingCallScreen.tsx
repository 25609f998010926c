import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View, ScrollView } from 'react-native';
import Animated, {
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, corner, down } from '@/foundation/look';
import { useCustomInsets, height, width } from '@/foundation/sizing';
import { type CallAppointment } from '@/foundation/store/appointment-types';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { useLiveWindow } from '@/platform/window';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { CustomerServiceSvg } from '@/ui-kit/icons/contact';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { PermissionModal } from '@/ui-kit/sheets/PermissionModal';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { useCallAppointment } from '../held-call/use-call-appointment';
import { hangUpIcon } from '../icons';
import { answerIcon } from './icons';
import { useRingingCall } from './use-ringing-call';

/** Rings while the app is open. */
export default function IncomingCallScreen() {
  const { showPermissionModal, setShowPermissionModal, permissionType, ...call } = useRingingCall();
  const { top, bottom } = useCustomInsets(true);
  return (
    <VariantView variant="white" style={styles.screen} {...hiddenFromRecordings}>
      <AppStatusBar barStyle="dark-content" />
      <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
        <IncomingCallComponent {...call} />
      </View>
      <PermissionModal show={showPermissionModal} setShow={setShowPermissionModal} type={permissionType} />
    </VariantView>
  );
}

interface IncomingCallProps {
  callType: string | undefined;
  isFromAdmin: boolean;
  answer: () => Promise<void>;
  decline: () => void;
}

/** Who is calling, about which session, and two buttons. */
function IncomingCallComponent({ callType, isFromAdmin, answer, decline }: IncomingCallProps) {
  const appointment = useCallAppointment();
  const window = useLiveWindow();
  // On a phone that lies flat the buttons stand beside the caller: below, they would be off the screen.
  const isFlat = window.width > window.height;
  const share = (part: number) => part * Math.min(window.width, window.height);
  const picture = Math.min(width(250), share(0.3));
  const button = Math.min(width(100), share(0.2));
  const round = { width: picture, height: picture, borderRadius: corner.round };
  const fromConsultant = callType === 'audio' ? strings.incomingAudioCall : strings.incomingVideoCall;
  return (
    <View style={[styles.whole, isFlat && styles.flat]}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.room}
        contentContainerStyle={styles.caller}
      >
        <SessionRing side={picture} duration={appointment?.duration}>
          {isFromAdmin ? (
            <VariantView variant="Blue03" style={[round, styles.centred]}>
              <AppIcon icon={CustomerServiceSvg} size={48} variant="BlueBase" variantType="stroke" />
            </VariantView>
          ) : (
            <ImageWithBlurhash
              imageUri={appointment?.consultantImage ?? undefined}
              blurhash={appointment?.consultantImageHash}
              resizeMode="cover"
              imageStyle={round}
            />
          )}
        </SessionRing>
        <LiveView role="alert" style={styles.texts}>
          {appointment?.consultantName ? (
            <AppText look="headline" textAlign="center" numberOfLines={2}>
              {appointment.consultantName}
            </AppText>
          ) : null}
          <AppText look="note" variant="GrayBase" textAlign="center">
            {isFromAdmin ? `${strings.audioCallFrom}${strings.customerService}` : fromConsultant}
          </AppText>
        </LiveView>
        {appointment?.uniqueID ? <Session {...appointment} /> : null}
      </ScrollView>
      <View style={[styles.buttons, { gap: share(0.2) }]}>
        <Choice
          side={button}
          color="#fe453a"
          icon={hangUpIcon}
          label={strings.declineCall}
          onPress={decline}
        />
        <Choice
          side={button}
          color="#2fc453"
          icon={answerIcon}
          label={strings.answerCall}
          onPress={() => void answer()}
        />
      </View>
    </View>
  );
}

function Session({ categoryLabel, uniqueID, isVelmorAppointment, durationLabel }: CallAppointment) {
  return (
    <VariantView borderVariant="lightGreyBorder" style={styles.session}>
      <View style={styles.part}>
        {categoryLabel ? (
          <AppText look="text" strong textAlign="center">
            {categoryLabel}
          </AppText>
        ) : null}
        <AppText look="note" variant="BlueBase" textAlign="center">
          {uniqueID}
        </AppText>
      </View>
      {isVelmorAppointment ? null : (
        <VariantView borderVariant="lightGreyBorder" style={[styles.part, styles.below]}>
          <AppText look="note" variant="GrayBase" textAlign="center">
            {strings.appointmentDuration2}
          </AppText>
          <AppText look="note" strong textAlign="center">
            {durationLabel}
          </AppText>
        </VariantView>
      )}
    </VariantView>
  );
}

interface ChoiceProps {
  side: number;
  color: string;
  icon: string;
  label: string;
  onPress: () => void;
}

const Choice = ({ side, color, icon, label, onPress }: ChoiceProps) => (
  <Touchable
    accessibilityLabel={label}
    activeOpacity={0.75}
    onPress={onPress}
    style={[
      styles.centred,
      { width: side, height: side, borderRadius: corner.round, backgroundColor: color },
    ]}
  >
    <AppIcon icon={icon} size={40} />
  </Touchable>
);

const Arc = Animated.createAnimatedComponent(Circle);

const DOT = width(8);
const FILLS_AFTER = 1000;
const FILLS_IN = 1000;

interface SessionRingProps {
  /** The width of the picture inside. */
  side: number;
  /** Minutes. */
  duration?: number;
  children: ReactNode;
}

/** A ring around a picture, filled as far as the session fills an hour. */
function SessionRing({ side, duration = 0, children }: SessionRingProps) {
  const colors = useColors();
  const whole = side + width(30);
  const radius = (whole - DOT) / 2;
  const length = 2 * Math.PI * radius;
  const share = useSharedValue(0);
  useEffect(() => {
    share.set(withDelay(FILLS_AFTER, withTiming(Math.min(1, duration / 60), { duration: FILLS_IN })));
  }, [duration, share]);

  const arc = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - share.get()) }));
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${share.get() * 360}deg` }] }));
  const ring = { cx: whole / 2, cy: whole / 2, r: radius, fill: 'none', strokeWidth: 1 };
  return (
    <View style={[styles.ring, { width: whole, height: whole }]}>
      <Svg width={whole} height={whole} style={[StyleSheet.absoluteFill, styles.fromTop]}>
        <Circle {...ring} stroke={colors.lightGreyBorder} />
        <Arc
          {...ring}
          stroke={colors.darkBackgroundColor}
          strokeDasharray={`${length} ${length}`}
          animatedProps={arc}
        />
      </Svg>
      {children}
      <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, turned]}>
        <View style={[styles.dot, { backgroundColor: colors.BlueBase }]} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  whole: { flex: 1, alignItems: 'center', gap: across.apart, padding: across.edge },
  flat: { flexDirection: 'row' },
  room: { flex: 1, alignSelf: 'stretch' },
  caller: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: down.apart },
  texts: { gap: down.tight },
  centred: { alignItems: 'center', justifyContent: 'center' },
  session: { width: width(255), borderWidth: 1, borderRadius: corner.box },
  part: { gap: down.tight, padding: height(12) },
  below: { borderTopWidth: 1 },
  buttons: { flexDirection: 'row', paddingVertical: down.apart },
  ring: { alignItems: 'center', justifyContent: 'center' },
  fromTop: { transform: [{ rotate: '-90deg' }] },
  dot: { width: DOT, height: DOT, borderRadius: corner.round, alignSelf: 'center' },
});
