export { TransferAppointmentHOC } from './TransferAppointmentHOC';
