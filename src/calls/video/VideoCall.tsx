export { VideoCallComponent as VideoCall } from './VideoCallComponent';
