import { StyleSheet, View } from 'react-native';
import { corner } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { VariantView } from '@/ui-kit/view/VariantView';
import { micOffWhiteIcon } from '../icons';

interface AudioBadgeProps {
  isLive: boolean;
  size: 20 | 28;
}

/** Whether somebody's microphone is on. */
export function AudioBadge({ isLive, size }: AudioBadgeProps) {
  const side = width(size);
  return (
    <VariantView
      accessible
      accessibilityRole="image"
      accessibilityLabel={isLive ? strings.miceOnHint : strings.miceOffHint}
      variant="WhiteBase"
      style={[styles.ring, { width: side, height: side }]}
    >
      <VariantView variant={isLive ? 'BlueBase' : 'BlackBase'} style={styles.badge}>
        {isLive ? (
          [1, 2, 1].map((length, place) => (
            <VariantView
              key={place}
              variant="WhiteBase"
              style={[styles.bar, { height: length * width(size / 7) }]}
            />
          ))
        ) : (
          <AppIcon icon={micOffWhiteIcon} size={size === 28 ? 16 : 12} />
        )}
      </VariantView>
    </VariantView>
  );
}

/** On the lower edge of what it stands in. */
export function BadgeBelow({ isLive }: { isLive: boolean }) {
  return (
    <View style={styles.below}>
      <AudioBadge isLive={isLive} size={20} />
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { padding: 2, borderRadius: corner.round },
  badge: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 1.5,
    borderRadius: corner.round,
  },
  bar: { width: 2, borderRadius: 1 },
  below: { position: 'absolute', left: 0, right: 0, bottom: -width(10), alignItems: 'center' },
});
