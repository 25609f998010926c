import { Keyboard } from 'react-native';
import { type LocalFile, pickDocument, type Picked } from '@/platform/files';
import { type Photo, pickPhoto } from '@/platform/photos';
import { errorText } from '@/server/failures';
import { type ChatPermission, type Conversation } from './conversation';
import { type Content } from './outbox';
import { type ChatPlace, whilePicking } from './picking';

const DOCUMENTS = [
  'application/pdf',
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
];

/** Each picker has its own name for a refusal. */
const isRefusal = (failure: unknown) => /PERMISSION/i.test(String((failure as { code?: unknown })?.code));

type AttachmentSheets = Pick<
  Conversation,
  'setShowPermissionModal' | 'setPermissionType' | 'setShowErrorModalMessage'
>;

type Attachments = {
  sheets: AttachmentSheets;
  place: ChatPlace;
  send: (content: Omit<Content, 'from'>, file: LocalFile) => void;
  /** True without a connection. Then it also shows a notice. */
  isOffline?: () => boolean;
  /** Lets the patient choose the part of a picture that is sent. Undefined if they changed their mind. */
  framePhoto?: (photo: Photo) => Promise<Photo | undefined>;
};

/** Picks files and sends them. Closing a picker is no failure. What fails later is marked in the chat. */
export function attachments({ sheets, place, send, isOffline, framePhoto }: Attachments) {
  // The picker must open first: browsers only allow it while a tap is handled.
  async function pick<File extends LocalFile>(kind: ChatPermission, open: () => Promise<Picked<File>>) {
    try {
      const picked = await whilePicking(place, open);
      return picked.kind === 'picked' ? picked.file : undefined;
    } catch (failure) {
      Keyboard.dismiss();
      if (isRefusal(failure)) {
        sheets.setPermissionType(kind);
        sheets.setShowPermissionModal(true);
      } else sheets.setShowErrorModalMessage(errorText(failure));
      return undefined;
    }
  }

  return {
    async sendImageMessage() {
      if (isOffline?.()) return;
      const picked = await pick('images', pickPhoto);
      const photo = picked && framePhoto ? await framePhoto(picked) : picked;
      if (photo) send({ type: 'image', name: photo.name, size: photo.size }, photo);
    },
    async sendFileMessage() {
      if (isOffline?.()) return;
      const file = await pick('files', () => pickDocument(DOCUMENTS));
      if (file) send({ type: 'file', name: file.name, size: file.size }, file);
    },
    async sendVoiceMessage(recording: LocalFile, seconds: number, levels: number[]) {
      send({ type: 'voice', duration: seconds, meteringValues: levels }, recording);
    },
  };
}
