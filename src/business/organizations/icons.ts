import { gray, outline, red } from '@/ui-kit/icons/draw';
import { envelope } from '@/ui-kit/icons/shapes';

export const validEmailIcon = outline(envelope, { color: gray });
export const unValidEmailIcon = outline(envelope, { color: red });
