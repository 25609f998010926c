import { type AudioRecorder } from 'expo-audio';
import { type LocalFile } from '../files';
import { addressOf } from '../files/page-files.web';
import { loadAudio } from './library';

/** Best first: many iPhones can't play WebM, which is all that some browsers write. */
const KINDS = ['audio/mp4;codecs=mp4a.40.2', 'audio/mp4', 'audio/webm'];

export async function openRecorder() {
  const { AudioModule } = await loadAudio();
  const mimeType = KINDS.find((kind) => MediaRecorder.isTypeSupported(kind));
  const options = { isMeteringEnabled: true, bitRate: 64_000, mimeType };
  return new AudioModule.AudioRecorderWeb(options) as unknown as AudioRecorder;
}

export async function finishFile(url: string): Promise<LocalFile | undefined> {
  const data = await (await fetch(url)).blob();
  URL.revokeObjectURL(url);
  // What ends as soon as it began has no sound in it.
  if (!data.size) return undefined;
  const mimeType = data.type.split(';')[0] ?? '';
  const name = mimeType === 'audio/mp4' ? 'voice.m4a' : 'voice.webm';
  return { uri: addressOf(data), name, mimeType, size: data.size };
}
