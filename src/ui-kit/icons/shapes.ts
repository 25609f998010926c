import { box, circle, dot, question, ring, shield } from './draw';

// Parts that several icons share. Those of the first screen are in `draw.ts`, so that it needn't wait for all these.
export const clock = `${ring}M12 6.75V12l3.5 2`;
export const circledTick = `${ring}M8.25 12.25l2.75 2.75 5-5.5`;
export const circledPlus = `${ring}M12 8v8M8 12h8`;
export const smile = `${ring}${dot(9, 9.75)}${dot(15, 9.75)}M8 14.25a4.75 4.75 0 0 0 8 0`;
export const globe = `${ring}M2.75 12h18.5M12 2.75c2.6 2.55 4 5.75 4 9.25s-1.4 6.7-4 9.25c-2.6-2.55-4-5.75-4-9.25s1.4-6.7 4-9.25z`;
export const plus = 'M12 4.75v14.5M4.75 12h14.5';
export const person = `${circle(12, 7.25, 3.75)}M4.75 20.5a7.25 6.5 0 0 1 14.5 0`;
export const newPerson = `${circle(9.75, 7.25, 3.75)}M2.75 20.5a7 6.5 0 0 1 14 0M19 8v5.5M16.25 10.75h5.5`;
export const page =
  'M13.5 2.75H7.75a3 3 0 0 0-3 3v12.5a3 3 0 0 0 3 3h8.5a3 3 0 0 0 3-3V8.5zV6.5a2 2 0 0 0 2 2h3.75';
export const writtenPage = `${page}M8.5 12.5h7M8.5 16.25h4.5`;
export const approvedPage = `${page}M8.75 14.75l2.25 2.25 4.25-4.75`;
export const medicalPage = `${page}M12 11.75v5.5M9.25 14.5h5.5`;
export const sentPage = `${page}M12 17.25v-6M9.25 13.5L12 11l2.75 2.5`;
export const calendar = `${box(3.25, 4.75, 17.5, 16.5, 3.25)}M8 2.75v4M16 2.75v4M3.25 10h17.5`;
export const newDate = `${calendar}M12 12.75v5M9.5 15.25h5`;
export const bookedDate = `${calendar}M8.75 15.5L11 17.75l4.25-4.5`;
const idCard = `${box(2.75, 4.75, 18.5, 14.5, 3)}${circle(8.25, 10, 1.75)}M5.5 15.5a2.75 2.4 0 0 1 5.5 0`;
export const identity = `${idCard}M14.25 10h3.5M14.25 14h3.5`;
export const verifiedIdentity = `${idCard}M13.75 12l1.75 1.75 3-3.5`;
export const film = `${box(2.75, 4.75, 18.5, 14.5, 3)}M10 8.75v6.5l5-3.25z`;
export const envelope = `${box(2.75, 4.75, 18.5, 14.5, 3)}M3.5 7.25l6.95 5.1a2.6 2.6 0 0 0 3.1 0l6.95-5.1`;
export const handset =
  'M5.6 3.25h2.55a1.5 1.5 0 0 1 1.45 1.1l.85 3.05a1.5 1.5 0 0 1-.4 1.45L8.6 10.3a11.2 11.2 0 0 0 5.1 5.1l1.45-1.45a1.5 1.5 0 0 1 1.45-.4l3.05.85a1.5 1.5 0 0 1 1.1 1.45v2.55a2.35 2.35 0 0 1-2.35 2.35C10.2 20.75 3.25 13.8 3.25 5.6A2.35 2.35 0 0 1 5.6 3.25z';
export const roundBubble = 'M7.66 20.17a9.25 9.25 0 1 0-3.83-3.83l-.95 3.6a1 1 0 0 0 1.22 1.22z';
export const bubble =
  'M6 3.75h12A3.25 3.25 0 0 1 21.25 7v7.5A3.25 3.25 0 0 1 18 17.75h-5.4l-3.95 3.1a.75.75 0 0 1-1.2-.6v-2.5H6A3.25 3.25 0 0 1 2.75 14.5V7A3.25 3.25 0 0 1 6 3.75z';
export const writtenBubble = `${bubble}M7.5 8.75h9M7.5 12.75h5.5`;
export const microphone = `${box(8.5, 2.75, 7, 11.5, 3.5)}M4.75 11a7.25 7.25 0 0 0 14.5 0M12 18.25v3`;
export const camera = `${box(2.75, 5.75, 13.25, 12.5, 3)}M16 10.75l3.6-2.3a1.07 1.07 0 0 1 1.65.9v5.3a1.07 1.07 0 0 1-1.65.9L16 13.25`;
export const photo = `${box(3.25, 3.25, 17.5, 17.5, 3.5)}${circle(8.75, 8.75, 1.5)}M3.75 17l4.2-4.2a1.5 1.5 0 0 1 2.1 0l2.2 2.2M11.5 20.25l5-5.2a1.5 1.5 0 0 1 2.15 0l2 2`;
export const privacy = `${shield}${box(8.5, 10.75, 7, 5.5, 1.5)}M10 10.75V9.5a2 2 0 0 1 4 0v1.25`;
export const insurance = `${shield}M12 8.5v6.5M8.75 11.75h6.5`;
export const flask =
  'M8.75 2.75h6.5M10 2.75V8.4a3 3 0 0 1-.4 1.5l-5 8.6a1.85 1.85 0 0 0 1.6 2.75h11.6a1.85 1.85 0 0 0 1.6-2.75l-5-8.6a3 3 0 0 1-.4-1.5V2.75M7 14.75h10';
