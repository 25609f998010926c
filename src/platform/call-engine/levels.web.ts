import { type PartyId } from './types';

/** Measures how loud each party is, without being heard itself. */
export function makeMeter() {
  const context = new AudioContext();
  const parts = new Map<PartyId, { source: MediaStreamAudioSourceNode; analyser: AnalyserNode }>();
  const samples = new Uint8Array(512);

  const remove = (uid: PartyId) => {
    parts.get(uid)?.source.disconnect();
    parts.delete(uid);
  };
  return {
    remove,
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
        analyser.getByteTimeDomainData(samples);
        let loudest = 0;
        for (const sample of samples) loudest = Math.max(loudest, Math.abs(sample - 128));
        levels.set(uid, Math.min(255, loudest * 2));
      }
      return levels;
    },
    close: () => void context.close().catch(() => {}),
  };
}
