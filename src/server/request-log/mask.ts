const HIDDEN = '•••';

/** Tokens, one-time codes, passwords and keys, under whatever name a request gives them. */
const SECRET =
  /token|jwt|password|secret|authorization|^api-?key$|^(private_?)?key$|^otp$|^(verification_?)?code$/i;

/** What tells who somebody is. */
const IDENTITY =
  /^national_?id$|^(date|year)_?of_?birth$|^birth_?date$|^dob$|(full|first|second|third|last|patient|customer|responsible|relative|employee)_?name(_?(ar|en))?$/i;

/** What patients say of how they are, why they leave, and who stands by them. */
const HEALTH =
  /^feelings$|^instant_?appointment_?text$|^insurance_?data$|^other_?reason$|^guardian$|^(emergency|receiver)_?phone$/i;

/** Whatever is in these bodies is about somebody's life. */
const PRIVATE = /\/(patientProfile|general-approval)\b/;

const isSecret = (name: string) => [SECRET, IDENTITY, HEALTH].some((names) => names.test(name));

/** Most things have a name that may be read. Those of people stand beside a way to reach them. */
const isPerson = (record: object) => 'mobile' in record || 'email' in record;

/** A copy to look at, in which every secret value is hidden. */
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

/** A body for whoever looks at the request to that address. */
export const maskedBody = (address: string, body: unknown) =>
  body && PRIVATE.test(address) ? HIDDEN : masked(body);
