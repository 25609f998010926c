import { box, circle, handset, outline } from '@/ui-kit/icons/draw';

export const audioCallIcon = outline(handset);
export const videoCallIcon = outline(
  `${box(2.75, 5.75, 13.25, 12.5, 3)}M16 10.75l3.6-2.3a1.07 1.07 0 0 1 1.65.9v5.3a1.07 1.07 0 0 1-1.65.9L16 13.25`,
);

// In the menu.
export const invitePersonIcon = outline(
  `${circle(9.75, 7.25, 3.75)}M2.75 20.5a7 6.5 0 0 1 14 0M18.5 8.25v5.5M15.75 11h5.5`,
);
/** A coin that comes back. */
export const refundIcon = outline(
  'M4.5 8.25A8.75 8.75 0 1 1 3.25 12M4.25 3.75v4.5h4.5M12 7.75v8.5M14.5 9.9c-.4-.75-1.35-1.15-2.5-1.15-1.4 0-2.5.6-2.5 1.6 0 2.3 5 1 5 3.3 0 1-1.1 1.6-2.5 1.6-1.15 0-2.1-.4-2.5-1.15',
);
