export { ageOf, getDateFormatFoCheck18Years, isHijriDOB, readBirthDate } from './birth-date';
export { BOOKINGINSTANTFLOW, type BookingInstantFlow } from './booking-instant-flow';
export { cleanUndefinedElement } from './clean-undefined-element';
export { formatCompactNumber } from './compact-number';
export { EMAIL_VALIDATION_REGEX, emailError, HasEmail, HasPhone, HasPhone1 } from './contact-details';
export { convertArNumbersToEn } from './digits';
export {
  countdownLabel,
  getDaysLabel,
  getDurationLabel,
  getHoursLabel,
  getMinutesLabel,
  getSecondsLabel,
  sessionLength,
  timeParts,
} from './duration-label';
export { isKey, isToken } from './is-key';
export { capital, type CountForms, countLabel, dayLabel, formatDate } from './labels';
export { amountText, portionOf, sumOf } from './money';
export { hasWords } from './search';
export { timeAgo } from './time-ago';
export { momentOf, readDate } from './written-date';
