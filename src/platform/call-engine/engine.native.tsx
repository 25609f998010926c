import { type IRtcEngine, type IRtcEngineEventHandler } from 'react-native-agora';
import Constants from 'expo-constants';
import { createElement } from 'react';
import { AppState, View } from 'react-native';
import { isIos } from '../device';
import {
  type CallEngine,
  type CallListeners,
  type Joining,
  type PartyId,
  type PartyVideoProps,
  type Uplink,
} from './types';

/** The library is loaded with the first call. */
type Library = typeof import('react-native-agora');
let library: Library | undefined;
let engineItself: IRtcEngine | undefined;

const extra = Constants.expoConfig?.extra as { settings?: { CALL_ENGINE_APP_ID?: string } } | undefined;
/** Without it every call is refused, as in local builds. */
const appId = extra?.settings?.CALL_ENGINE_APP_ID ?? '';

/** How often it tells how loud everybody is, in milliseconds, and how much that is smoothed. */
const LEVELS_EVERY = 16;
const SMOOTHING = 3;
/** Milliseconds. A channel that is not joined by then counts as failed. */
const ENTERS_WITHIN = 20_000;

const listeners = new Set<CallListeners>();
const tell = <Name extends keyof CallListeners>(
  name: Name,
  ...news: Parameters<NonNullable<CallListeners[Name]>>
) => {
  for (const listener of listeners) {
    (listener[name] as ((...news: unknown[]) => void) | undefined)?.(...news);
  }
};

let channel: string | undefined;
let isLoud = true;
/** The patient has the camera on, even if it waits for them to come back. */
let hasCamera = false;
/** Resolves the join that is still running. */
let settle: ((isIn: boolean) => void) | undefined;

function uplinkOf({ QualityType }: Library, quality: number): Uplink {
  const names: Partial<Record<number, Uplink>> = {
    [QualityType.QualityExcellent]: 'excellent',
    [QualityType.QualityGood]: 'good',
    [QualityType.QualityPoor]: 'poor',
    [QualityType.QualityBad]: 'bad',
    [QualityType.QualityVbad]: 'very-bad',
    [QualityType.QualityDown]: 'down',
    [QualityType.QualityUnsupported]: 'unsupported',
    [QualityType.QualityDetecting]: 'detecting',
  };
  return names[quality] ?? 'unknown';
}

function handlers(loaded: Library): IRtcEngineEventHandler {
  const { RemoteAudioState, RemoteVideoState, ConnectionStateType } = loaded;
  return {
    onJoinChannelSuccess() {
      settle?.(true);
      tell('joined');
    },
    onConnectionStateChanged(_connection, state) {
      if (state !== ConnectionStateType.ConnectionStateFailed) return;
      if (settle) return settle(false);
      channel = undefined;
      tell('lost');
    },
    onUserJoined: (_connection, uid) => tell('partyJoined', uid),
    onUserOffline(_connection, uid) {
      tell('partySound', uid, false);
      tell('partyPicture', uid, false);
      tell('partyLeft', uid);
    },
    onRemoteAudioStateChanged(_connection, uid, state) {
      if (state === RemoteAudioState.RemoteAudioStateFrozen) tell('levels', new Map([[uid, 0]]));
      else
        tell(
          'partySound',
          uid,
          state === RemoteAudioState.RemoteAudioStateStarting ||
            state === RemoteAudioState.RemoteAudioStateDecoding,
        );
    },
    onRemoteVideoStateChanged(_connection, uid, state) {
      if (state === RemoteVideoState.RemoteVideoStateFrozen) return;
      tell(
        'partyPicture',
        uid,
        state === RemoteVideoState.RemoteVideoStateStarting ||
          state === RemoteVideoState.RemoteVideoStateDecoding,
      );
    },
    onAudioVolumeIndication: (_connection, speakers, _count, total) =>
      tell('levels', new Map(speakers.map(({ uid = 0 }) => [uid, total]))),
    onNetworkQuality(_connection, uid, sending) {
      if (uid === 0) tell('uplink', uplinkOf(loaded, sending));
    },
  };
}

