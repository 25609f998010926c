export { isHeldElsewhere, leaveHeldCall } from './leave-held-call';
export { setCallAppointment } from './set-call-appointment';
