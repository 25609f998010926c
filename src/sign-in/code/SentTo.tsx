import { StyleSheet } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

/** Where the code went, and the way back when that is the wrong number. */
export function SentTo({ number, onPrev }: { number: string; onPrev: () => void }) {
  return (
    <Row style={styles.line}>
      <AppText size={15} variant="fontGrey" style={styles.text}>
        {strings.EnterCodeSentToNumber} {strings.yourNumber2}{' '}
        {/* The marks keep the plus sign before the number in Arabic. */}
        <AppText size={15} weight="500">{`\u2066+${number}\u2069`}</AppText>.
      </AppText>
      <Touchable activeOpacity={0.6} hitSlop={12} onPress={onPrev}>
        <AppText size={15} weight="500" variant="BlueBase" style={styles.text}>
          {strings.Edit}
        </AppText>
      </Touchable>
    </Row>
  );
}

const styles = StyleSheet.create({
  line: { flexWrap: 'wrap', columnGap: width(6), marginTop: height(24), marginBottom: height(8) },
  text: { lineHeight: height(24) },
});
