import { StyleSheet } from 'react-native';
import { down } from '@/foundation/look';
import { isIpad, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { SuccessNews } from '@/ui-kit/states/SuccessNews';

interface ReportModalProps {
  state: SheetState<boolean>;
  /** Called once it has slid out. */
  onClosed: () => void;
}

/** Thanks for a report. */
export function ReportModal({ state, onClosed }: ReportModalProps) {
  const close = () => {
    state.onCloseAnimationFinished?.();
    onClosed();
  };
  return (
    <Sheet
      state={{ ...state, onCloseAnimationFinished: close }}
      title={strings.reportTitle}
      hidesTitle
      action={<ActionButton btnText={strings.done2} onPress={state.onClose} />}
    >
      <SuccessNews
        title={strings.reportTitle}
        look="subject"
        size={width(isIpad ? 100 : 75)}
        style={styles.contents}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({ contents: { gap: down.edge, paddingVertical: down.apart } });
