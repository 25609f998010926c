import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { type ColorName } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { blue, dot, outline, ring } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

const orangeAlertIcon = outline(`${ring}M12 7.25v5.5${dot(12, 16.25)}`, { color: '#FF7F00' });

// The palette's orange and green can't be read on a light ground.
const kinds = {
  tells: {
    ground: 'Blue03',
    color: '#0A1326',
    icon: outline(`${ring}M12 11.25v5.5${dot(12, 7.75)}`, { color: blue }),
  },
  warns: { ground: 'Orange02', color: '#9A5B00', icon: orangeAlertIcon },
  goodNews: {
    ground: 'Green02',
    color: '#0B6B3D',
    icon: outline(`${ring}M8 12.25l2.75 2.75 5.25-5.75`, { color: '#13C16D' }),
  },
} satisfies Record<string, { ground: ColorName; color: string; icon: string }>;

interface NoticeProps {
  kind: keyof typeof kinds;
  children: string;
  style?: StyleProp<ViewStyle>;
}

/** What the patient should know of the page before they go on. */
export function Notice({ kind, children, style }: NoticeProps) {
  const { ground, color, icon } = kinds[kind];
  return (
    <Row alignItems="center" variant={ground} style={[styles.notice, style]}>
      <AppIcon icon={icon} size={20} />
      <AppText look="note" style={[styles.text, { color }]}>
        {children}
      </AppText>
    </Row>
  );
}

const styles = StyleSheet.create({
  notice: {
    borderRadius: corner.box,
    paddingHorizontal: across.edge,
    paddingVertical: down.near,
    gap: across.close,
  },
  text: { flex: 1 },
});
