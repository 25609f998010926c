import { blue, circle, gray, information, ink, outline, picture } from '@/ui-kit/icons/draw';
import { circledPlus } from '@/ui-kit/icons/shapes';

/** Two stacks of coins and a plus sign. */
const coins =
  'M2.75 10.5c0-1.1 1.9-2 4.25-2s4.25.9 4.25 2-1.9 2-4.25 2-4.25-.9-4.25-2zM2.75 10.5v3.75c0 1.1 1.9 2 4.25 2s4.25-.9 4.25-2V10.5M2.75 14.25V18c0 1.1 1.9 2 4.25 2s4.25-.9 4.25-2v-3.75M12.75 14.25c0-1.1 1.9-2 4.25-2s4.25.9 4.25 2-1.9 2-4.25 2-4.25-.9-4.25-2zM12.75 14.25V18c0 1.1 1.9 2 4.25 2s4.25-.9 4.25-2v-3.75M17 3.25v5.5M14.25 6h5.5';

export const coinsIcon = outline(coins);
export const blueCoinsIcon = outline(coins, { color: blue });
export const grayCoinsIcon = outline(coins, { color: gray });

/** Money that comes in: an arrow to the lower left. Turned by half a circle it stands for money that goes out. */
export const moneyInIcon = outline('M17.5 6.5l-11 11M6.5 8.25v9.25h9.25');

/** A bank card to which money comes back. */
export const cardReturnIcon = outline(
  'M21.25 11V7.5a3 3 0 0 0-3-3H5.75a3 3 0 0 0-3 3v8a3 3 0 0 0 3 3H11M2.75 9.25h18.5M6.25 14.5h2.5M21.25 20v-2a2.5 2.5 0 0 0-2.5-2.5h-4M16.75 13l-2.5 2.5 2.5 2.5',
  { color: blue },
);

export const restoreIcon = outline(
  'M20.5 9.5A9 9 0 0 0 4.25 7.25L3 9M3 4.25V9h4.75M3.5 14.5a9 9 0 0 0 16.25 2.25L21 15M21 19.75V15h-4.75',
  { color: '#FFFFFF' },
);

export const infoIcon = outline(information, { color: gray });

export const walletAmountActionsTopUpIcon = outline(circledPlus, { color: '#FFFFFF' });
export const walletAmountActionsSendIcon = outline(
  'M20.9 3.1L10.25 13.75M20.9 3.1l-6.4 17.4a.75.75 0 0 1-1.4.02l-2.85-6.77-6.77-2.85a.75.75 0 0 1 .02-1.4z',
  { color: '#FFFFFF' },
);

/** A receipt with a clock: nothing has been paid yet. */
export const emptyReceiptIcon = picture(
  86,
  86,
  `<path fill="#E9EDFE" stroke="#91A7FA" stroke-width="2" d="M18 12h44a4 4 0 0 1 4 4v54l-8-5-8 5-8-5-8 5-8-5-8 5-8-5V16a4 4 0 0 1 4-4z"/><path stroke="#486DF6" stroke-width="2.5" d="M26 27h28M26 37h18M26 47h12"/><path fill="#FFFFFF" stroke="#486DF6" stroke-width="2.5" d="${circle(62, 60, 15)}"/><path stroke="${ink}" stroke-width="2.5" d="M62 51.5V60l5.5 3.5"/>`,
);
