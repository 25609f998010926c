import dayjs from 'dayjs';
import 'dayjs/locale/ar';
import { envConfig } from '@/foundation/env-config';
import { type AppointmentRecord, sessionStart } from '@/foundation/store';
import { meridiem } from '@/foundation/store/format-appointment';
import { strings } from '@/foundation/strings';
import { convertArNumbersToEn } from '@/foundation/text';

/** What somebody who is invited to a session needs to know: when it is, and the way in. */
export function invitation(appointment: AppointmentRecord) {
  const language = strings.getLanguage();
  const start = dayjs(sessionStart(appointment) ?? null);
  const labels = start.isValid() && {
    date: convertArNumbersToEn(start.locale(language).format('dddd DD MMMM YYYY')),
    time: `${start.format('HH:mm')} ${meridiem(start, language === 'ar')}`,
  };
  const comma = language === 'ar' ? '،' : ',';
  const link = envConfig.CALL_PATH + appointment._id;
  const lead = strings.invitePersonMessage2part1;
  const when = (beforeComma: string) =>
    labels ? `${lead} ${labels.date}${beforeComma}${comma} ${strings.AT} ${labels.time}` : '';
  return {
    when: when(''),
    link,
    /** As one message, its second and third line indented by so many blanks. */
    asText: (second: number, third: number) =>
      [when(' '), ' '.repeat(second) + strings.invitePersonMessage2part2, ' '.repeat(third) + link]
        .filter(Boolean)
        .join('\n'),
  };
}
