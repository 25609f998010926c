import { type AudioRecorder, type RecordingStatus } from 'expo-audio';
import { isIos } from '../device';
import { sizeOf, toAddress } from '../files/phone-files.native';
import { loadAudio, prepareSound, releaseSound } from './library.native';
import { type Recorder, SILENCE } from './types';
import { isInCall } from './turn';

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

export async function openRecorder(): Promise<Recorder> {
  const { AudioModule } = await loadAudio();
  await prepareSound({ records: true });
  if (isInCall()) throw new Error('A call has begun.');
  const recorder = new (AudioModule as unknown as PhoneModule).AudioRecorder(options);
  // The system can end a recording too. Only this report says whether there is a file.
  const outcome = new Promise<RecordingStatus>((resolve) => {
    recorder.addListener('recordingStatusUpdate', (status) => status.isFinished && resolve(status));
  });
  function end() {
    recorder.release();
    // Sound stays quiet on iPhones for as long as recording is allowed.
    releaseSound().catch(() => {});
  }
  try {
    await recorder.prepareToRecordAsync();
    recorder.record();
  } catch (error) {
    end();
    throw error;
  }
  return {
    look() {
      const { durationMillis, metering = SILENCE, isRecording } = recorder.getStatus();
      return isRecording ? { position: durationMillis / 1000, level: metering } : undefined;
    },
    async stop() {
      try {
        await recorder.stop();
        const { hasError, url } = await outcome;
        if (hasError || !url) return undefined;
        const uri = toAddress(url);
        return { uri, name: 'voice.m4a', mimeType: 'audio/mp4', size: await sizeOf(uri) };
      } finally {
        end();
      }
    },
  };
}
