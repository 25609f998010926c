import { Dimensions } from 'react-native';
import { serverNow } from '@/foundation/server-time';
import { inFiles, keepUnsaved, leftUnsaved, onUnsavedBack } from '@/foundation/unsaved';
import { isPhoneApp } from '@/platform/device';
import { dropFile, type LocalFile, presentAddress, toFormPart } from '@/platform/files';
import { cutPhoto, type Photo } from '@/platform/photos';
import { makeWatched } from '@/platform/watched';
import { guardPage } from '@/platform/window';
import {
  type ChatMessageRecord,
  type MessageFields,
  uploadFile,
  uploadImage,
  uploadVoice,
} from '@/server/chat';
import { isSessionEnding, watchSessionEnd } from '@/server/session/ending';
import { rowKeyOfSend, type Send } from './join-messages';

/** How the messages of a chat are sent, even if it is closed by then. */
export type Channel = {
  post: (message: ChatMessageRecord, signal: AbortSignal) => Promise<void>;
  /** Whether the chat has the message already, which is possible although no answer came. */
  isStored: (message: ChatMessageRecord) => Promise<boolean>;
};

const channels = new Map<string, Channel>();

/** Called by every chat that opens, also for messages that an earlier run of the app couldn't send. */
export const setChannel = (chatId: string, channel: Channel) => void channels.set(chatId, channel);

const KEPT = 'unsent messages';

const unsent = () => sends.get().filter(({ state }) => state !== 'sent');
export const hasUnsent = () => unsent().length > 0;

/** Messages that the last run of the app was still sending. They wait for a tap. */
const interrupted = () =>
  [KEPT, inFiles.enclosures]
    .flatMap((name) => leftUnsaved<Send[]>(name) ?? [])
    .toSorted((one, other) => one.message.timestamp - other.message.timestamp)
    .map((send): Send => ({ ...send, ...whereItIs(send), state: 'failed' }));

function whereItIs({ file, message }: Send): Partial<Send> {
  if (!file) return {};
  const uri = presentAddress(file.uri);
  return { file: { ...file, uri }, message: { ...message, localPath: uri } };
}

/** Kept outside the screen, so that an upload goes on when the patient leaves the chat. */
const sends = makeWatched<readonly Send[]>(interrupted());
const unsentBy = (hasFile: boolean) => unsent().filter(({ file }) => Boolean(file) === hasFile);
sends.watch(() => {
  keepUnsaved(KEPT, unsentBy(false));
  if (isPhoneApp) keepUnsaved(inFiles.enclosures, unsentBy(true));
});
// Unsent texts survive a reload, but not the end of the tab. The browser can't tell which, so it asks.
guardPage(hasUnsent);
onUnsavedBack(() => sends.set([...interrupted(), ...sends.get()]));

export const watchSends = sends.watch;
export const currentSends = sends.get;

/** One for each message that is being sent. */
const controls = new Map<string, AbortController>();

const find = (rowKey: string) => sends.get().find((send) => send.rowKey === rowKey);

function change(rowKey: string, changes: Partial<Send>) {
  if (find(rowKey))
    sends.set(sends.get().map((send) => (send.rowKey === rowKey ? { ...send, ...changes } : send)));
}

/** Stops sending these messages, and removes them with their files. */
function drop(isOver: (send: Send) => boolean, isGivenUp: boolean) {
  const over = sends.get().filter(isOver);
  if (!over.length) return;
  sends.set(sends.get().filter((send) => !over.includes(send)));
  for (const { rowKey, file } of over) {
    if (isGivenUp) controls.get(rowKey)?.abort();
    if (file) dropFile(file);
  }
}

/** The last post of each chat: two texts must not overtake each other. */
const turns = new Map<string, Promise<unknown>>();

watchSessionEnd(() => {
  if (!isSessionEnding()) return;
  drop(() => true, true);
  turns.clear();
  channels.clear();
});

