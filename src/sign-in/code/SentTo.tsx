import { StyleSheet } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

/** Where the code went, and the way back when that is the wrong number. */
export function SentTo({ number, onPrev }: { number: string; onPrev: () => void }) {
  const rtl = useRtl();
  return (
    <Row style={styles.line}>
      <AppText look="text" variant="fontGrey" style={styles.text}>
        {strings.EnterCodeSentToNumber} {strings.yourNumber2}
      </AppText>
      {/* A line that is too long breaks before the number, which stays beside its link. */}
      <Row style={styles.number}>
        <AppText look="text" variant="fontGrey" style={styles.text}>
          <AppText look="text" strong>
            {number}
          </AppText>
          {/* The mark keeps the full stop behind the number in Arabic. */}
          {rtl ? '.\u200f' : '.'}
        </AppText>
        <Touchable activeOpacity={0.6} hitSlop={12} onPress={onPrev}>
          <AppText look="text" strong variant="BlueBase" style={styles.text}>
            {strings.Edit}
          </AppText>
        </Touchable>
      </Row>
    </Row>
  );
}

const styles = StyleSheet.create({
  line: { flexWrap: 'wrap', columnGap: across.tight, marginTop: down.apart, marginBottom: down.close },
  number: { gap: width(6) },
  text: { lineHeight: height(24) },
});
