import {
  blue,
  box,
  bubble,
  dot,
  envelope,
  gray,
  green,
  handset,
  ink,
  outline,
  question,
  roundBubble,
} from './draw';

const videoLens = 'M16 10.75l3.6-2.3a1.07 1.07 0 0 1 1.65.9v5.3a1.07 1.07 0 0 1-1.65.9L16 13.25';
const video = `${box(2.75, 5.75, 13.25, 12.5, 3)}${videoLens}`;
const microphone = `${box(8.5, 2.75, 7, 11.5, 3.5)}M4.75 11a7.25 7.25 0 0 0 14.5 0M12 18.25v3`;
const chat = `${bubble}M7.5 8.75h9M7.5 12.75h5.5`;

export const emailSvg = outline(envelope, { color: gray });
export const emailInfoSvg = outline(envelope, { color: gray });
export const activeEmailInfoSvg = outline(envelope, { color: blue });
export const phoneSvg = outline(handset, { color: blue });
export const importantPhonesSvg = outline(`${handset}M17.25 3.25v4${dot(17.25, 10.25)}`);
export const mobilePhoneUpdateIcon = outline(
  `M17.75 9V5.75a3 3 0 0 0-3-3h-6.5a3 3 0 0 0-3 3v12.5a3 3 0 0 0 3 3h3M10 5.75h3M14.25 21.25l.4-2.3 4.45-4.45a1.35 1.35 0 0 1 1.9 1.9l-4.45 4.45z`,
  { color: gray },
);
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
export const TicketsSvg = outline(
  'M5.5 5.25h13A2.75 2.75 0 0 1 21.25 8v1.5a2.5 2.5 0 0 0 0 5V16a2.75 2.75 0 0 1-2.75 2.75h-13A2.75 2.75 0 0 1 2.75 16v-1.5a2.5 2.5 0 0 0 0-5V8A2.75 2.75 0 0 1 5.5 5.25zM14.25 8.75v.75M14.25 11.65v.7M14.25 14.5v.75',
);
export const FAQSvg = outline(`${bubble}${question(12, 8.75, 1.9)}`);
export const report = outline(`${bubble}${question(12, 8.75, 1.9)}`, { color: '#DB1818', weight: 1.3333 });
export const reportPerson = outline(`${bubble}${question(12, 8.75, 1.9)}`, { color: ink, weight: 1.3333 });
export const chatNowIcon = outline(chat, { color: '#FFFFFF' });

// The ways to hold a session, and their selected forms.
export const chatSvg = outline(chat, { color: gray });
export const voiceSvg = outline(microphone, { color: gray });
export const videoSvg = outline(video, { color: gray });
export const selectedChatSvg = outline(chat, { color: blue });
export const selectedVoiceSvg = outline(microphone, { color: blue });
export const selectedVideoSvg = outline(video, { color: blue });