function enter(engine: IRtcEngine, loaded: Library, joining: Joining): Promise<boolean> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => settle?.(false), ENTERS_WITHIN);
    settle = (isIn) => {
      clearTimeout(timer);
      settle = undefined;
      resolve(isIn);
    };
    if (joining.earpiece) engine.setDefaultAudioRouteToSpeakerphone(false);
    engine.enableVideo();
    hasCamera = joining.camera;
    engine.enableLocalVideo(hasCamera && mayFilm());
    // A microphone that is opened before the patient allows it stays silent for the whole call.
    engine.enableLocalAudio(joining.microphone);
    engine.muteLocalAudioStream(!joining.microphone);
    engine.enableAudioVolumeIndication(LEVELS_EVERY, SMOOTHING, true);
    const refusal = engine.joinChannel(joining.token, joining.channel, joining.uid, {
      clientRoleType: loaded.ClientRoleType.ClientRoleBroadcaster,
    });
    if (refusal !== 0) settle(false);
  });
}

const done = (code: number | undefined) => code === 0;

/** An iPhone stops the camera behind its lock and other apps by itself. Android lets whatever a call uses go on. */
const mayFilm = () => isIos || AppState.currentState === 'active';

function turnCamera(isOn: boolean) {
  const films = isOn && mayFilm();
  const isDone = done(engineItself?.enableLocalVideo(films));
  // Once a camera was off, it isn't sent again by itself.
  if (isDone && films) engineItself?.updateChannelMediaOptions({ publishCameraTrack: true });
  return isDone;
}

if (!isIos) {
  AppState.addEventListener('change', (state) => {
    if (hasCamera) turnCamera(true);
    // After an ordinary phone call the sound stays where that has left it.
    if (state === 'active') engineItself?.setEnableSpeakerphone(isLoud);
  });
}

export const engine: CallEngine = {
  channel: () => channel,
  async join(joining) {
    if (channel || !appId) return false;
    channel = joining.channel;
    isLoud = !joining.earpiece;
    let isIn = false;
    try {
      const loaded = (library ??= await import('react-native-agora'));
      // The patient may have hung up while the library was loading.
      if (channel !== joining.channel) return false;
      engineItself = loaded.createAgoraRtcEngine();
      engineItself.initialize({ appId });
      engineItself.registerEventHandler(handlers(loaded));
      isIn = await enter(engineItself, loaded, joining);
    } finally {
      // A join that failed halfway would keep every later call out.
      if (!isIn && channel === joining.channel) await engine.leave();
    }
    return isIn;
  },
  async leave() {
    listeners.clear();
    channel = undefined;
    hasCamera = false;
    settle?.(false);
    const left = engineItself;
    engineItself = undefined;
    left?.removeAllListeners();
    left?.leaveChannel();
    left?.release(true);
  },
  listen(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  async setMicrophone(isOn) {
    if (isOn && !done(engineItself?.enableLocalAudio(true))) return false;
    return done(engineItself?.muteLocalAudioStream(!isOn));
  },
  async setCamera(isOn) {
    const isDone = turnCamera(isOn);
    if (isDone) hasCamera = isOn;
    return isDone;
  },
  async setLoudspeaker(isOn) {
    const isDone = done(engineItself?.setEnableSpeakerphone(isOn));
    if (isDone) isLoud = isOn;
    return isDone;
  },
  isLoudspeakerOn: () => isLoud,
};

/** The number 0 stands for this device's own picture. */
const OWN: PartyId = 0;

export function PartyVideo({ uid = OWN, fit, isAbove = false, style }: PartyVideoProps) {
  if (!library || !engineItself) return <View style={style} />;
  const { RenderModeType, RtcSurfaceView } = library;
  const renderMode = fit === 'cover' ? RenderModeType.RenderModeHidden : RenderModeType.RenderModeFit;
  return createElement(RtcSurfaceView, {
    // Android 13 gives a surface its layer once: one that stays would cover the others after they change places.
    key: String(isAbove),
    canvas: { uid, renderMode },
    zOrderMediaOverlay: isAbove,
    style,
  });
}
