import { alert, blue, box, circle, gray, ink, outline, picture, red, toRight } from '@/ui-kit/icons/draw';
import { bin, bookedDate, flask, handset, padlock, page, photo, shareTray } from '@/ui-kit/icons/shapes';
import { medicalReportSVG, PDFIcon, WordIcon } from '@/ui-kit/icons/files';

const white = '#FFFFFF';

// Below the input.
/** Flies up, so that it needs no mirrored form. */
export const sendIcon = outline('M12 20.25V4.25M5.25 11L12 4.25 18.75 11', { color: white, weight: 2 });
export const imagesIcon = outline(photo, { color: gray });
export const attachmentIcon = outline(
  'M20.25 11.25l-8.35 8.35a5.3 5.3 0 0 1-7.5-7.5l8.35-8.35a3.55 3.55 0 0 1 5 5l-8.3 8.3a1.77 1.77 0 0 1-2.5-2.5l7.65-7.65',
  { color: gray },
);
export { voiceSvg as microphoneIcon } from '@/ui-kit/icons/contact';

// Voice notes. Solid, as on every player.
const solid = (color: string, art: string) =>
  `<svg width="24" height="24" viewBox="0 0 24 24" fill="${color}">${art}</svg>`;
export const playIcon = solid(
  blue,
  '<path d="M7 5.1v13.8a1.4 1.4 0 0 0 2.13 1.2l11.3-6.9a1.4 1.4 0 0 0 0-2.4L9.13 3.9A1.4 1.4 0 0 0 7 5.1z"/>',
);
export const pauseIcon = solid(
  blue,
  '<rect x="5.5" y="4" width="4.75" height="16" rx="1.5"/><rect x="13.75" y="4" width="4.75" height="16" rx="1.5"/>',
);
export const stopIcon = solid(red, '<rect x="5" y="5" width="14" height="14" rx="3"/>');
export const trashIcon = outline(bin, { color: red });

// What has become of a message of the patient's own.
const tick = 'M2.75 8.5l3.25 3.25 7-7.25';
const twoTicks = 'M1 8.5l3.25 3.25 6.5-7.25M7.5 10.9l.85.85L15 4.5';
const mark = (data: string, color: string) => outline(data, { color, size: 16, grid: 16 });
export const messageSentIcon = mark(tick, gray);
export const messageSentAndRecievedIcon = mark(twoTicks, gray);
export const messageSentAndRecievedCyanIcon = mark(twoTicks, '#00B2E2');
// On the blue of pictures, documents and voice notes.
export const messageSentBlueIcon = mark(tick, '#E9EDFE');
export const messageSentAndRecievedBlueIcon = mark(twoTicks, '#E9EDFE');
/** The cyan of the other one can't be told from this ground. */
export const messageSeenOnBlueIcon = mark(twoTicks, '#6FF2FF');
export const messageNotSentIcon = outline(alert, { color: red, size: 16 });

// Files.
export const imageIcon = outline(photo, { size: 20 });
export const pdfIcon = PDFIcon;
export const wordIcon = WordIcon;

// Menus of the chats and of the gallery.
export { helpSvg as helpIcon, moreDots as threeDotsIcon } from '@/ui-kit/icons/marks';
export const mediaIcon = outline(photo);
export const photosIcon = imagesIcon;
const fullPage = `${page}M8.5 11.75h7M8.5 14.75h7M8.5 17.75h4.5`;
export const documentsIcon = outline(fullPage, { color: gray });
export const deleteIcon = trashIcon;
export const shareIcon2 = outline(shareTray);
export const PatientMedicalRecordIcon = medicalReportSVG;
/** Onward in English; Arabic turns it. */
export const chevronIcon = outline(toRight);
export const chevronWhiteIcon = outline(toRight, { color: white, weight: 2.5 });

// Above the messages.
export const encryptedIcon = outline(padlock, { color: gray, size: 20 });
const pin =
  'M8.25 2.75h7.5M9.25 2.75v6.1c0 .6-.3 1.15-.8 1.5L6.4 11.8a1.75 1.75 0 0 0-.75 1.45v.75a1 1 0 0 0 1 1h10.7a1 1 0 0 0 1-1v-.75a1.75 1.75 0 0 0-.75-1.45l-2.05-1.45a1.83 1.83 0 0 1-.8-1.5v-6.1M12 15v6.25';
export const fixedMessageIcon = outline(pin, { size: 20 });
export const pinBlueIcon = outline(pin, { color: blue, size: 20 });

// On the dark layer that covers the chat while its keys are exchanged.
export const encryptionSuccessIcon = picture(
  72,
  72,
  `<circle cx="36" cy="36" r="34" fill="#13C16D"/><g stroke="${white}" stroke-width="3"><rect x="21" y="32" width="30" height="23" rx="5"/><path d="M27 32v-5.5a9 9 0 0 1 18 0V32M30.5 43.5l4 4 7.5-8"/></g>`,
);
export const sslIcon = picture(
  70,
  32,
  `<rect x="1" y="1" width="68" height="30" rx="15" stroke="${white}" stroke-opacity=".6"/><g stroke="${white}" stroke-width="1.75"><rect x="11" y="14" width="12" height="9" rx="2"/><path d="M13.5 14v-2.5a3.5 3.5 0 0 1 7 0V14"/><path stroke-width="2" d="M36.5 12.2c-.6-.8-1.5-1.2-2.6-1.2-1.5 0-2.7.9-2.7 2.3 0 3 5.6 1.7 5.6 4.9 0 1.6-1.3 2.6-3 2.6-1.2 0-2.2-.5-2.9-1.4M47.2 12.2c-.6-.8-1.5-1.2-2.6-1.2-1.5 0-2.7.9-2.7 2.3 0 3 5.6 1.7 5.6 4.9 0 1.6-1.3 2.6-3 2.6-1.2 0-2.2-.5-2.9-1.4M53 11v9.8h5.4"/></g>`,
);

