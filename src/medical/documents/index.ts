export { AppointmentDetailsVerifyId, type SheetDocument } from './AppointmentDetailsVerifyId';
