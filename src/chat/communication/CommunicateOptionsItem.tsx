import { StyleSheet, View } from 'react-native';
import {
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { across, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { type AppointmentConsultant } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { type SessionMethod } from '@/server/appointments';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { selectedChatSvg, selectedVideoSvg, selectedVoiceSvg } from '@/ui-kit/icons/contact';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedRow } from '@/ui-kit/view/AnimatedRow';
import { Touchable } from '@/ui-kit/view/Touchable';

interface CommunicateOptionsItemProps {
  item: CommunicationMethod;
  isActive: boolean;
  onSelectedIndex: () => void;
  /** Takes no touches meanwhile. */
  isLoading?: boolean;
  /** In the colours of the notice that leads to the choice. */
  warmStyle?: boolean;
}

const warm = { border: '#FFF4DE', fill: '#FFF4DE', width: 1 };
const cool = { border: '#9F92F9', fill: '#F1EFFF', width: 2 };

/** One way to hold a session, to choose among others. */
export function CommunicateOptionsItem(props: CommunicateOptionsItemProps) {
  const { item, isActive, onSelectedIndex, isLoading = false, warmStyle = false } = props;
  const chosen = warmStyle ? warm : cool;
  const selection = useDerivedValue(() => withTiming(isActive ? 1 : 0, { duration: 500 }));
  const look = useAnimatedStyle(() => {
    const at = selection.get();
    return {
      borderColor: interpolateColor(at, [0, 1], ['#E5E9F8', chosen.border]),
      backgroundColor: interpolateColor(at, [0, 1], ['#FFFFFF', chosen.fill]),
      borderWidth: interpolate(at, [0, 1], [1, chosen.width]),
    };
  }, [chosen]);
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isActive}
      aria-label={`${strings[item.title]}. ${strings[item.details]}`}
      disabled={isLoading}
      activeOpacity={0.7}
      onPress={onSelectedIndex}
    >
      <AnimatedRow style={[styles.row, look]}>
        <AppIcon icon={item.svgIcon} />
        <View style={styles.texts}>
          <AppText look="text" strong>
            {strings[item.title]}
          </AppText>
          <AppText look="note" variant="GrayBase">
            {strings[item.details]}
          </AppText>
        </View>
      </AnimatedRow>
    </Touchable>
  );
}

export type AcceptedMethodValue = SessionMethod;

/** A way to hold a session. `title` and `details` name its texts. */
type CommunicationMethod = {
  title: 'video' | 'voice' | 'ByChat';
  details: 'videoDetails' | 'voiceDetails' | 'ByChatDetails';
  svgIcon: string;
  value: AcceptedMethodValue;
};

const methods: CommunicationMethod[] = [
  { title: 'video', details: 'videoDetails', svgIcon: selectedVideoSvg, value: 'VIDEO' },
  { title: 'voice', details: 'voiceDetails', svgIcon: selectedVoiceSvg, value: 'AUDIO' },
  { title: 'ByChat', details: 'ByChatDetails', svgIcon: selectedChatSvg, value: 'CHAT' },
];

/** The ways that a consultant offers: all of them unless the record names some. */
export function methodsOf(consultant: AppointmentConsultant | null | undefined): CommunicationMethod[] {
  const accepted = consultant?.acceptedMethod ?? [];
  if (!accepted.length) return methods;
  return methods.filter(({ value }) => accepted.some(({ tag }) => tag === value));
}

const styles = StyleSheet.create({
  row: {
    minHeight: height(94),
    alignItems: 'center',
    borderRadius: 12,
    paddingHorizontal: across.edge,
    paddingVertical: down.near,
    gap: across.near,
  },
  texts: { flex: 1, gap: down.tight },
});
