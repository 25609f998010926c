import { dot, gray, outline, ring } from '@/ui-kit/icons/draw';

export const endedIcon = outline(`${ring}M12 11.25v5${dot(12, 7.75)}`, { color: gray, size: 20 });
