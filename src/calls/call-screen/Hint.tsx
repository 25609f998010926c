import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { across, corner, down, lift } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantRow } from '@/ui-kit/view/VariantRow';

type Hint = { text: string; icon: string };

const SHOWN_FOR = 3000;

/** What the last button did. The newest hint stays its whole time. */
export function useHint() {
  const [hint, setHint] = useState<Hint>();
  useEffect(() => {
    if (!hint) return;
    const timer = setTimeout(() => setHint(undefined), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [hint]);
  return [hint, setHint] as const;
}

/** Stands over the row of buttons that it is drawn in. */
export function HintBubble({ hint }: { hint: Hint | undefined }) {
  return (
    <View pointerEvents="none" accessibilityLiveRegion="polite" style={styles.place}>
      {hint ? (
        <Animated.View entering={FadeIn.duration(100)} exiting={FadeOut.duration(100)}>
          <VariantRow variant="WhiteBase" alignItems="center" style={styles.bubble}>
            <AppIcon icon={hint.icon} size={14} />
            <AppText look="badge">{hint.text}</AppText>
          </VariantRow>
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: '100%',
    marginBottom: height(35),
    alignItems: 'center',
  },
  bubble: {
    gap: across.tight,
    paddingHorizontal: across.near,
    paddingVertical: down.tight,
    borderRadius: corner.round,
    ...lift.menu,
  },
});
