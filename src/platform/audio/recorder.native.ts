import { type AudioRecorder } from 'expo-audio';
import { isIos } from '../device';
import { type LocalFile } from '../files';
import { loadAudio } from './library';

/** AAC, which phones and browsers all play. */
const options = {
  isMeteringEnabled: true,
  extension: '.m4a',
  sampleRate: 44_100,
  numberOfChannels: 1,
  bitRate: 64_000,
  ...(isIos ? { outputFormat: 'aac ', audioQuality: 96 } : { outputFormat: 'mpeg4', audioEncoder: 'aac' }),
};

/** The library's types are those of its browser side. */
type PhoneModule = { AudioRecorder: new (given: typeof options) => AudioRecorder };

export async function openRecorder() {
  const { AudioModule } = await loadAudio();
  return new (AudioModule as unknown as PhoneModule).AudioRecorder(options);
}

export const finishFile = async (url: string): Promise<LocalFile> => ({
  uri: url.startsWith('/') ? `file://${url}` : url,
  name: 'voice.m4a',
  mimeType: 'audio/mp4',
});
