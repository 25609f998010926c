export { holdCalled } from './hold-called';
export { isCallInFront } from './is-call-in-front';
export { isHeldElsewhere, leaveHeldCall } from './leave-held-call';
export { setCallAppointment } from './set-call-appointment';
