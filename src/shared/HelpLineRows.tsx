import { StyleSheet } from 'react-native';
import { useIsInSaudiArabia } from '@/foundation/here';
import { useLang } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { callNumber } from '@/ui-kit/button/call-number';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { phoneSvg } from '@/ui-kit/icons/contact';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { helpAbroad, type HelpLine, helpLines } from './help-lines';

/** Whom to call, one below the other. */
export function HelpLineRows({ lines }: { lines: HelpLine[] }) {
  const language = useLang();
  // A guest may be anywhere.
  const mayBeAbroad = !useIsInSaudiArabia();
  return (
    <>
      {mayBeAbroad ? (
        <AppText look="text" strong>
          {helpAbroad[language]}
        </AppText>
      ) : null}
      {lines.map((line) => (
        <HelpLineRow key={line} line={line} />
      ))}
    </>
  );
}

/** A tap dials the number. */
function HelpLineRow({ line }: { line: HelpLine }) {
  const { number, nameAr, nameEn } = helpLines[line];
  // A blank after the bracket could move the bracket to a line of its own.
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

const styles = StyleSheet.create({
  line: {
    minHeight: tall.row,
    gap: across.near,
    paddingHorizontal: across.near,
    paddingVertical: down.close,
    borderRadius: corner.box,
  },
  name: { flex: 1 },
});
