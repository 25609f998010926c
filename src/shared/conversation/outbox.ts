import { dropFile, type LocalFile } from '@/platform/files';
import { makeWatched } from '@/platform/watched';
import { type ChatMessageRecord, type MessageFields } from '@/server/chat';
import { isSessionEnding, watchSessionEnd } from '@/server/session/ending';
import { rowKeyOfSend, type Send } from './join-messages';

/** Where a message goes, however long the sending takes and whatever chat is open by then. */
export type Channel = {
  chatId: string;
  post: (message: ChatMessageRecord, signal: AbortSignal) => Promise<void>;
  /** Whether the chat holds the message already: an answer that got lost may have been a yes. */
  isStored: (message: ChatMessageRecord) => Promise<boolean>;
};

/** A file that goes ahead of its message. */
export type Enclosure = {
  file: LocalFile;
  /** Makes the file that may leave the device. */
  prepare?: (file: LocalFile) => Promise<LocalFile>;
  /** Gives the file's key on the server. */
  upload: (file: LocalFile, signal: AbortSignal) => Promise<string>;
};

type Job = { channel: Channel; enclosure?: Enclosure; control: AbortController };

/** In memory only. It outlives the screen, so that an upload goes on when the patient leaves the chat. */
const sends = makeWatched<readonly Send[]>([]);
const jobs = new Map<string, Job>();

export const watchSends = sends.watch;
export const currentSends = sends.get;

const find = (rowKey: string) => sends.get().find((send) => send.rowKey === rowKey);

function change(rowKey: string, changes: Partial<Send>) {
  if (find(rowKey))
    sends.set(sends.get().map((send) => (send.rowKey === rowKey ? { ...send, ...changes } : send)));
}

/** Ends what is still under way for the given messages, and forgets them with their files. */
function drop(isOver: (send: Send) => boolean, isGivenUp: boolean) {
  const over = sends.get().filter(isOver);
  if (!over.length) return;
  sends.set(sends.get().filter((send) => !over.includes(send)));
  for (const { rowKey } of over) {
    const job = jobs.get(rowKey);
    jobs.delete(rowKey);
    if (isGivenUp) job?.control.abort();
    if (job?.enclosure) dropFile(job.enclosure.file);
  }
}

/** The last post of each chat: two texts must not overtake each other. */
const turns = new Map<string, Promise<unknown>>();

watchSessionEnd(() => {
  if (!isSessionEnding()) return;
  drop(() => true, true);
  turns.clear();
});

function inTurn(chatId: string, post: () => Promise<void>) {
  const turn = (turns.get(chatId) ?? Promise.resolve()).then(post);
  turns.set(
    chatId,
    turn.catch(() => {}),
  );
  return turn;
}

async function deliver(rowKey: string, { channel, enclosure, control }: Job, isRepeat: boolean) {
  const { signal } = control;
  /** Fails once the patient has given the message up or signed out. */
  function message() {
    const send = find(rowKey);
    if (signal.aborted || !send) throw new Error('Nobody wants to send this any more.');
    return send.message;
  }

  async function enclose({ file, prepare, upload }: Enclosure) {
    const ready = prepare ? await prepare(file) : file;
    const uri = await upload(ready, signal).finally(() => {
      if (ready !== file) dropFile(ready);
    });
    const { name, size } = message();
    change(rowKey, {
      message: { ...message(), uri, size: ready.size ?? size, ...(name && { name: ready.name }) },
    });
  }

  try {
    if (!isRepeat || !(await channel.isStored(message()))) {
      // What was uploaded the first time is there.
      if (enclosure && !message().uri) await enclose(enclosure);
      await inTurn(channel.chatId, async () => {
        const { localPath: _, ...record } = message();
        await channel.post(record, signal);
      });
    }
    change(rowKey, { state: 'sent', sentAt: Date.now() });
  } catch {
    change(rowKey, { state: 'failed' });
  }
}

let lastTimestamp = 0;

/** The time of a new message. No two are the same: it is what the patient's messages are known by until they are stored. */
function newTimestamp() {
  lastTimestamp = Math.max(Date.now(), lastTimestamp + 1);
  return lastTimestamp;
}

/** A message without its time, which it gets when it is sent. */
export type Content = Omit<MessageFields, 'timestamp'> & { senderName?: string };

/** Shows a message at once and sends it. Whatever fails stays with its mark. */
export function send(channel: Channel, content: Content, enclosure?: Enclosure) {
  if (isSessionEnding()) return;
  const timestamp = newTimestamp();
  const rowKey = rowKeyOfSend(timestamp);
  const message = { ...content, timestamp, ...(enclosure && { localPath: enclosure.file.uri }) };
  const job = { channel, enclosure, control: new AbortController() };
  jobs.set(rowKey, job);
  sends.set([...sends.get(), { rowKey, chatId: channel.chatId, message, state: 'sending' }]);
  void deliver(rowKey, job, false);
}

/** Tries a message once more that wasn't sent. */
export function sendAgain({ rowKey }: { rowKey: string }) {
  const job = jobs.get(rowKey);
  if (!job || find(rowKey)?.state !== 'failed') return;
  change(rowKey, { state: 'sending' });
  void deliver(rowKey, job, true);
}

/** Gives up a message that isn't stored. */
export const forgetSend = (rowKey: string) => drop((one) => one.rowKey === rowKey, true);

/** A history that was read so long after a message was sent holds it, on the newest pages or further back. */
const CERTAINLY_STORED = 60_000;

/** Forgets what has arrived, by the rows of the stored messages and the time at which the history was read. */
export const settleSends = (chatId: string, stored: ReadonlySet<string>, readAt: number) =>
  drop(
    ({ rowKey, chatId: other, sentAt }) =>
      other === chatId &&
      (stored.has(rowKey) || (sentAt !== undefined && readAt - sentAt > CERTAINLY_STORED)),
    false,
  );
