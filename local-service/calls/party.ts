import { openRoom } from '../../src/platform/call-engine/room';

/** The page of the other side of a call: a consultant, a guest, customer service or a host. */
const UIDS: Record<string, number> = { consultant: 111, guest: 333, support: 444 };

/** The patient's number in every call that isn't a meeting. */
const PATIENT = 222;

const channel = decodeURIComponent(location.pathname.split('/').pop()!);
const asked = new URLSearchParams(location.search);
const role = asked.get('as') ?? 'guest';
/** The number of a host or member comes from the id of their record. */
const uid = UIDS[role] ?? Number.parseInt(role.slice(16), 16);

/** A drawn face, if there is no camera. */
function drawnPicture(): MediaStreamTrack {
  const canvas = document.createElement('canvas');
  [canvas.width, canvas.height] = [480, 640];
  const pen = canvas.getContext('2d')!;
  const shape = (color: string, x: number, y: number, width: number, height: number) => {
    pen.fillStyle = color;
    pen.beginPath();
    pen.ellipse(x, y, width, height, 0, 0, 7);
    pen.fill();
  };
  const draw = () => {
    const breath = 4 * Math.sin(Date.now() / 900);
    pen.fillStyle = '#DCE6F5';
    pen.fillRect(0, 0, 480, 640);
    shape('#3C5A99', 240, 640, 190, 190 + breath);
    shape('#2E2420', 240, 250 + breath, 118, 136);
    shape('#E8BE9D', 240, 270 + breath, 92, 112);
    const open = Date.now() % 4000 > 150 ? 8 : 1;
    shape('#2E2420', 205, 262 + breath, 8, open);
    shape('#2E2420', 275, 262 + breath, 8, open);
    shape('#B4595C', 240, 325 + breath, 24, 6);
  };
  setInterval(draw, 50);
  draw();
  return canvas.captureStream(20).getVideoTracks()[0]!;
}

/** Soft tones, if there is no microphone. */
function drawnSound(): MediaStreamTrack {
  const context = new AudioContext();
  const voice = context.createOscillator();
  const loudness = context.createGain();
  const target = context.createMediaStreamDestination();
  voice.frequency.value = 220;
  loudness.gain.value = 0;
  voice.connect(loudness).connect(target);
  voice.start();
  // Browsers keep a page silent that nobody has touched.
  addEventListener('pointerdown', () => void context.resume());
  setInterval(() => {
    loudness.gain.setTargetAtTime(Math.random() * 0.15, context.currentTime, 0.1);
  }, 400);
  return target.stream.getAudioTracks()[0]!;
}

async function own(kind: 'audio' | 'video'): Promise<MediaStreamTrack> {
  if (!asked.has('drawn')) {
    try {
      return (await navigator.mediaDevices.getUserMedia({ [kind]: true })).getTracks()[0]!;
    } catch {
      // The computer has none, or the permission was refused.
    }
  }
  return kind === 'audio' ? drawnSound() : drawnPicture();
}

const videos = document.querySelector('main')!;
const status = document.querySelector('p')!;

function show(key: string, stream: MediaStream) {
  const video = document.getElementById(key) ?? videos.appendChild(document.createElement('video'));
  Object.assign(video, { id: key, autoplay: true, playsInline: true, muted: true, srcObject: stream });
}

const players = new Map<number, HTMLAudioElement>();

/** Plays the sound separately from the picture, which may never come. */
function play(other: number, stream: MediaStream) {
  const player = players.get(other) ?? new Audio();
  player.srcObject = new MediaStream(stream.getAudioTracks());
  // Some browsers stay silent until the first tap.
  void player.play().catch(() => {});
  players.set(other, player);
}

const tracks: Partial<Record<'audio' | 'video', MediaStreamTrack>> = {};

async function turn(kind: 'audio' | 'video', isOn = !tracks[kind]) {
  tracks[kind]?.stop();
  delete tracks[kind];
  if (isOn) tracks[kind] = await own(kind);
  await room.setTrack(kind, tracks[kind] ?? null);
  if (kind === 'video') show('own', new MediaStream(tracks.video ? [tracks.video] : []));
  document.getElementById(kind)!.setAttribute('aria-pressed', String(isOn));
}

const parties = new Set<number>();
const tellParties = () =>
  (status.textContent = `As ${role}. Here: ${[...parties].join(', ') || 'nobody else'}.`);

const address = new URL(
  `/.call?${new URLSearchParams({ channel, uid: String(uid), token: '' })}`,
  location.href,
);
address.protocol = address.protocol.replace('http', 'ws');
const room = openRoom(address.href, {
  entered: tellParties,
  joined(other) {
    parties.add(other);
    tellParties();
  },
  left(other) {
    parties.delete(other);
    document.getElementById(`party-${other}`)?.remove();
    players.get(other)?.pause();
    players.delete(other);
    tellParties();
    // A consultant whom only this page plays leaves together with the patient.
    if (asked.has('drawn') && !parties.size) leave();
  },
  state(other, { picture }) {
    // A party that follows the patient switches its camera with theirs, but not with a guest's.
    if (asked.has('follows') && other === PATIENT && picture !== Boolean(tracks.video))
      void turn('video', picture);
  },
  stream(other, stream) {
    show(`party-${other}`, stream);
    play(other, stream);
  },
  order({ sound, picture, leave: leaves }) {
    if (leaves) return leave();
    if (sound !== undefined) void turn('audio', sound);
    if (picture !== undefined) void turn('video', picture);
  },
  closed: leave,
});

function leave() {
  for (const track of Object.values(tracks)) track.stop();
  room.close();
  players.forEach((player) => player.pause());
  videos.replaceChildren();
  status.textContent = 'You have left.';
}

document.getElementById('audio')!.onclick = () => void turn('audio');
document.getElementById('video')!.onclick = () => void turn('video');
document.getElementById('leave')!.onclick = leave;
void turn('audio', asked.get('sound') !== 'off');
if (asked.get('picture') === 'on') void turn('video', true);
