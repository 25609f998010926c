import { StyleSheet, View } from 'react-native';
import { useLang } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { type HelpLine, helpLines } from '@/shared/help-lines';
import { callNumber } from '@/ui-kit/button/call-number';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { phoneSvg } from '@/ui-kit/icons/contact';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

/** What may be wrong. */
export type Danger = 'violence' | 'suicide' | 'harm';

const linesFor: Record<Danger, HelpLine[]> = {
  violence: ['familySafety', 'emergencies'],
  suicide: ['emergencies', 'healthMinistry', 'mentalHealth'],
  harm: ['emergencies', 'mentalHealth'],
};

function Line({ line }: { line: HelpLine }) {
  const { number, nameAr, nameEn } = helpLines[line];
  // A bracket with a blank before it could stand on a line of its own.
  const name = (useLang() === 'ar' ? nameAr : nameEn).trim().replace('( ', '(').replace(' )', ')');
  return (
    <Touchable aria-label={`${name}, ${number}`} onPress={() => void callNumber(number)}>
      <Row alignItems="center" variant="white" style={styles.line}>
        <AppIcon icon={phoneSvg} size={20} />
        <AppText look="note" style={styles.name}>
          {name}
        </AppText>
        <AppText look="body" strong variant="BlueBase">
          {number}
        </AppText>
      </Row>
    </Touchable>
  );
}

interface HelpLinesProps {
  message: string;
  danger: Danger;
}

/** Kind words for somebody who may be in danger, and who to call. */
export const HelpLines = ({ message, danger }: HelpLinesProps) => (
  <VariantView aria-live="polite" variant="Blue03" style={styles.box}>
    <AppText look="body">{message}</AppText>
    <View style={styles.lines}>
      {linesFor[danger].map((line) => (
        <Line key={line} line={line} />
      ))}
    </View>
  </VariantView>
);

const styles = StyleSheet.create({
  box: { gap: down.near, padding: across.edge, borderRadius: corner.box },
  lines: { gap: down.close },
  line: {
    minHeight: tall.row,
    gap: across.near,
    paddingHorizontal: across.near,
    paddingVertical: down.close,
    borderRadius: corner.box,
  },
  name: { flex: 1 },
});
