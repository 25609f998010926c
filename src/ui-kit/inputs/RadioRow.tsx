import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, down, tall } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { type ColorName, useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedColorView } from '@/ui-kit/view/AnimatedColorView';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface RadioMarkProps {
  isChosen: boolean;
  /** The diameter in design points. */
  size?: number;
  /** The colour of the chosen mark. */
  variant?: ColorName;
}

/** The round mark of one of several choices. */
export function RadioMark({ isChosen, size = 24, variant = 'BlueBase' }: RadioMarkProps) {
  const colors = useColors();
  const ring = Math.round(width(size));
  const dot = Math.round(width(size * 0.57));
  return (
    <View
      style={[
        styles.ring,
        { width: ring, height: ring, borderWidth: Math.round(size / 10) },
        { borderColor: colors[isChosen ? variant : 'GrayBase'] },
      ]}
    >
      <AnimatedColorView
        state={isChosen}
        colorRange={[colors.WhiteBase, colors[variant]]}
        style={{ width: dot, height: dot, borderRadius: dot / 2 }}
      />
    </View>
  );
}

interface RadioRowProps extends RadioMarkProps {
  label: string;
  /** Stands under the label. */
  explanation?: string;
  /** Stands before the label. */
  icon?: ReactNode;
  onPress: () => void;
  /** The mark stands before the label. */
  marksFirst?: boolean;
  /** For sheets whose contents drag them. */
  gestureHandler?: boolean;
}

/** One of several choices. The host puts them all into a view with the role `radiogroup` and a name. */
export function RadioRow(props: RadioRowProps) {
  const { label, explanation, icon, onPress, marksFirst = false, gestureHandler, ...mark } = props;
  return (
    <Touchable
      gestureHandler={gestureHandler}
      accessibilityRole="radio"
      aria-checked={mark.isChosen}
      aria-label={label}
      accessibilityHint={explanation}
      activeOpacity={0.7}
      onPress={onPress}
      style={styles.target}
    >
      <Row alignItems="center" style={styles.row}>
        {marksFirst ? <RadioMark {...mark} /> : null}
        {icon}
        <View style={styles.texts}>
          <AppText look="body">{label}</AppText>
          {explanation ? (
            <AppText look="text" variant="Black02">
              {explanation}
            </AppText>
          ) : null}
        </View>
        {marksFirst ? null : <RadioMark {...mark} />}
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  target: { borderRadius: corner.box },
  row: { minHeight: tall.row, gap: across.edge, paddingVertical: down.close },
  texts: { flex: 1, gap: down.tight },
  ring: { borderRadius: corner.round, alignItems: 'center', justifyContent: 'center' },
});
