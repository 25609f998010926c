export { VoicePlayerProvider } from './VoicePlayerProvider';
