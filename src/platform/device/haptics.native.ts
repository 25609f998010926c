import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';
import { Vibration } from 'react-native';

/** One soft tap, or a short vibration where the device has no haptic engine. */
export function softTap() {
  impactAsync(ImpactFeedbackStyle.Soft).catch(() => Vibration.vibrate(20));
}
