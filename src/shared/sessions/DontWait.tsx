import { StyleSheet } from 'react-native';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { helpLines } from '@/shared/help-lines';
import { callNumber } from '@/ui-kit/button/call-number';
import { AppText, type AppTextProps } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

const { number } = helpLines.emergencies;

/** Stands wherever somebody waits for an instant session, which can take an hour. A tap dials. */
export const DontWait = ({ textAlign }: Pick<AppTextProps, 'textAlign'>) => (
  <Touchable activeOpacity={0.7} hitSlop={down.close} onPress={() => void callNumber(number)}>
    <AppText look="note" textAlign={textAlign}>
      {strings.formatString(strings.dontWait, {
        number: (
          <AppText key={number} look="note" strong variant="BlueBase" style={styles.number}>
            {number}
          </AppText>
        ),
      })}
    </AppText>
  </Touchable>
);

const styles = StyleSheet.create({ number: { textDecorationLine: 'underline' } });
