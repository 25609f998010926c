/**
 * A call between browsers: everybody is connected with everybody else, and the service only introduces them. The page
 * that plays the other side in development uses this file too, so it asks for nothing but a browser.
 */
export type Media = { sound: boolean; picture: boolean };

type Kind = 'audio' | 'video';
type Tracks = Record<Kind, MediaStreamTrack | null>;
type Signal = { description?: RTCSessionDescriptionInit; candidate?: RTCIceCandidateInit };

export type Told =
  | { kind: 'here'; parties: ({ uid: number } & Media)[] }
  | ({ kind: 'joined' | 'state'; uid: number } & Media)
  | { kind: 'left'; uid: number }
  | { kind: 'signal'; from: number; signal: Signal }
  /** The other party in development: the address of a page, to be opened out of sight. */
  | { kind: 'company'; address: string }
  /** A test tells this party what to do. */
  | ({ kind: 'order'; leave?: boolean } & Partial<Media>);

type RoomListeners = {
  /** Called when the room is entered, also each time that the connection comes back. */
  entered?: () => void;
  joined?: (uid: number) => void;
  left?: (uid: number) => void;
  state?: (uid: number, media: Media) => void;
  /** There is something new to hear or see. */
  stream?: (uid: number, stream: MediaStream) => void;
  company?: (address: string) => void;
  order?: (order: Extract<Told, { kind: 'order' }>) => void;
  /** The service refuses this party, or can't be reached any more. */
  closed?: () => void;
};

export type Room = ReturnType<typeof openRoom>;

type Peer = { link: RTCPeerConnection; stream: MediaStream; media: Media };

const RETRY_EVERY = 1000;
const MOST_RETRIES = 30;

export function openRoom(address: string, listeners: RoomListeners) {
  const peers = new Map<number, Peer>();
  const tracks: Tracks = { audio: null, video: null };
  let socket: WebSocket;
  let isClosed = false;
  let retries = 0;

  const tell = (message: object) => {
    if (socket.readyState === WebSocket.OPEN) socket.send(JSON.stringify(message));
  };
  const tellState = () =>
    tell({ kind: 'state', sound: Boolean(tracks.audio), picture: Boolean(tracks.video) });
  const signal = (to: number, content: Signal) => tell({ kind: 'signal', to, signal: content });

  async function offer(uid: number, link: RTCPeerConnection, options?: RTCOfferOptions) {
    await link.setLocalDescription(await link.createOffer(options));
    signal(uid, { description: link.localDescription! });
  }

  function meet(uid: number, media: Media, isCaller: boolean) {
    peers.get(uid)?.link.close();
    const link = new RTCPeerConnection();
    const stream = new MediaStream();
    link.onicecandidate = ({ candidate }) => {
      if (candidate) signal(uid, { candidate: candidate.toJSON() });
    };
    link.ontrack = ({ track }) => {
      stream.addTrack(track);
      listeners.stream?.(uid, stream);
    };
    link.onconnectionstatechange = () => {
      if (link.connectionState === 'failed' && isCaller) void offer(uid, link, { iceRestart: true });
    };
    peers.set(uid, { link, stream, media });
    if (!isCaller) return;
    for (const kind of ['audio', 'video'] as const) {
      // Both directions from the start: a microphone or camera that comes later needs no new agreement.
      link.addTransceiver(tracks[kind] ?? kind, { direction: 'sendrecv' });
    }
    void offer(uid, link);
  }

  async function hear(uid: number, { description, candidate }: Signal) {
    const link = peers.get(uid)?.link;
    if (!link) return;
    if (candidate) return link.addIceCandidate(candidate);
    if (!description) return;
    await link.setRemoteDescription(description);
    if (description.type !== 'offer') return;
    for (const transceiver of link.getTransceivers()) {
      transceiver.direction = 'sendrecv';
      await transceiver.sender.replaceTrack(tracks[transceiver.receiver.track.kind as Kind]);
    }
    await link.setLocalDescription(await link.createAnswer());
    signal(uid, { description: link.localDescription! });
  }

  function forget(uid: number) {
    const peer = peers.get(uid);
    if (!peer) return;
    peer.link.close();
    peers.delete(uid);
    listeners.left?.(uid);
  }

  function receive(told: Told) {
    switch (told.kind) {
      case 'here': {
        retries = 0;
        const present = new Set(told.parties.map(({ uid }) => uid));
        for (const uid of peers.keys()) if (!present.has(uid)) forget(uid);
        tellState();
        listeners.entered?.();
        for (const { uid, ...media } of told.parties) {
          const isNew = !peers.has(uid);
          meet(uid, media, true);
          if (isNew) listeners.joined?.(uid);
          listeners.state?.(uid, media);
        }
        return;
      }
      case 'joined': {
        const { uid, sound, picture } = told;
        const isNew = !peers.has(uid);
        meet(uid, { sound, picture }, false);
        if (isNew) listeners.joined?.(uid);
        return;
      }
      case 'left':
        return forget(told.uid);
      case 'state': {
        const { uid, sound, picture } = told;
        const peer = peers.get(uid);
        if (peer) peer.media = { sound, picture };
        return listeners.state?.(uid, { sound, picture });
      }
      case 'signal':
        // A signal for a connection that has just closed fails, which doesn't matter.
        return void hear(told.from, told.signal).catch(() => {});
      case 'company':
        return listeners.company?.(told.address);
      case 'order':
        return listeners.order?.(told);
    }
  }

  function connect() {
    socket = new WebSocket(address);
    socket.onmessage = ({ data }) => receive(JSON.parse(String(data)) as Told);
    socket.onclose = ({ code }) => {
      if (isClosed) return;
      // With 4000 and above the service refuses this party for good.
      if (code >= 4000 || retries >= MOST_RETRIES) return listeners.closed?.();
      retries += 1;
      setTimeout(() => isClosed || connect(), RETRY_EVERY);
    };
  }
  connect();

  return {
    streamOf: (uid: number) => peers.get(uid)?.stream,
    links: () => [...peers.values()].map(({ link }) => link),
    /** Sends this microphone or camera to everybody; null for none. */
    async setTrack(kind: Kind, track: MediaStreamTrack | null) {
      tracks[kind] = track;
      tellState();
      await Promise.all(
        [...peers.values()].flatMap(({ link }) =>
          link
            .getTransceivers()
            .filter(({ receiver }) => receiver.track.kind === kind)
            .map(({ sender }) => sender.replaceTrack(track)),
        ),
      );
    },
    close() {
      isClosed = true;
      socket.close();
      for (const { link } of peers.values()) link.close();
      peers.clear();
    },
  };
}
