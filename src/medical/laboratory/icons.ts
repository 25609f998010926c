import { blue, circle, outline, picture, red, ring } from '@/ui-kit/icons/draw';

export const deliveryVanIcon = outline(
  `M5.1 17.25H2.75V6.5h10.5v10.75H8.9M13.25 9.75h3.6l4.4 3.9v3.6h-2.35M15.1 17.25h-1.85${circle(7, 17.5, 1.9)}${circle(17, 17.5, 1.9)}`,
  { color: blue },
);

/** A test tube, for what a consultant asks for. */
export const prescribedTestsIcon = outline(
  'M8.75 2.75h6.5M10 2.75V8.4a3 3 0 0 1-.4 1.5l-5 8.6a1.85 1.85 0 0 0 1.6 2.75h11.6a1.85 1.85 0 0 0 1.6-2.75l-5-8.6a3 3 0 0 1-.4-1.5V2.75M7 14.75h10',
  { color: '#FEB603' },
);

export const cancelRequestIcon = outline(`${ring}M9 9l6 6M15 9l-6 6`, { color: red });

/** A flask on a pale disc, with leaves. */
export const noTestsIcon = picture(
  120,
  104,
  `<path fill="#E9EDFE" d="${circle(60, 52, 50)}"/>
<path fill="#C9EBD8" d="M22 82c-2-12 3-21 13-25 2 11-3 21-13 25zM98 82c2-12-3-21-13-25-2 11 3 21 13 25z"/>
<path fill="#FFFFFF" stroke="${blue}" stroke-width="3" d="M53 22v20.500L37.500 70a8 8 0 0 0 7 12h31a8 8 0 0 0 7-12L67 42.500V22"/>
<path fill="#FFD9B8" d="M45.500 62h29l4.500 9a5 5 0 0 1-4.500 7.500h-29A5 5 0 0 1 41 71z"/>
<path stroke="${blue}" stroke-width="3" d="M49 22h22"/><path fill="${blue}" d="${circle(54, 70, 2.5)}${circle(64, 67, 1.8)}"/>`,
);
