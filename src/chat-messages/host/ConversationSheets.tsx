import { useConversation } from '@/shared/conversation/conversation';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { PermissionWindow } from '@/ui-kit/sheets/PermissionWindow';
import { type ReportHolder } from '@/ui-kit/sheets/use-sheet-report';
import { ImagesModal } from '../gallery/ImagesModal';
import { MediaModal } from '../media/MediaModal';
import { OptionsModal } from '../options/OptionsModal';

interface ConversationSheetsProps {
  translateYMediaModal?: ReportHolder;
  translateYImageModal?: ReportHolder;
  /** Once the patient has read of a failure. */
  onErrorClosed?: () => void;
}

/**
 * The sheets that both chats have. Some lie over each other: media, above them the gallery, above that the options and
 * what has failed. Each is drawn in the one below it, because a phone opens a second window only from within the first.
 */
export function ConversationSheets(props: ConversationSheetsProps) {
  const chat = useConversation();
  const { showErrorModalMessage: message, setShowErrorModalMessage } = chat;
  let sheets = (
    <>
      <OptionsModal />
      <PermissionWindow
        state={{ show: chat.showPermissionModal, onClose: () => chat.setShowPermissionModal(false) }}
        type={chat.permissionType}
      />
      <ErrorWindow
        state={{
          show: message !== false,
          value: message,
          onClose: () => setShowErrorModalMessage(false),
          onCloseAnimationFinished: props.onErrorClosed,
        }}
      />
    </>
  );
  if (chat.gallery.visible) {
    sheets = (
      <ImagesModal state={chat.gallery} translateY={props.translateYImageModal}>
        {sheets}
      </ImagesModal>
    );
  }
  if (!chat.media.visible) return sheets;
  return (
    <MediaModal state={chat.media} translateY={props.translateYMediaModal}>
      {sheets}
    </MediaModal>
  );
}