function inTurn(chatId: string, post: () => Promise<void>) {
  const turn = (turns.get(chatId) ?? Promise.resolve()).then(post);
  turns.set(
    chatId,
    turn.catch(() => {}),
  );
  return turn;
}

async function deliver({ rowKey, chatId, file }: Send, isRepeat: boolean) {
  const control = new AbortController();
  const { signal } = control;
  controls.set(rowKey, control);
  /** Throws once the patient has removed the message or signed out. */
  function message() {
    const send = find(rowKey);
    if (signal.aborted || !send) throw new Error('The message was given up.');
    return send.message;
  }

  try {
    const { post, isStored } = channels.get(chatId)!;
    if (!isRepeat || !(await isStored(message()))) {
      // If the first try has uploaded the file, it is there already.
      if (file && !message().uri) {
        const { uri, name, size } = await uploadEnclosure(message().type, file, signal);
        const written = message();
        change(rowKey, {
          message: { ...written, uri, size: size ?? written.size, ...(written.name && { name }) },
        });
      }
      await inTurn(chatId, async () => {
        const { localPath: _, ...record } = message();
        await post(record, signal);
      });
    }
    change(rowKey, { state: 'sent', sentAt: Date.now() });
  } catch {
    change(rowKey, { state: 'failed' });
  }
  controls.delete(rowKey);
}

let lastTimestamp = 0;

/** The time of a new message. Each has its own, by which the message is known until it is stored. */
function newTimestamp() {
  lastTimestamp = Math.max(serverNow(), lastTimestamp + 1);
  return lastTimestamp;
}

/** A message without its time, which it gets when it is sent. */
export type Content = Omit<MessageFields, 'timestamp'> & { senderName?: string };

/** Shows a message at once, and sends it after its file. If that fails, the message stays with a mark. */
export function send(chatId: string, content: Content, file?: LocalFile) {
  if (isSessionEnding()) return;
  const timestamp = newTimestamp();
  const message = { ...content, timestamp, ...(file && { localPath: file.uri }) };
  const fresh: Send = { rowKey: rowKeyOfSend(timestamp), chatId, message, file, state: 'sending' };
  sends.set([...sends.get(), fresh]);
  void deliver(fresh, false);
}

/** Tries again to send a message that failed. */
export function sendAgain({ rowKey }: { rowKey: string }) {
  const failed = find(rowKey);
  if (failed?.state !== 'failed') return;
  change(rowKey, { state: 'sending' });
  void deliver(failed, true);
}

/** Removes a message that isn't stored. */
export const forgetSend = (rowKey: string) => drop((one) => one.rowKey === rowKey, true);

/** Milliseconds. A history that is read this long after a message was sent certainly has it. */
const CERTAINLY_STORED = 60_000;

/** Forgets messages that have arrived, by the stored rows and the time at which the history was read. */
export const settleSends = (chatId: string, stored: ReadonlySet<string>, readAt: number) =>
  drop(
    ({ rowKey, chatId: other, sentAt }) =>
      other === chatId &&
      (stored.has(rowKey) || (sentAt !== undefined && readAt - sentAt > CERTAINLY_STORED)),
    false,
  );

/** Photos stay larger than any screen shows them, so that small print can be read. */
function smallEnough(photo: Photo) {
  const { width, height } = Dimensions.get('window');
  return cutPhoto(photo, { largest: { width: 2 * width, height: 2 * height } });
}

/** Uploads the file of a message. Gives what the message says about it, such as its key on the server. */
async function uploadEnclosure(type: string, file: LocalFile, signal: AbortSignal) {
  const ready = type === 'image' ? await smallEnough(file as Photo) : file;
  const upload = { image: uploadImage, voice: uploadVoice }[type] ?? uploadFile;
  try {
    const uri = await upload(await toFormPart(ready), { signal });
    return { uri, name: ready.name, size: ready.size };
  } finally {
    if (ready !== file) dropFile(ready);
  }
}
