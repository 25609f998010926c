import { strings } from '@/foundation/strings';
import { useConversation } from '@/shared/conversation/conversation';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { PermissionModal } from '@/ui-kit/sheets/PermissionModal';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useDrawn } from '@/ui-kit/sheets/use-drawn';
import { useKept } from '@/ui-kit/sheets/use-kept';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { ImagesModal } from '../gallery/ImagesModal';
import { MediaModal } from '../media/MediaModal';
import { OptionsModal } from '../options/OptionsModal';

interface ConversationSheetsProps {
  showMediaModal: boolean;
  setShowMediaModal: (show: boolean) => void;
  translateYMediaModal: ReportHolder;
  translateYImageModal: ReportHolder;
  /** Once the patient has read of a failure. */
  onErrorClosed?: () => void;
}

/**
 * The sheets that both chats have. Some lie over each other: media, above them the gallery, above that the options and
 * what has failed. Each is drawn in the one below it, because a phone opens a second window only from within the first.
 */
export function ConversationSheets(props: ConversationSheetsProps) {
  const { showImagesModal, setShowImagesModal } = useConversation();
  const media = useShownSheet(props.showMediaModal, () => props.setShowMediaModal(false));
  const gallery = useShownSheet(showImagesModal, () => setShowImagesModal(false));

  let sheets = (
    <>
      <OptionsModal />
      <Permission />
      <Failure onClosed={props.onErrorClosed} />
    </>
  );
  if (gallery.visible) {
    sheets = (
      <ImagesModal state={gallery} translateY={props.translateYImageModal}>
        {sheets}
      </ImagesModal>
    );
  }
  if (!media.visible) return sheets;
  return (
    <MediaModal state={media} translateY={props.translateYMediaModal}>
      {sheets}
    </MediaModal>
  );
}

function Permission() {
  const { showPermissionModal, setShowPermissionModal, permissionType } = useConversation();
  const [isDrawn, onGone] = useDrawn(showPermissionModal);
  if (!isDrawn) return null;
  return (
    <SheetWindow name={strings.permissionsNeeded} onRequestClose={() => setShowPermissionModal(false)}>
      <PermissionModal
        show={showPermissionModal}
        setShow={setShowPermissionModal}
        type={permissionType}
        onCloseAnimationFinished={onGone}
      />
    </SheetWindow>
  );
}

function Failure({ onClosed }: { onClosed?: () => void }) {
  const { showErrorModalMessage, setShowErrorModalMessage } = useConversation();
  const isShown = showErrorModalMessage !== false;
  const message = useKept(showErrorModalMessage, isShown);
  const [isDrawn, onGone] = useDrawn(isShown);
  if (!isDrawn) return null;
  return (
    <ErrorWindow
      show={isShown}
      message={message || undefined}
      onClose={() => setShowErrorModalMessage(false)}
      onCloseAnimationFinished={() => {
        onGone();
        onClosed?.();
      }}
    />
  );
}
