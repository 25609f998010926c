import { StyleSheet } from 'react-native';
import { down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { SuccessNews } from '@/ui-kit/states/SuccessNews';

/** Thanks for a request to add a company or an organization. */
export function AddSuggetionSuccessModal({ state }: { state: SheetState }) {
  return (
    <Sheet
      state={state}
      title={strings.SubmittingThanks}
      hidesTitle
      action={<ActionButton btnText={strings.done} onPress={state.onClose} />}
    >
      <SuccessNews
        title={strings.SubmittingThanks}
        text={strings.SubmittingThanksDescription}
        look="subject"
        size={width(144)}
        style={styles.news}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({ news: { paddingBottom: down.edge } });
