import { useConsultantProfileContext } from '@/foundation/contexts';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';

interface SubtypeDescriptionModalProps {
  show: boolean;
  onClose: () => void;
  onCloseAnimationFinished: () => void;
}

/** Says in plain words what a consultant of this kind does. */
export function SubtypeDescriptionModal({
  show,
  onClose,
  onCloseAnimationFinished,
}: SubtypeDescriptionModalProps) {
  const { name, description } = useConsultantProfileContext().consultant?.subTypeId ?? {};
  return (
    <Sheet
      state={{ show, visible: true, onClose, onCloseAnimationFinished }}
      title={localText(name)}
      action={<ActionButton btnText={strings.ok} onPress={onClose} />}
    >
      <AppText look="text" variant="GrayBase">
        {localText(description)}
      </AppText>
    </Sheet>
  );
}
