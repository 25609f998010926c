/*
 * Turns shared path data into SVG strings for mail, phone, support and the ways to hold a session.
 * States such as active or selected are separate constants built from the same path in another
 * colour, so switching between them doesn't move the drawing. Extra marks are appended to a shared
 * path as new subpaths that begin with their own `M`.
 */
import { blue, dot, gray, green, ink, outline } from './draw';
import {
  askingBubble,
  bubble,
  camera,
  envelope,
  handset,
  microphone,
  roundBubble,
  writtenBubble,
} from './shapes';

export const emailSvg = outline(envelope, { color: gray });
export const emailInfoSvg = emailSvg;
export const activeEmailInfoSvg = outline(envelope, { color: blue });
export const phoneSvg = outline(handset, { color: blue });
/**
 * A handset with an exclamation mark: a stroke from 3.25 to 7.25 and a dot at 10.25, both at x
 * 17.25.
 */
export const importantPhonesSvg = outline(`${handset}M17.25 3.25v4${dot(17.25, 10.25)}`);
/** @deprecated Nothing uses it; take `phoneSvg`. */
export const mobilePhoneUpdateIcon = outline(
  `M17.75 9V5.75a3 3 0 0 0-3-3h-6.5a3 3 0 0 0-3 3v12.5a3 3 0 0 0 3 3h3M10 5.75h3M14.25 21.25l.4-2.3 4.45-4.45a1.35 1.35 0 0 1 1.9 1.9l-4.45 4.45z`,
  { color: gray },
);
/**
 * Three dots 4 units apart, at 8, 12 and 16, which puts the middle one on the centre of the grid.
 */
export const smsVerifySvg = outline(`${bubble}${dot(8, 10.75)}${dot(12, 10.75)}${dot(16, 10.75)}`, {
  color: blue,
});
export const whatsappVerifySvg = outline(
  `${roundBubble}M8.9 7.75h.85a.8.8 0 0 1 .77.58l.38 1.35a.8.8 0 0 1-.2.78l-.6.6a5.6 5.6 0 0 0 2.84 2.84l.6-.6a.8.8 0 0 1 .78-.2l1.35.38a.8.8 0 0 1 .58.77v.85a1.15 1.15 0 0 1-1.15 1.15A7.35 7.35 0 0 1 7.75 8.9 1.15 1.15 0 0 1 8.9 7.75z`,
  { color: green },
);
export const CustomerServiceSvg = outline(
  'M2.75 13.25h2.5A1.75 1.75 0 0 1 7 15v2.5a1.75 1.75 0 0 1-1.75 1.75H5A2.25 2.25 0 0 1 2.75 17v-5a9.25 9.25 0 0 1 18.5 0v5A2.25 2.25 0 0 1 19 19.25h-.25A1.75 1.75 0 0 1 17 17.5V15a1.75 1.75 0 0 1 1.75-1.75h2.5M19 19.25a3 2 0 0 1-3 2h-2.5',
);
/**
 * The arcs of radius 2.5 bend inwards and make the notches in both sides. The three short strokes
 * at x 14.25 are the tear line.
 */
export const TicketsSvg = outline(
  'M5.5 5.25h13A2.75 2.75 0 0 1 21.25 8v1.5a2.5 2.5 0 0 0 0 5V16a2.75 2.75 0 0 1-2.75 2.75h-13A2.75 2.75 0 0 1 2.75 16v-1.5a2.5 2.5 0 0 0 0-5V8A2.75 2.75 0 0 1 5.5 5.25zM14.25 8.75v.75M14.25 11.65v.7M14.25 14.5v.75',
);
export const FAQSvg = outline(askingBubble);
/** @deprecated Nothing uses it; take `report` of `./community`. */
export const report = outline(askingBubble, { color: '#DB1818', weight: 1.3333 });
/** @deprecated Nothing uses it; take `reportPerson` of `./community`. */
export const reportPerson = outline(askingBubble, { color: ink, weight: 1.3333 });
/**
 * White, so it shows on a coloured ground only.
 */
export const chatNowIcon = outline(writtenBubble, { color: '#FFFFFF' });

// The ways to hold a session, followed by their selected forms.
export const chatSvg = outline(writtenBubble, { color: gray });
export const voiceSvg = outline(microphone, { color: gray });
export const videoSvg = outline(camera, { color: gray });
/**
 * From here on the paths repeat those of the gray forms above; a new shape has to be changed in
 * both.
 */
export const selectedChatSvg = outline(writtenBubble, { color: blue });
export const selectedVoiceSvg = outline(microphone, { color: blue });
export const selectedVideoSvg = outline(camera, { color: blue });
