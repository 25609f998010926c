import { envConfig } from '@/foundation/env-config';
import { isPhoneApp } from '@/platform/device';
import { openLink } from '@/platform/links';

/** The terms exist in Arabic only. */
const TERMS = `${envConfig.WEBSITE}ar/terms-conditions`;

/**
 * For the text that leads to the terms. A browser's own link is pressed by Enter, too, and can be opened in whatever way
 * the patient likes.
 */
export const opensTerms: object = {
  // Within a sentence not everybody sees a link by its colour.
  style: { textDecorationLine: 'underline' },
  ...(isPhoneApp
    ? { onPress: () => void openLink(TERMS) }
    : { href: TERMS, hrefAttrs: { target: 'blank', rel: 'noopener' } }),
};
