import { StyleSheet, View } from 'react-native';
import Animated, { ZoomIn, ZoomOut } from 'react-native-reanimated';
import { useRtl } from '@/foundation/language';
import { across, corner } from '@/foundation/look';
import { height, isIpad, width } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { notificationsIcon } from '@/ui-kit/icons/rows';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

interface RowLeadProps {
  icon?: string;
  count?: number;
  isBell?: boolean;
}

/** The icon that a menu row begins with, and the count on it. */
export function RowLead({ icon, count = 0, isBell = false }: RowLeadProps) {
  const rtl = useRtl();
  const { redBackground } = useColors();
  const side = width(isIpad ? 21 : 23);
  return (
    <VariantView
      aria-hidden
      variant="greyBorder2"
      style={[
        styles.circle,
        rtl ? { marginLeft: across.near } : { marginRight: across.near },
        // A press on the bell is not meant for the row.
        { pointerEvents: isBell ? 'auto' : 'none' },
      ]}
    >
      {isBell ? (
        <View>
          <SvgMarkup xml={notificationsIcon} width={width(24)} height={width(24)} />
          <BellCount key={count} count={count} />
        </View>
      ) : (
        <>
          {icon ? <SvgMarkup xml={icon} width={side} height={side} /> : null}
          {count ? (
            <View
              style={[
                styles.badge,
                styles.plainBadge,
                rtl ? { right: 0 } : { left: 0 },
                { backgroundColor: redBackground },
              ]}
            >
              <AppText look="badge" variant="white" textAlign="center">
                {count}
              </AppText>
            </View>
          ) : null}
        </>
      )}
    </VariantView>
  );
}

/** Drawn anew for every count, so that each change is seen. */
function BellCount({ count }: { count: number }) {
  const { RedBase } = useColors();
  if (count <= 0) return null;
  return (
    <Animated.View
      entering={ZoomIn.springify()}
      exiting={ZoomOut}
      style={[styles.badge, styles.bellBadge, { backgroundColor: RedBase }]}
    >
      <AppText size={count > 99 ? 8 : 10} weight="500" variant="white" textAlign="center">
        {count > 99 ? '+99' : count}
      </AppText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: width(40),
    height: width(40),
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: {
    position: 'absolute',
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
  },
  plainBadge: { top: 0, minWidth: width(22), height: width(22) },
  bellBadge: { top: -height(6), right: 0, minWidth: width(16), height: width(16) },
});