// Cards in the chat.
export const caseStudyIcon = outline(
  `${box(4.25, 4.25, 15.5, 17, 3)}M8.75 4.25a1.5 1.5 0 0 1 1.5-1.5h3.5a1.5 1.5 0 0 1 1.5 1.5v.5a1.5 1.5 0 0 1-1.5 1.5h-3.5a1.5 1.5 0 0 1-1.5-1.5zM8.25 11.25h7.5M8.25 15.75h4.5`,
  { color: blue },
);
export const treatmentPlanIcon = outline(bookedDate, { color: blue });
export const recommendationIcon = outline(fullPage, { color: white });
/** A page with a doctor's bag before it. */
export const medicineIcon = outline(
  'M8.25 21.25H7.5a3 3 0 0 1-3-3V5.75a3 3 0 0 1 3-3h5.75L19 8.5v1M13.25 2.75V6.5a2 2 0 0 0 2 2H19M13.5 14.25v-1a1 1 0 0 1 1-1h3a1 1 0 0 1 1 1v1M12.75 14.25h6.5a2 2 0 0 1 2 2v3a2 2 0 0 1-2 2h-6.5a2 2 0 0 1-2-2v-3a2 2 0 0 1 2-2zM16 16.25v3M14.5 17.75h3',
  { color: white },
);
/** A person who sits cross-legged and breathes. */
export const calmPersonIcon = outline(
  `${circle(12, 5, 2.25)}M12 10c-2.1 0-3.3 1.1-3.7 2.9L7.6 16M12 10c2.1 0 3.3 1.1 3.7 2.9l.7 3.1M7.6 16l-3.1.6M16.4 16l3.1.6M9 15.75L4.9 18.3a1.35 1.35 0 0 0 .7 2.5h3.15L14 18.5M15 15.75l4.1 2.55a1.35 1.35 0 0 1-.7 2.5h-3.15L13 19.8`,
  { color: white },
);
export const laboratoryIcon = outline(flask, { color: white });

// What a call leaves behind. The bubble gives them the colour of its text.
/** Laid flat, as hung up. */
const hungUp = (y: number) =>
  `M12 ${y}c-3.4 0-6.4 1-8.3 2.7a2.6 2.6 0 0 0-.7 2.7l.35 1.15a1.35 1.35 0 0 0 1.65.9l2.6-.7a1.35 1.35 0 0 0 1-1.3v-1.6a11.5 11.5 0 0 1 6.8 0v1.6a1.35 1.35 0 0 0 1 1.3l2.6.7a1.35 1.35 0 0 0 1.65-.9L21 ${y + 5.4}a2.6 2.6 0 0 0-.7-2.7C18.4 ${y + 1} 15.4 ${y} 12 ${y}z`;
const wideCamera = `${box(2.25, 5, 14, 14, 3.25)}M16.25 10.75l3.75-2.5a1.1 1.1 0 0 1 1.75.9v5.7a1.1 1.1 0 0 1-1.75.9l-3.75-2.5`;
const missed = 'M6.75 7.75V4M6.75 4h3.75M6.75 4l4.1 4.1a1.6 1.6 0 0 0 2.3 0L17.5 3.75';
export const missedAudioCallIcon = outline(`${hungUp(11.75)}${missed}`, { color: ink });
export const missedVideoCallIcon = outline(
  `${wideCamera}M5.75 12V9.75M5.75 9.75H8M5.75 9.75l2.85 2.9a.95.95 0 0 0 1.35 0l2.8-2.9`,
  { color: ink },
);
export const audioCallStartedIcon = outline(`${handset}M14.75 9.25l6-6M16.25 3.25h4.5v4.5`, { color: ink });
export const videoCallStartedIcon = outline(wideCamera, { color: ink });
export const audioCallEndedIcon = outline(hungUp(8), { color: ink });
export const videoCallEndedIcon = outline(`${wideCamera}M6.25 12.15l2.1 2.1 3.9-4.2`, { color: ink });

/** Two bubbles, for a conversation that hasn't begun. */
export const noMessagesIcon = picture(
  72,
  72,
  `<path fill="#C4D0FC" d="M31 10h26a9 9 0 0 1 9 9v14a9 9 0 0 1-9 9h-1v6.5a1.75 1.75 0 0 1-2.95 1.25L45 42H31a9 9 0 0 1-9-9V19a9 9 0 0 1 9-9z"/><path fill="${blue}" stroke="#F5F5F7" stroke-width="3" d="M15 25h24a9 9 0 0 1 9 9v13a9 9 0 0 1-9 9H28l-8.6 7.3A1.75 1.75 0 0 1 16.5 62v-6H15a9 9 0 0 1-9-9V34a9 9 0 0 1 9-9z"/><path stroke="${white}" stroke-width="3" d="M16 37h22M16 45h13"/>`,
);
