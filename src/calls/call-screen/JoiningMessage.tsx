import { useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { SlideInUp, SlideOutUp } from 'react-native-reanimated';
import { callNotice, hideCallNotice } from '@/calls/session';
import { across, corner, lift } from '@/foundation/look';
import { height, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantRow } from '@/ui-kit/view/VariantRow';
import { joiningIcon } from './icons';

/** The banner over a call or meeting: who has come or gone, and what went wrong. */
export function JoiningMessage() {
  const { show, name, message, hideIcon, tryAgain } = useSyncExternalStore(callNotice.watch, callNotice.get);
  const { top } = useCustomInsets(true);
  return (
    <LiveView pointerEvents="box-none" aria-live="polite" style={[styles.place, { top: top + height(16) }]}>
      {show ? (
        <Animated.View entering={SlideInUp.duration(700)} exiting={SlideOutUp.duration(700)}>
          <VariantRow variant="WhiteBase" alignItems="center" style={styles.card}>
            {hideIcon ? null : <AppIcon icon={joiningIcon} />}
            <AppText look="text" numberOfLines={2} style={styles.text}>
              {name ? `${name} ` : ''}
              <AppText look="text" variant={name ? 'GrayBase' : 'BlackBase'}>
                {message}
              </AppText>
            </AppText>
            {tryAgain ? (
              <Touchable hitSlop={12} onPress={tryAgain}>
                <AppText look="note" strong variant="BlueBase">
                  {strings.tryAgain}
                </AppText>
              </Touchable>
            ) : (
              <AppPressableIcon type="close" onPress={hideCallNotice} />
            )}
          </VariantRow>
        </Animated.View>
      ) : null}
    </LiveView>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: across.edge, right: across.edge, zIndex: 10 },
  card: {
    minHeight: height(56),
    gap: across.close,
    paddingHorizontal: across.edge,
    borderRadius: corner.box,
    ...lift.menu,
  },
  text: { flex: 1 },
});
