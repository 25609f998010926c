import { StatusBar, StyleSheet } from 'react-native';
import { invertedHorizontalStyle } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { across } from '@/foundation/look';
import { height, useCustomInsets } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { useKeepAwake } from '@/platform/keep-awake';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { handset, outline } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

export const callIcon = outline(handset, { color: 'white', size: 20 });

interface OngoingBarProps {
  label: string;
  /** At the other end. */
  note?: string;
  onPress: () => void;
}

/** Leads back to what goes on while the patient is elsewhere. Screens leave room for it by `useCustomInsets`. */
export function OngoingBar({ label, note, onPress }: OngoingBarProps) {
  useKeepAwake();
  const { top } = useCustomInsets(true);
  const { GreenBase, greenBackground } = useColors();
  const rtl = useRtl();
  return (
    <Touchable
      onPress={onPress}
      activeOpacity={1}
      style={[styles.bar, { height: top + height(52), paddingTop: top, backgroundColor: GreenBase }]}
    >
      <StatusBar animated translucent barStyle="light-content" backgroundColor={greenBackground} />
      <Row alignItems="center" justifyContent="space-between" style={styles.row}>
        <Row alignItems="center" style={styles.label}>
          <AppIcon icon={callIcon} size={20} style={invertedHorizontalStyle(rtl)} />
          <AppText look="note" strong variant="WhiteBase">
            {label}
          </AppText>
        </Row>
        {note ? (
          <AppText look="note" strong variant="WhiteBase">
            {note}
          </AppText>
        ) : null}
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0 },
  row: { flex: 1, paddingHorizontal: across.edge },
  label: { gap: across.close },
});
