import { type ReactNode } from 'react';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { locked, useLocked } from '@/foundation/locked';
import { strings } from '@/foundation/strings';
import { ButtonPair } from '@/ui-kit/button/ButtonPair';
import { AppText } from '@/ui-kit/text/AppText';
import { ErrorWindow } from './ErrorWindow';
import { Sheet, type SheetState } from './Sheet';
import { useSheet } from './use-sheet';

interface ConfirmSheetProps {
  state: SheetState;
  title: string;
  /** The question: a sentence, or other parts with their own look. */
  children: ReactNode;
  /** The text of the quiet button, which closes the sheet. "Cancel" if missing. */
  cancelText?: string;
  /** The text of the red button. */
  confirmText: string;
  /** The name of the action, which runs only once at a time: see `locked`. */
  lock: string;
  /**
   * Does the action, and closes the sheet when that has worked. `show` displays a failure over the sheet,
   * which stays open. After a thrown error it says "something went wrong".
   */
  onConfirm: (show: (problem: string) => void) => unknown;
}

/**
 * Asks before something goes for good, however often the patient presses.
 *
 *   <ConfirmSheet
 *     state={question}
 *     title={strings.deleteCard}
 *     confirmText={strings.delete}
 *     lock="card"
 *     onConfirm={(show) => remove(card).then(question.onClose, (error) => show(writeErrorText(error)))}
 *   >
 *     {strings.sureToDeleteCard}
 *   </ConfirmSheet>
 */
export function ConfirmSheet(props: ConfirmSheetProps) {
  const { state, title, children, cancelText = strings.cancel, confirmText, lock, onConfirm } = props;
  const problem = useSheet<string>();
  const confirm = async () => {
    try {
      await onConfirm(problem.open);
    } catch {
      problem.open(strings.someThingWentWrong);
    }
  };
  return (
    <>
      <Sheet
        state={state}
        title={title}
        isBusy={useLocked(lock)}
        action={
          <ButtonPair
            first={{ btnText: cancelText, onPress: state.onClose }}
            second={{
              kind: 'destructive',
              btnText: confirmText,
              onPress: () => void locked(lock, confirm),
            }}
          />
        }
      >
        {typeof children === 'string' ? (
          <AppText {...hiddenFromRecordings} look="body" textAlign="center">
            {children}
          </AppText>
        ) : (
          children
        )}
      </Sheet>
      <ErrorWindow state={problem} />
    </>
  );
}
