import { envelope, gray, outline, red } from '@/ui-kit/icons/draw';

export const validEmailIcon = outline(envelope, { color: gray });
export const unValidEmailIcon = outline(envelope, { color: red });
