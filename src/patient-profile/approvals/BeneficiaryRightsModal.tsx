/*
 * Shows two bulleted lists in a tall sheet, with a button below that accepts them. Whether the
 * sheet is open and what accepting leads to is up to the host: nothing is remembered here, and the
 * host hears of it through its callbacks. Each line carries its text per language, and the current
 * language picks one while drawing.
 */
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { useLang } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { responsibilities, rights } from './declarations';

interface BeneficiaryRightsModalProps {
  show: boolean;
  /**
   * Has to close the sheet: both the button and the sheet's own closing call it.
   */
  toggleShow: () => void;
  onAccept: () => void;
}

/** What a patient can expect, and what is expected of them. */
export function BeneficiaryRightsModal({ show, toggleShow, onAccept }: BeneficiaryRightsModalProps) {
  // Closes first and then tells the host. Closing in another way runs toggleShow alone, so it
  // doesn't count as accepting.
  const accept = () => {
    toggleShow();
    onAccept();
  };
  return (
    <Sheet
      isTall
      state={{ show, onClose: toggleShow }}
      title={strings.generalApproval}
      action={<ActionButton btnText={strings.ok} onPress={accept} />}
    >
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.text}>
        <Bullets title={strings.beneficiaryRights} lines={rights} />
        <Bullets title={strings.beneficiaryResponsibilities} lines={responsibilities} />
      </ScrollView>
      <RowSeparator noMargin />
    </Sheet>
  );
}

/**
 * The English text is the key in whatever language is shown, so rows keep their identity when the
 * language changes. Two lines of one list must therefore differ in English.
 */
function Bullets({ title, lines }: { title: string; lines: typeof rights }) {
  const language = useLang();
  return (
    <View style={styles.part}>
      <AppText accessibilityRole="header" look="subject">
        {title}
      </AppText>
      {lines.map((line) => (
        <Row key={line.en} style={styles.line}>
          <AppText aria-hidden look="text">
            •
          </AppText>
          <AppText look="text" style={styles.words}>
            {line[language]}
          </AppText>
        </Row>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  text: { gap: down.apart, paddingHorizontal: across.edge, paddingVertical: down.edge },
  part: { gap: down.near },
  line: { gap: across.close },
  words: { flex: 1 },
});
