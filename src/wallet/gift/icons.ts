import { picture } from '@/ui-kit/icons/draw';

/** Two people on a blue square, and a plus sign. */
export const selectFromContacts = picture(
  24,
  24,
  '<rect width="24" height="24" rx="6" fill="#486DF6"/><g stroke="#fff"><circle cx="9" cy="8.5" r="2.5"/><path d="M4.5 17a4.5 4.25 0 0 1 9 0M14 6.25a2.5 2.5 0 0 1 0 4.5"/></g><circle cx="17.5" cy="16.5" r="4" fill="#fff"/><path stroke="#486DF6" d="M17.5 14.75v3.5M15.75 16.5h3.5"/>',
);
