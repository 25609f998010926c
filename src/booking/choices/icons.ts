import { bubble, outline, ring } from '@/ui-kit/icons/draw';

/** A clock whose hand has gone so far round. */
const clock = (hand: string) => outline(`${ring}M12 12V6.75M12 12${hand}`);

export const icon60Minutes = clock('V8.5');
export const icon45Minutes = clock('H7.5');
export const icon30Minutes = clock('V16.5');
export const sessionsIcon = outline(`${bubble}M7.5 8.75h9M7.5 12.75h5.5`);
