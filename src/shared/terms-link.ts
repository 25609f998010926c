import { envConfig } from '@/foundation/env-config';
import { isPhoneApp } from '@/platform/device';
import { openLink } from '@/platform/links';

/** The terms exist in Arabic only. */
const TERMS = `${envConfig.WEBSITE}ar/terms-conditions`;

/**
 * For a text that leads to the terms. In browsers it is a real link, which Enter opens too, and which can be
 * opened in a new tab.
 */
export const opensTerms: object = {
  // Not everybody can see a link within a sentence by its colour.
  style: { textDecorationLine: 'underline' },
  ...(isPhoneApp
    ? { onPress: () => void openLink(TERMS) }
    : { href: TERMS, hrefAttrs: { target: 'blank', rel: 'noopener' } }),
};
