export {
  type Call,
  CallUid,
  endCall,
  startCall,
  switchCamera,
  switchMicrophone,
  updatePeerIds,
} from './call-session';
export { enterChannel, heldChannel, leaveChannel, watchHeldChannel } from './channel';
export { callNotice, type CallNotice, hideCallNotice, showCallNotice } from './notice';
