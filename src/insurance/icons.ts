import { blue, circle, dot, gray, information, ink, outline, picture } from '@/ui-kit/icons/draw';
import {
  approvedPage,
  bookedDate,
  clock,
  envelope,
  globe,
  handset,
  identity,
  insurance,
  person,
} from '@/ui-kit/icons/shapes';

// The steps towards a first session.
export const userIcon = outline(person);
export const insuranceIcon = outline(insurance);
export const documentIcon = outline(approvedPage);
export const appointmentIcon = outline(bookedDate);
/** On a filled mark. */
export const whiteCheckIcon = outline('M3.5 8.5l3 3 6-6.5', {
  color: '#FFFFFF',
  size: 16,
  grid: 16,
  weight: 2,
});

// A policy's card.
export const idIcon = outline(identity, { color: gray });
export const expireIcon = outline(clock, { color: gray });
export const orangeAlertIcon = outline(`${circle(8, 8, 6.25)}M8 7.5v3.25${dot(8, 5.25)}`, {
  color: '#D87704',
  size: 16,
  grid: 16,
  weight: 1.3,
});
export const alertIcon = outline(information, { color: blue, size: 20 });

// Ways to complain.
export const emailInsuranceIcon = outline(envelope, { color: gray });
export const callInsuranceIcon = outline(handset, { color: gray });
export const WWWInsuranceIcon = outline(globe, { color: gray });

/** A policy that is still missing. */
export const noInsuranceIcon = picture(
  116,
  99,
  `<circle cx="58" cy="50" r="45" fill="#E9EDFE"/>
  <circle cx="9" cy="33" r="3" fill="#C4D0FC"/><circle cx="107" cy="24" r="4" fill="#C4D0FC"/><circle cx="110" cy="68" r="2" fill="#C4D0FC"/>
  <rect x="27" y="32" width="54" height="40" rx="7" fill="#FFFFFF"/>
  <path fill="#91A7FA" d="M27 43v-4a7 7 0 0 1 7-7h40a7 7 0 0 1 7 7v4z"/>
  <path stroke="#C4D0FC" stroke-width="4" d="M36 53h20M36 61h12"/>
  <path fill="#486DF6" stroke="#E9EDFE" stroke-width="4" d="M79 45c4.5 3 9.5 4.8 15 5.2v12.3c0 9.5-6 16.8-15 20.7-9-3.9-15-11.2-15-20.700V50.200c5.5-.4 10.5-2.2 15-5.200z"/>
  <path stroke="#FFFFFF" stroke-width="3.5" d="M79 57v15M71.5 64.500h15"/>`,
);

/** The insurer has refused, or nobody could be asked. */
export const failureIcon = picture(
  108,
  108,
  `<circle cx="54" cy="54" r="48" fill="#E9EDFE"/>
  <circle cx="9" cy="26" r="3" fill="#C4D0FC"/><circle cx="100" cy="20" r="4" fill="#C4D0FC"/><circle cx="103" cy="84" r="2.5" fill="#FFB98A"/>
  <rect x="25" y="34" width="58" height="42" rx="8" fill="#FFFFFF"/>
  <path fill="#91A7FA" d="M25 46v-4a8 8 0 0 1 8-8h42a8 8 0 0 1 8 8v4z"/>
  <path stroke="#C4D0FC" stroke-width="4" d="M35 57h22M35 66h13"/>
  <circle cx="79" cy="74" r="15" fill="#FFB98A" stroke="#E9EDFE" stroke-width="4"/>
  <path stroke="${ink}" stroke-width="3" d="M79 67v8M79 80.500v.01"/>`,
);

/** A card that is passed on through soft shapes: above the linking of a policy. */
export const linkingBanner = picture(
  382,
  220,
  `<rect width="382" height="220" fill="#08266F"/>
  <circle cx="40" cy="190" r="92" fill="#1B3FA0"/><circle cx="352" cy="26" r="84" fill="#1B3FA0"/>
  <circle cx="318" cy="200" r="52" fill="#2F57CC"/><circle cx="84" cy="22" r="38" fill="#2F57CC"/><circle cx="191" cy="112" r="82" fill="#486DF6"/>
  <rect x="126" y="72" width="130" height="82" rx="12" fill="#FFFFFF"/>
  <path fill="#C4D0FC" d="M126 96V84a12 12 0 0 1 12-12h106a12 12 0 0 1 12 12v12z"/>
  <path stroke="#C4D0FC" stroke-width="6" d="M144 116h46M144 133h28"/>
  <path fill="#13C16D" stroke="#486DF6" stroke-width="6" d="M242 108c8 5.5 17 8.6 27 9.300v21.500c0 17-11 30-27 37-16-7-27-20-27-37v-21.500c10-.7 19-3.8 27-9.300z"/>
  <path stroke="#FFFFFF" stroke-width="6" d="M231 140l8 8 15-16"/>`,
);
