export { onEndCall, onStartCall } from './call-log';
