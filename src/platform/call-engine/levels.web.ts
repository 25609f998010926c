import { type PartyId } from './types';

/** Voices seldom reach half of what a microphone can tell. */
const SPOKEN = 512;

/** Measures how loud each party is, without being heard itself. */
export function makeMeter() {
  const context = new AudioContext();
  const parts = new Map<PartyId, { source: MediaStreamAudioSourceNode; analyser: AnalyserNode }>();
  const samples = new Float32Array(512);

  const remove = (uid: PartyId) => {
    parts.get(uid)?.source.disconnect();
    parts.delete(uid);
  };
  return {
    remove,
    wake: () => void context.resume().catch(() => {}),
    watch(uid: PartyId, stream: MediaStream) {
      remove(uid);
      if (!stream.getAudioTracks().length) return;
      const source = context.createMediaStreamSource(stream);
      const analyser = new AnalyserNode(context, { fftSize: samples.length });
      source.connect(analyser);
      parts.set(uid, { source, analyser });
    },
    read(): ReadonlyMap<PartyId, number> {
      const levels = new Map<PartyId, number>();
      for (const [uid, { analyser }] of parts) {
        analyser.getFloatTimeDomainData(samples);
        let loudest = 0;
        for (const sample of samples) loudest = Math.max(loudest, Math.abs(sample));
        levels.set(uid, Math.min(255, Math.round(loudest * SPOKEN)));
      }
      return levels;
    },
    close: () => void context.close().catch(() => {}),
  };
}
