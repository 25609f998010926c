import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import { ChatContext } from '@/foundation/contexts';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';

/** Says why no text can be read or sent, for as long as that lasts. */
export function KeyMissingNote() {
  const { isKeyMissing } = useContext(ChatContext);
  if (!isKeyMissing) return null;
  return (
    <VariantView variant="Blue03" aria-live="polite" style={styles.note}>
      <AppText look="note" textAlign="center">
        {strings.chatNotOpenedYet}
      </AppText>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  note: { paddingHorizontal: across.edge, paddingVertical: down.near },
});