export const briefcase =
  'M5.75 7.25h12.5a3 3 0 0 1 3 3v7.25a3 3 0 0 1-3 3H5.75a3 3 0 0 1-3-3v-7.25a3 3 0 0 1 3-3zM8.25 7.25V6A2.5 2.5 0 0 1 10.75 3.5h2.5a2.5 2.5 0 0 1 2.5 2.5v1.25M2.75 12.25c2.85 1.35 5.95 2 9.25 2s6.4-.65 9.25-2M12 13v2.75';
export const book =
  'M12 6.6C10.4 5.2 8 4.5 5 4.5c-.8 0-1.5.6-1.5 1.5v10.7c0 .8.7 1.5 1.5 1.5 3 0 5.4.6 7 1.8 1.6-1.2 4-1.8 7-1.8.8 0 1.5-.7 1.5-1.5V6c0-.9-.7-1.5-1.5-1.5-3 0-5.4.7-7 2.1zM12 6.6V20';
export const tag =
  'M11.65 2.75H5.5A2.75 2.75 0 0 0 2.75 5.5v6.15c0 .75.3 1.45.8 1.95l6.85 6.85a2.75 2.75 0 0 0 3.9 0l6.15-6.15a2.75 2.75 0 0 0 0-3.9L13.6 3.55a2.75 2.75 0 0 0-1.95-.8zM7.3 7.5h.4M7.5 7.3v.4';
export const bell =
  'M12 2.75A6.25 6.25 0 0 0 5.75 9v2.9c0 .75-.25 1.45-.7 2.05l-1 1.3a1.4 1.4 0 0 0 1.1 2.25h13.7a1.4 1.4 0 0 0 1.1-2.25l-1-1.3a3.4 3.4 0 0 1-.7-2.05V9A6.25 6.25 0 0 0 12 2.75zM9.25 20.4c.7.55 1.65.85 2.75.85s2.05-.3 2.75-.85';
export const bin =
  'M3.75 6.25h16.5M8.75 6.25V5A2.25 2.25 0 0 1 11 2.75h2A2.25 2.25 0 0 1 15.25 5v1.25M18.75 6.25l-.8 12.2a3 3 0 0 1-3 2.8h-5.9a3 3 0 0 1-3-2.8l-.8-12.2M10 11v5.5M14 11v5.5';
export const shareTray =
  'M8 9.75h-.75a3 3 0 0 0-3 3v5.5a3 3 0 0 0 3 3h9.5a3 3 0 0 0 3-3v-5.5a3 3 0 0 0-3-3H16M12 14.75v-12M8 6.5l4-3.75 4 3.75';
export const wallet =
  'M2.75 5.5v11.75a3 3 0 0 0 3 3h12.5a3 3 0 0 0 3-3v-7a3 3 0 0 0-3-3H4.5a1.75 1.75 0 0 1 0-3.5h11a2.25 2.25 0 0 1 2.25 2.25v1.25M21.25 11.75H18.5a2 2 0 0 0 0 4h2.75';
export const crown =
  'M4.6 17.25L2.85 8.4a.6.6 0 0 1 .95-.6l3.9 2.9a.6.6 0 0 0 .87-.15l2.9-4.75a.6.6 0 0 1 1.06 0l2.9 4.75a.6.6 0 0 0 .87.15l3.9-2.9a.6.6 0 0 1 .95.6l-1.75 8.85z';

const heartCurve =
  'c-.95-1.4-2.5-2.2-4.25-2.2-2.76 0-5 2.26-5 5.05 0 4.7 4.6 8.35 8.3 11 .57.4 1.33.4 1.9 0 3.7-2.65 8.3-6.3 8.3-11 0-2.79-2.24-5.05-5-5.05-1.75 0-3.3.8-4.25 2.2z';

/** A heart around the given point, `k` times as large as the full one. */
export const heart = (x = 12, y = 12.25, k = 1) =>
  `M${x} ${y - 6 * k}${heartCurve.replace(/-?\d*\.\d+|-?\d+/g, (n) => ` ${+(Number(n) * k).toFixed(2)}`)}`;

export const askingBubble = `${bubble}${question(12, 8.75, 1.9)}`;

export const gift = `${box(4.25, 11.25, 15.5, 10, 2)}${box(2.75, 7.25, 18.5, 4, 1.25)}M12 7.25v14M12 7.25C10 7.25 7 6.5 7 4.75c0-2.5 4-2.5 5 2.5 1-5 5-5 5-2.5 0 1.75-3 2.5-5 2.5z`;
export const padlock = `${box(4.75, 9.75, 14.5, 11.5, 3)}M7.75 9.75V7a4.25 4.25 0 0 1 8.5 0v2.75M12 14v3`;
export const star =
  'M11.02 3.63Q12 2 12.98 3.63L15.12 7.19Q15.59 7.96 16.46 8.16L20.52 9.1Q22.37 9.53 21.12 10.97L18.4 14.11Q17.81 14.79 17.88 15.68L18.24 19.83Q18.41 21.72 16.66 20.98L12.83 19.36Q12 19 11.17 19.36L7.34 20.98Q5.59 21.72 5.76 19.83L6.12 15.68Q6.19 14.79 5.6 14.11L2.88 10.97Q1.63 9.53 3.48 9.1L7.54 8.16Q8.41 7.96 8.88 7.19z';
