import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline } from '@/ui-kit/icons/draw';
import { crown } from '@/ui-kit/icons/shapes';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { getSessionsLabel } from './sessions-label';

interface HalvioPlusSubscriptionModalProps {
  state: SheetState;
  /** The member's discount in percent. */
  discountAmount: number;
  /** What is bought is one of the free sessions. */
  isFreeHalvioPlusSession?: boolean;
  /** Free sessions of the membership, and those of them that were used. */
  halvioPlusTotalSessions?: number;
  halvioPlusUsedSessions?: number;
}

const whiteCrown = outline(crown, { color: '#FFFFFF' });

/** Tells a member what the membership gives on what they are about to buy. */
export function HalvioPlusSubscriptionModal({ state, ...usage }: HalvioPlusSubscriptionModalProps) {
  return (
    <Sheet
      state={state}
      title={strings.halvioPlus}
      action={<ActionButton btnText={strings.ok} onPress={state.onClose} />}
    >
      <View style={styles.body}>
        <LinearGradient
          colors={['#2970FF', '#0C51DA']}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={styles.disc}
        >
          <AppIcon icon={whiteCrown} size={40} />
        </LinearGradient>
        <AppText look="text" textAlign="center">
          {messageOf(usage)}
        </AppText>
      </View>
    </Sheet>
  );
}

function messageOf(usage: Omit<HalvioPlusSubscriptionModalProps, 'state'>) {
  const { discountAmount, isFreeHalvioPlusSession } = usage;
  const { halvioPlusTotalSessions: total = 0, halvioPlusUsedSessions: used = 0 } = usage;
  if (!isFreeHalvioPlusSession) {
    return strings.formatString(strings.halvioPlusDiscountMessage, { number: discountAmount });
  }
  return strings.formatString(strings.halvioPlusFreeSessionsMessage, {
    sessionsCount: total,
    // The Arabic sentence names those that are left, in words, and the English one those that were used.
    usedSessionsCount: strings.getLanguage() === 'ar' ? getSessionsLabel(total - used) : used,
  });
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: down.apart },
  disc: {
    width: width(80),
    height: width(80),
    borderRadius: width(40),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
