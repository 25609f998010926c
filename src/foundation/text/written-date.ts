import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';

dayjs.extend(customParseFormat);

/** How servers write dates beside ISO, in the time of this device. Browsers guess at these, phones don't read them. */
const FORMATS = [
  'DD/MM/YYYY',
  'D/M/YYYY',
  'YYYY/MM/DD',
  'YYYY-MM-DD hh:mm A',
  'YYYY-MM-DD h:mm A',
  'YYYY-MM-DD HH:mm',
  'YYYY-MM-DD HH:mm:ss',
];

/** The last moment that a `Date` can hold. */
const LAST = 8.64e15;

const isIso = (text: string) => /^\d{4}-\d\d-\d\d(T|$)/.test(text);

/** A date from a server, to be written or reckoned with. A day without a time begins here, not in Greenwich. */
export function readDate(value: ConfigType): Dayjs {
  if (typeof value === 'string' && !isIso(value)) {
    const written = dayjs(value, FORMATS, true);
    if (written.isValid()) return written;
  }
  return dayjs(value);
}

/** Milliseconds since 1970, whether they come as a number, as its text or as a date. Nothing for what names no time. */
export function momentOf(value: unknown): number | undefined {
  let moment: unknown = value;
  if (value instanceof Date) moment = value.getTime();
  if (typeof value === 'string' && value.trim()) {
    const number = Number(value);
    if (!Number.isNaN(number)) moment = number;
    else moment = isIso(value) ? Date.parse(value) : readDate(value).valueOf();
  }
  return typeof moment === 'number' && Math.abs(moment) <= LAST ? moment : undefined;
}
