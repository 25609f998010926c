import { useRef, useState } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { useNoLoginUser } from '@/server/account';
import { setReminder } from '@/server/consultants/free-time-reminder';
import { useServerMutation } from '@/server/query';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { notifyIcon } from '@/ui-kit/icons/marks';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface NotifyMeProps {
  /** The consultant has no time for this patient, so there is something to be reminded of. */
  showNotify: boolean;
  /** What the server last said of the patient's reminder. */
  subscribed: boolean;
  consultantId: string;
  style?: StyleProp<ViewStyle>;
  /** The label's style. The bell has its colour. */
  contentStyle?: StyleProp<TextStyle>;
}

/** Asks to be told when a consultant has time again. Guests have no address for that. */
export function NotifyMe({ showNotify, ...chip }: NotifyMeProps) {
  const isGuest = useNoLoginUser();
  return showNotify && !isGuest ? <ReminderChip {...chip} /> : null;
}

function ReminderChip({ subscribed, consultantId, style, contentStyle }: Omit<NotifyMeProps, 'showNotify'>) {
  const colors = useColors();
  const [known, setKnown] = useState({ given: subscribed, isSet: subscribed });
  if (known.given !== subscribed) setKnown({ given: subscribed, isSet: subscribed });
  const { mutate, isLoading } = useServerMutation({
    mutationFn: setReminder,
    onSuccess: (isSet) => setKnown({ given: subscribed, isSet }),
  });

  // A second tap may come before the chip has been drawn as busy.
  const isAsking = useRef(false);
  const ask = () => {
    if (isAsking.current) return;
    isAsking.current = true;
    mutate(consultantId, { onSettled: () => (isAsking.current = false) });
  };

  const color = StyleSheet.flatten(contentStyle)?.color ?? colors.BlackBase;
  const label = known.isSet ? strings.willNotifyYou : strings.setReminder;
  return (
    <Touchable
      onPress={ask}
      disabled={known.isSet || isLoading}
      activeOpacity={0.7}
      hitSlop={hitSlop}
      aria-label={label}
      aria-busy={isLoading}
      style={[styles.chip, { backgroundColor: colors.Gray03 }, style]}
    >
      {isLoading ? (
        <AppSpinner size={24} color={String(color)} />
      ) : (
        <Row alignItems="center" style={styles.content}>
          <AppIcon icon={notifyIcon(String(color))} size={16} />
          <AppText look="tiny" strong style={[{ color }, styles.label, contentStyle]}>
            {label}
          </AppText>
        </Row>
      )}
    </Touchable>
  );
}

const hitSlop = { top: 6, bottom: 6 };

const styles = StyleSheet.create({
  chip: {
    height: width(32),
    minWidth: width(122),
    paddingHorizontal: width(12),
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
  },
  content: { gap: width(4) },
  label: { lineHeight: width(16) },
});
