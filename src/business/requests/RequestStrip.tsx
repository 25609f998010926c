import { StyleSheet } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface RequestStripProps {
  question: string;
  btnText: string;
  onPress: () => void;
}

/** Stands beside a list: a patient who doesn't find their company or organization there can ask for it. */
export function RequestStrip({ question, btnText, onPress }: RequestStripProps) {
  const { BlueBase, Gray02, Gray03 } = useColors();
  return (
    <Row alignItems="center" style={[styles.strip, { backgroundColor: Gray02, borderColor: Gray03 }]}>
      <AppText look="note" style={styles.question}>
        {question}
      </AppText>
      <Touchable
        activeOpacity={0.7}
        hitSlop={8}
        onPress={onPress}
        style={[styles.button, { backgroundColor: BlueBase }]}
      >
        <AppText look="note" strong variant="WhiteBase">
          {btnText}
        </AppText>
      </Touchable>
    </Row>
  );
}

const styles = StyleSheet.create({
  strip: {
    gap: across.near,
    paddingHorizontal: across.near,
    paddingVertical: down.close,
    borderWidth: 1,
    borderRadius: corner.box,
  },
  question: { flex: 1 },
  button: {
    minHeight: height(36),
    justifyContent: 'center',
    paddingHorizontal: across.near,
    borderRadius: corner.box,
  },
});
