import { gray, information, outline } from '@/ui-kit/icons/draw';

export const endedIcon = outline(information, { color: gray, size: 20 });
