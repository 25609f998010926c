import { blue, outline, picture } from '@/ui-kit/icons/draw';
import { clock, sentPage } from '@/ui-kit/icons/shapes';

// The session, what the insurer is sent, and its answer.
export {
  appointmentIcon as requestAppointmentIcon,
  insuranceIcon as requestInsuranceRequestIcon,
} from '../icons';
export const requestUploadRequestIcon = outline(sentPage);
export const requestInfoIcon = outline(clock, { color: blue, size: 16 });

/** The insurer pays. */
export const insuranceAcceptedIcon = picture(
  94,
  94,
  `<circle cx="47" cy="47" r="41" fill="#E9EDFE"/>
  <circle cx="7" cy="25" r="2.5" fill="#C4D0FC"/><circle cx="87" cy="17" r="3.5" fill="#13C16D"/><circle cx="89" cy="72" r="2.5" fill="#FFB98A"/>
  <path fill="#486DF6" d="M47 19c7 4.700 15 7.500 23.500 8v18.500c0 14.500-9 25.500-23.500 31.500-14.500-6-23.500-17-23.500-31.500V27C32 26.500 40 23.700 47 19z"/>
  <path stroke="#FFFFFF" stroke-width="5" d="M36 47.500l8 8 15-16"/>`,
);
