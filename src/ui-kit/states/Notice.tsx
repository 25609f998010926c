import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { type ColorName } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { alert, blue, information, outline } from '@/ui-kit/icons/draw';
import { circledTick } from '@/ui-kit/icons/shapes';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

const orangeAlertIcon = outline(alert, { color: '#FF7F00' });

// Not the palette's orange and green, which can't be read on a light ground.
const kinds = {
  tells: {
    ground: 'Blue03',
    color: '#0A1326',
    icon: outline(information, { color: blue }),
  },
  warns: { ground: 'Orange02', color: '#9A5B00', icon: orangeAlertIcon },
  goodNews: {
    ground: 'Green02',
    color: '#0B6B3D',
    icon: outline(circledTick, { color: '#13C16D' }),
  },
} satisfies Record<string, { ground: ColorName; color: string; icon: string }>;

interface NoticeProps {
  kind: keyof typeof kinds;
  children: string;
  style?: StyleProp<ViewStyle>;
}

/** Something that the patient should know before they go on. */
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
