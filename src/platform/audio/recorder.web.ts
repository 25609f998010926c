import { addressOf } from '../files/page-files.web';
import { type Recorder, SILENCE } from './types';

/** Best first: many iPhones can't play WebM, which is all that some browsers write. */
const KINDS = ['audio/mp4;codecs=mp4a.40.2', 'audio/mp4', 'audio/webm'];

export async function openRecorder(): Promise<Recorder> {
  const mimeType = KINDS.find((kind) => MediaRecorder.isTypeSupported(kind));
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
  const recorder = new MediaRecorder(stream, { mimeType, audioBitsPerSecond: 64_000 });
  const parts: Blob[] = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);

  const context = new AudioContext();
  const meter = context.createAnalyser();
  const wave = new Float32Array(meter.fftSize);
  context.createMediaStreamSource(stream).connect(meter);

  // The recorder also stops when the microphone is unplugged.
  const stopped = new Promise<void>((resolve) => {
    recorder.onstop = () => {
      stream.getTracks().forEach((track) => track.stop());
      void context.close();
      resolve();
    };
  });
  recorder.start();
  const start = performance.now();

  return {
    look() {
      if (recorder.state !== 'recording') return undefined;
      meter.getFloatTimeDomainData(wave);
      const power = wave.reduce((sum, value) => sum + value * value, 0) / wave.length;
      return {
        position: (performance.now() - start) / 1000,
        level: Math.max(10 * Math.log10(power), SILENCE),
      };
    },
    async stop() {
      if (recorder.state !== 'inactive') recorder.stop();
      await stopped;
      const type = recorder.mimeType.split(';')[0] ?? '';
      const data = new Blob(parts, { type });
      // A recording that ended as soon as it began has no sound in it.
      if (!data.size) return undefined;
      const name = type === 'audio/mp4' ? 'voice.m4a' : 'voice.webm';
      return { uri: addressOf(data), name, mimeType: type, size: data.size };
    },
  };
}
