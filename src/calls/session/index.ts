export { setMissedCallMessage } from './call-log';
export {
  type Call,
  callLostAt,
  endAppointmentCall,
  endCall,
  endLostCall,
  followMute,
  forgetRinging,
  inTurn,
  sendWanted,
  startCall,
  switchCamera,
  switchMicrophone,
} from './call-session';
export { callUplink, enterChannel, heldChannel, leaveChannel, watchHeldChannel } from './channel';
export { callLevels, CallUid } from './levels';
export { callNotice, type CallNotice, hideCallNotice, showCallNotice } from './notice';
