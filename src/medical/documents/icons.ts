import { picture } from '@/ui-kit/icons/draw';

/** The partner pharmacy: a cross on green. */
export const vedavIcon = picture(
  24,
  24,
  '<rect width="24" height="24" rx="6" fill="#DFF7EA"/><path fill="#13C16D" d="M10 5.500h4a.5.5 0 0 1 .5.5v3.500H18a.5.5 0 0 1 .5.5v4a.5.5 0 0 1-.5.5h-3.500V18a.5.5 0 0 1-.5.5h-4a.5.5 0 0 1-.5-.5v-3.500H6a.5.5 0 0 1-.5-.5v-4a.5.5 0 0 1 .5-.5h3.500V6a.5.5 0 0 1 .5-.5z"/>',
);
