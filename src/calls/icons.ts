import { blue, circle, dot, gray, ink, outline, picture } from '@/ui-kit/icons/draw';
import { bubble, camera, heart, microphone } from '@/ui-kit/icons/shapes';

// What calls and meetings draw. Those with a colour take the stroke that they are given.
type Drawing = (color?: string) => string;

const drawing =
  (data: string): Drawing =>
  (color = ink) =>
    outline(data, { color });

const crossed = 'M3.25 3.25l17.5 17.5';

export const speakerIcon = drawing(
  'M11.75 5.3v13.4a.9.9 0 0 1-1.45.7L6.5 16.25H4.25a1.5 1.5 0 0 1-1.5-1.5v-5.5a1.5 1.5 0 0 1 1.5-1.5H6.5l3.8-3.15a.9.9 0 0 1 1.45.7zM15.25 9a4.25 4.25 0 0 1 0 6M18 6.25a8.13 8.13 0 0 1 0 11.5',
);
export const videoOnIcon = drawing(camera);
export const videoOffIcon = drawing(`${camera}${crossed}`);
export const micOnIcon = drawing(microphone);
export const micOffIcon = drawing(`${microphone}${crossed}`);
/** The fan of a wireless signal. */
export const networkQualityIcon = drawing(
  `M2.75 9.25a13.2 13.2 0 0 1 18.5 0M6 12.75a8.6 8.6 0 0 1 12 0M9.1 16.2a4.2 4.2 0 0 1 5.8 0${dot(12, 19.25)}`,
);

export const chatIcon = outline(bubble, { color: 'white' });
export const hangUpIcon = outline(
  'M12 9.25c3.4 0 6.1.8 8.1 2.35a2.6 2.6 0 0 1 .95 2.55l-.25 1.1a1.4 1.4 0 0 1-1.65 1.05l-2.75-.6a1.4 1.4 0 0 1-1.1-1.35v-1.6c-2.1-.6-4.5-.6-6.6 0v1.6a1.4 1.4 0 0 1-1.1 1.35l-2.75.6a1.4 1.4 0 0 1-1.65-1.05l-.25-1.1a2.6 2.6 0 0 1 .95-2.55c2-1.55 4.7-2.35 8.1-2.35z',
  { color: 'white' },
);

export const micOffBlackIcon = micOffIcon();
export const micOffGrayIcon = micOffIcon(gray);
export const micOffWhiteIcon = micOffIcon('white');
export const expandIcon = outline(
  'M9 3.75H6.25a2.5 2.5 0 0 0-2.5 2.5V9M15 3.75h2.75a2.5 2.5 0 0 1 2.5 2.5V9M9 20.25H6.25a2.5 2.5 0 0 1-2.5-2.5V15M15 20.25h2.75a2.5 2.5 0 0 0 2.5-2.5V15',
  { color: 'white' },
);
/** The service's own mark, in place of a person's picture. */
export const halvioIcon = picture(
  72,
  72,
  `<path fill="white" d="${circle(36, 36, 36)}"/><path stroke="${blue}" stroke-width="2.5" d="${heart(36, 37, 1.7)}"/>`,
);
