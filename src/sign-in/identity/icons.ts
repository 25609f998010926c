import { gray, outline, picture } from '@/ui-kit/icons/draw';
import { identity } from '@/ui-kit/icons/shapes';

export const idIcon = outline(identity, { color: gray });

/** A card that could not be read. */
export const verificationFailureIcon = picture(
  104,
  96,
  `<rect x="4" y="14" width="84" height="60" rx="10" fill="#E9EDFE" stroke="#91A7FA"/>
<circle cx="27" cy="37" r="8" fill="#FFFFFF" stroke="#91A7FA"/>
<path d="M13.5 61a13.5 11.5 0 0 1 27 0" fill="#FFFFFF" stroke="#91A7FA"/>
<path d="M51 34h24M51 45h24M51 56h10" stroke="#91A7FA" stroke-width="3"/>
<circle cx="80" cy="70" r="20" fill="#DB1818" stroke="#FFFFFF" stroke-width="4"/>
<path d="M73 63l14 14M87 63L73 77" stroke="#FFFFFF" stroke-width="3.5"/>`,
);
