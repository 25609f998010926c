import { blue, circle, gray, outline, picture, shield } from '@/ui-kit/icons/draw';

/** Three people in a circle. */
export const groupChatMark = picture(
  32,
  32,
  `<circle cx="16" cy="16" r="16" fill="${blue}"/><g stroke="#FFFFFF"><path d="${circle(16, 11.75, 2.75)}M10.5 22a5.5 4.75 0 0 1 11 0M9.5 9.9a2.25 2.25 0 0 0 0 4.3M7 20.25a4.5 4 0 0 1 2-3.35M22.5 9.9a2.25 2.25 0 0 1 0 4.3M25 20.25a4.5 4 0 0 0-2-3.35"/></g>`,
);
/** Without the lock of other chats: a group's messages aren't encrypted. */
export const shieldIcon = outline(shield, { color: gray });
