export { holdCalled } from './set-call-appointment';
export { isPastCall } from './is-past-call';
export { isCallInFront } from './leave-held-call';
export { isHeldElsewhere, leaveHeldCall } from './leave-held-call';
export { setCallAppointment } from './set-call-appointment';
