/*
 * Shows the terms for insured sessions as a bulleted list in a sheet with two buttons. Going back
 * closes the sheet through its own state, while agreeing only calls the host. The sentences serve
 * as row keys too, so they have to differ from each other.
 */
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ButtonPair } from '@/ui-kit/button/ButtonPair';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface TermsModalProps {
  /**
   * Backing out calls its `onClose` and nothing else, so the host isn't told that the patient
   * declined.
   */
  state: SheetState;
  /** The host closes the sheet. */
  onAgree: () => void;
}

/** What holds for every session that an insurer pays for. */
export const TermsModal = ({ state, onAgree }: TermsModalProps) => (
  <Sheet
    state={state}
    title={strings.termsAndConditions4}
    action={
      <ButtonPair
        first={{ btnText: strings.back, onPress: state.onClose }}
        second={{ kind: 'main', btnText: strings.agree, onPress: onAgree }}
      />
    }
  >
    <View style={styles.terms}>
      {[strings.insuranceTerm1, strings.insuranceTerm3].map((term) => (
        <Row key={term} style={styles.term}>
          <AppText look="text" aria-hidden>
            •
          </AppText>
          <AppText look="text" style={styles.text}>
            {term}
          </AppText>
        </Row>
      ))}
    </View>
  </Sheet>
);

/**
 * The sentence takes the width that its bullet leaves, so long terms wrap beside the bullet.
 */
const styles = StyleSheet.create({
  terms: { gap: down.near },
  term: { gap: across.close },
  text: { flex: 1 },
});
