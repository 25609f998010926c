import { closingTexts } from './texts';

test.each([
  [{}, 'irreversible.', 'هالفيو.'],
  [{ appointments: 1 }, ', and you will lose 1 upcoming appointment.', '، وسوف تفقد موعد واحد قادم.'],
  [{ appointments: 2, balance: 0 }, ' 2 upcoming appointments.', ' موعدين قادمين.'],
  [{ appointments: 10 }, ' 10 upcoming appointments.', ' 10 مواعيد قادمة.'],
  [{ appointments: 11 }, ' 11 upcoming appointments.', ' 11 موعد قادم.'],
  [
    { balance: 12.5 },
    ', and you will lose 12.50 SR your current wallet balance.',
    '، وسوف تفقد 12.50 ر.س رصيد محفظتك الحالي.',
  ],
  [
    { appointments: 3, balance: 40 },
    ' 3 upcoming appointments and 40 SR your current wallet balance.',
    ' 3 مواعيد قادمة و 40 ر.س رصيد محفظتك الحالي.',
  ],
])('what is lost with %o', (loss, english, arabic) => {
  expect(closingTexts.en.youWillLose(loss).endsWith(english)).toBe(true);
  expect(closingTexts.ar.youWillLose(loss).endsWith(arabic)).toBe(true);
});
