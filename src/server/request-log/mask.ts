const HIDDEN = '•••';

/** Tokens, one-time codes, passwords and keys, under whatever name a request gives them. */
const SECRET =
  /token|jwt|password|secret|authorization|^api-?key$|^(private_?)?key$|^otp$|^signed_?url$|^(verification_?)?code$/i;

/** Names, birth dates and numbers of identity cards. */
const IDENTITY =
  /^national_?id$|^membership_?no$|^member_?card_?id$|^(date|year)_?of_?birth$|^birth_?date$|^dob$|(full|first|second|third|last|patient|customer|responsible|relative|employee)_?name(_?(ar|en))?$/i;

/** What patients say of how they are, why they leave, and who stands by them. */
const HEALTH =
  /^feelings$|^instant_?appointment_?text$|^insurance_?data$|^other_?reason$|^comment$|^guardian$|^(emergency|receiver)_?phone$/i;

/** For these addresses the whole body is about the patient's health, family or employer. */
const PRIVATE = new RegExp(
  `/(${[
    'patientProfile',
    'general-approval',
    'tests',
    'answers',
    'mood-records',
    'patient-daily-moods',
    'tickets',
    'ziridu/orders',
    'medication-dispensing',
    'employee',
    'organizations/associates',
    'business-requests',
    'family-members',
  ].join('|')})\\b`,
);

const isSecret = (name: string) => [SECRET, IDENTITY, HEALTH].some((names) => names.test(name));

/** Names may be read, except those of people. A record is a person's if it has a way to reach them. */
const isPerson = (record: object) => 'mobile' in record || 'email' in record;

/** A copy for reading, with every secret value hidden. */
export function masked(value: unknown): unknown {
  if (typeof value === 'string' && /^\s*[[{]/.test(value)) {
    try {
      return masked(JSON.parse(value));
    } catch {
      return value;
    }
  }
  if (Array.isArray(value)) return value.map(masked);
  if (typeof value !== 'object' || value === null) return value;
  const hides = (name: string) => isSecret(name) || (name === 'name' && isPerson(value));
  return Object.fromEntries(
    Object.entries(value).map(([name, inner]) => [name, hides(name) && inner ? HIDDEN : masked(inner)]),
  );
}

/** The address with the secret values of its query hidden. */
export const maskedAddress = (address: string) =>
  address.replace(/([?&])([^=&]+)=([^&#]*)/g, (whole, start: string, name: string) =>
    isSecret(decodeURIComponent(name)) ? `${start}${name}=${HIDDEN}` : whole,
  );

/** The body of a request to that address, as the debug screen may show it. */
export const maskedBody = (address: string, body: unknown) =>
  body && PRIVATE.test(address) ? HIDDEN : masked(body);
