import { blue, outline, picture } from '@/ui-kit/icons/draw';
import { gift } from '@/ui-kit/icons/shapes';

export const WIDTH = 180;
/** Higher than the card, whose edges cut off the arms. */
export const HEIGHT = 250;

/** The centre of the drawings is at 100, 75. */
const art = (markup: string) =>
  picture(WIDTH, HEIGHT, `<g transform="translate(-10 50) rotate(24 100 75)">${markup}</g>`);

interface Colors {
  skin: string;
  shade: string;
  sleeve: string;
}

/** A hand that reaches from the upper left to the middle. */
const hand = ({ skin, shade, sleeve }: Colors) =>
  `<path d="M-66 -46L46 38" stroke="${sleeve}" stroke-width="30" stroke-linecap="butt"/><path d="M44 36.5L50 41" stroke="#FFFFFF" stroke-width="33" stroke-linecap="butt"/><g stroke="${skin}"><path d="M54 44L68 54" stroke-width="24"/><path d="M72 47Q86 50 97 57M71 55Q87 59 99 66M69 61Q83 67 94 74M62 41Q76 34 85 40" stroke-width="8.5"/><path d="M65 65Q76 73 86 80" stroke-width="7.5"/></g><path d="M76 53.5Q84 56 91 59.5M74 61Q82 64.5 89 69M70 67Q77 71.5 83 75.5" stroke="${shade}" stroke-width="1.2"/>`;

export const firstHand = art(hand({ skin: '#F7CFB2', shade: '#E2A783', sleeve: '#486DF6' }));

export const secondHand = art(
  `<g transform="rotate(180 100 75)">${hand({ skin: '#C98B62', shade: '#A96F48', sleeve: '#13C16D' })}</g>`,
);

export const spark = art(
  '<path d="M100 50V38M118 56l8-9M82 94l-8 9M100 100v12" stroke="#F5B93A" stroke-width="3"/>',
);

export const giftIcon = outline(gift, { color: blue });
