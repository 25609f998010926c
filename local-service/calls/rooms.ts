import type { WebSocket } from 'ws';
import type { Told } from '../../src/platform/call-engine/room';

type Party = { socket: WebSocket; sound: boolean; picture: boolean };
type Heard =
  | { kind: 'state'; sound: boolean; picture: boolean }
  | { kind: 'signal'; to: number; signal: Extract<Told, { kind: 'signal' }>['signal'] };

/** The patient's number in every call that isn't a meeting. */
const PATIENT = 222;
const ANSWERS_AFTER = 3000;
/** Tells a page that it was sent away and must not reconnect. */
const SENT_AWAY = 4000;

/** No message of a client may end the service. */
function read(text: string): Heard | undefined {
  try {
    return (JSON.parse(text) as Heard | null) ?? undefined;
  } catch {
    return undefined;
  }
}

/** Introduces the parties of calls to each other. Sound and picture go from browser to browser. */
export class Rooms {
  private readonly channels = new Map<string, Map<number, Party>>();

  /** With `answers`, a consultant joins every patient who waits alone. */
  constructor(public answers: boolean) {}

  enter(socket: WebSocket, channel: string, uid: number) {
    const room = this.channels.get(channel) ?? new Map<number, Party>();
    this.channels.set(channel, room);
    // The same party is back after a break, or from another page.
    const earlier = room.get(uid);
    room.delete(uid);
    earlier?.socket.close(SENT_AWAY);

    const party: Party = { socket, sound: false, picture: false };
    const tell = (to: Party, message: Told) => to.socket.send(JSON.stringify(message));
    const tellOthers = (message: Told) => {
      for (const [other, one] of room) if (other !== uid) tell(one, message);
    };
    const media = () => ({ sound: party.sound, picture: party.picture });

    tell(party, {
      kind: 'here',
      parties: [...room].map(([other, { sound, picture }]) => ({ uid: other, sound, picture })),
    });
    room.set(uid, party);
    tellOthers({ kind: 'joined', uid, ...media() });

    const awaited = setTimeout(() => {
      if (this.answers && uid === PATIENT && room.size === 1 && room.get(uid) === party) {
        const address = `/call/${encodeURIComponent(channel)}?as=consultant&drawn&follows`;
        tell(party, { kind: 'company', address });
      }
    }, ANSWERS_AFTER);

    socket.on('message', (frame) => {
      const heard = read(String(frame));
      if (!heard) return socket.close(1007, 'That is no message of a call');
      if (heard.kind === 'signal') {
        const to = room.get(heard.to);
        if (to) tell(to, { kind: 'signal', from: uid, signal: heard.signal });
        return;
      }
      party.sound = Boolean(heard.sound);
      party.picture = Boolean(heard.picture);
      tellOthers({ kind: 'state', uid, ...media() });
    });
    socket.on('error', () => socket.terminate());
    socket.on('close', () => {
      clearTimeout(awaited);
      if (room.get(uid) !== party) return;
      room.delete(uid);
      tellOthers({ kind: 'left', uid });
      if (!room.size) this.channels.delete(channel);
    });
  }

  /** Makes a party switch its sound or picture, or leave. False if it isn't there. */
  steer(
    channel: string,
    uid: number,
    order: { sound?: boolean; picture?: boolean; leave?: boolean },
  ): boolean {
    const party = this.channels.get(channel)?.get(uid);
    party?.socket.send(JSON.stringify({ kind: 'order', ...order } satisfies Told));
    return Boolean(party);
  }

  /** Who is in a channel. */
  parties = (channel: string) =>
    [...(this.channels.get(channel) ?? [])].map(([uid, { sound, picture }]) => ({ uid, sound, picture }));

  clear() {
    for (const room of this.channels.values()) {
      for (const { socket } of room.values()) socket.close(SENT_AWAY);
    }
    this.channels.clear();
  }
}
