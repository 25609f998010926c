import { useEffect, useRef, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { makeWatched } from '../watched';
import { isLocalBuild } from '../local-build';
import { makeMeter } from './levels.web';
import { openRoom, type Room } from './room';
import {
  type CallEngine,
  type CallListeners,
  type Joining,
  type PartyId,
  type PartyVideoProps,
} from './types';
import { readUplink } from './uplink.web';

type Kind = 'audio' | 'video';

/** Milliseconds. A channel that is not joined by then counts as failed. */
const ENTERS_WITHIN = 20_000;
const LISTENS_EVERY = 16;
const ASKS_EVERY = 2000;

const listeners = new Set<CallListeners>();
const tell = <Name extends keyof CallListeners>(
  name: Name,
  ...news: Parameters<NonNullable<CallListeners[Name]>>
) => {
  for (const listener of listeners) (listener[name] as ((...news: unknown[]) => void) | undefined)?.(...news);
};

type Held = {
  /** Missing once the service can't be reached any more. */
  channel?: string;
  room: Room;
  meter: ReturnType<typeof makeMeter>;
  /** The sound plays from here, so it doesn't depend on what is on screen. */
  players: Map<PartyId, HTMLAudioElement>;
  own: Partial<Record<Kind, MediaStreamTrack>>;
  ownPicture?: MediaStream;
  company?: HTMLIFrameElement;
  timers: ReturnType<typeof setInterval>[];
};

let held: Held | undefined;
/** Changes whenever there is another picture to show. */
const pictures = makeWatched(0);
const redraw = () => pictures.set(pictures.get() + 1);

/** A page can't choose the earpiece, so it plays more softly instead. */
let isLoud = true;
const volume = () => (isLoud ? 1 : 0.3);

/** Browsers may keep a page silent that wasn't touched yet: the next tap or key brings the sound. */
function wake() {
  held?.meter.wake();
  for (const player of held?.players.values() ?? []) if (player.paused) void player.play().catch(() => {});
}
const touches = ['pointerdown', 'keydown'] as const;

function play(call: Held, uid: PartyId, stream: MediaStream) {
  const player = call.players.get(uid) ?? new Audio();
  // With the picture in the same stream, the player would wait for the camera too.
  player.srcObject = new MediaStream(stream.getAudioTracks());
  player.volume = volume();
  call.players.set(uid, player);
  wake();
  call.meter.watch(uid, stream);
  redraw();
}

function silence(call: Held, uid: PartyId) {
  const player = call.players.get(uid);
  if (player) player.srcObject = null;
  call.players.delete(uid);
  call.meter.remove(uid);
  redraw();
}

function invite(call: Held, address: string) {
  const page = document.createElement('iframe');
  page.src = address;
  page.allow = 'autoplay; camera; microphone';
  page.title = '';
  page.hidden = true;
  document.body.append(page);
  call.company?.remove();
  call.company = page;
}

async function setTrack(kind: Kind, isOn: boolean): Promise<boolean> {
  const call = held;
  if (!call) return false;
  call.own[kind]?.stop();
  delete call.own[kind];
  let track: MediaStreamTrack | undefined;
  if (isOn) {
    try {
      const stream = await navigator.mediaDevices.getUserMedia({ [kind]: true });
      [track] = stream.getTracks();
    } catch {
      // The patient refused, or the device has none.
    }
  }
  // The patient may have hung up, or pressed again, while the browser was asking.
  if (held !== call || call.own[kind]) {
    track?.stop();
    return false;
  }
  if (track) call.own[kind] = track;
  if (kind === 'audio') {
    if (track) call.meter.watch(0, new MediaStream([track]));
    else call.meter.remove(0);
  } else call.ownPicture = track && new MediaStream([track]);
  await call.room.setTrack(kind, track ?? null);
  redraw();
  return isOn === Boolean(track);
}

/** Tells how well sound and picture get out. Before the other party is there, nothing can be measured. */
async function tellUplink(room: Room) {
  const links = room.links();
  if (links.length) tell('uplink', await readUplink(links));
}

function enter({ channel, uid, token }: Joining): Promise<boolean> {
  const address = new URL(
    `/.call?${new URLSearchParams({ channel, uid: String(uid), token })}`,
    location.href,
  );
  address.protocol = address.protocol.replace('http', 'ws');
  return new Promise((resolve) => {
    const timer = setTimeout(() => void engine.leave(), ENTERS_WITHIN);
    let isInside = false;
    const settle = (isIn: boolean) => {
      clearTimeout(timer);
      isInside = isIn;
      resolve(isIn);
    };
    const room = openRoom(address.href, {
      entered: () => {
        settle(true);
        tell('joined');
      },
      joined: (party) => tell('partyJoined', party),
      left(party) {
        silence(call, party);
        tell('partySound', party, false);
        tell('partyPicture', party, false);
        tell('partyLeft', party);
      },
      state(party, { sound, picture }) {
        tell('partySound', party, sound);
        tell('partyPicture', party, picture);
      },
      stream: (party, stream) => play(call, party, stream),
      company: (page) => invite(call, page),
      closed() {
        call.channel = undefined;
        if (isInside) tell('lost');
        else settle(false);
      },
    });
    const call: Held = { channel, room, meter: makeMeter(), players: new Map(), own: {}, timers: [] };
    held = call;
    call.timers = [
      setInterval(() => tell('levels', call.meter.read()), LISTENS_EVERY),
      setInterval(() => void tellUplink(room), ASKS_EVERY),
    ];
    touches.forEach((touch) => addEventListener(touch, wake, true));
    // If the patient leaves before the service answers, the call was never joined.
    ended = () => settle(false);
  });
}

let ended: (() => void) | undefined;

/** Calls between browsers, by way of the local service. Other builds have no service for them. */
export const engine: CallEngine = {
  channel: () => held?.channel,
  async join(joining) {
    if (held || !isLocalBuild) return false;
    isLoud = !joining.earpiece;
    const entering = enter(joining);
    const call = held;
    if (joining.microphone) void setTrack('audio', true);
    if (joining.camera) void setTrack('video', true);
    const isIn = await entering;
    if (!isIn && held === call) await engine.leave();
    return isIn;
  },
  async leave() {
    listeners.clear();
    const call = held;
    held = undefined;
    ended?.();
    ended = undefined;
    if (!call) return;
    touches.forEach((touch) => removeEventListener(touch, wake, true));
    call.timers.forEach((timer) => clearInterval(timer));
    call.room.close();
    call.meter.close();
    for (const uid of call.players.keys()) silence(call, uid);
    for (const track of Object.values(call.own)) track.stop();
    call.company?.remove();
    redraw();
  },
  listen(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  setMicrophone: (isOn) => setTrack('audio', isOn),
  setCamera: (isOn) => setTrack('video', isOn),
  async setLoudspeaker(isOn) {
    isLoud = isOn;
    for (const player of held?.players.values() ?? []) player.volume = volume();
    return Boolean(held);
  },
  isLoudspeakerOn: () => isLoud,
};

function streamOf(uid: PartyId | undefined) {
  return uid === undefined ? held?.ownPicture : held?.room.streamOf(uid);
}

export function PartyVideo({ uid, fit, style }: PartyVideoProps) {
  const version = useSyncExternalStore(pictures.watch, pictures.get);
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    const stream = streamOf(uid) ?? null;
    // Setting the same picture again would make it dark for a moment.
    if (video.current && video.current.srcObject !== stream) video.current.srcObject = stream;
  }, [uid, version]);
  return (
    <View style={style}>
      <video
        ref={video}
        autoPlay
        muted
        playsInline
        style={{
          ...StyleSheet.flatten(StyleSheet.absoluteFill),
          width: '100%',
          height: '100%',
          objectFit: fit,
          // People know their own face from the mirror.
          transform: uid === undefined ? 'scaleX(-1)' : undefined,
        }}
      />
    </View>
  );
}
