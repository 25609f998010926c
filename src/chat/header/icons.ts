import { outline } from '@/ui-kit/icons/draw';
import { camera, handset, newPerson } from '@/ui-kit/icons/shapes';

export const audioCallIcon = outline(handset);
export const videoCallIcon = outline(camera);

// In the menu.
export const invitePersonIcon = outline(newPerson);
/** A coin that comes back. */
export const refundIcon = outline(
  'M4.5 8.25A8.75 8.75 0 1 1 3.25 12M4.25 3.75v4.5h4.5M12 7.75v8.5M14.5 9.9c-.4-.75-1.35-1.15-2.5-1.15-1.4 0-2.5.6-2.5 1.6 0 2.3 5 1 5 3.3 0 1-1.1 1.6-2.5 1.6-1.15 0-2.1-.4-2.5-1.15',
);
