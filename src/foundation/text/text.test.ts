import {
  ageOf,
  amountText,
  cleanUndefinedElement,
  convertArNumbersToEn,
  countLabel,
  formatCompactNumber,
  formatDate,
  getDateFormatFoCheck18Years,
  getDaysLabel,
  getHoursLabel,
  HasEmail,
  HasPhone,
  HasPhone1,
  hasWords,
  isHijriDOB,
  momentOf,
  portionOf,
  readBirthDate,
  sumOf,
  timeAgo,
} from '.';

test('bodies are sent without empty fields, at any depth', () => {
  const day = new Date();
  const body = {
    name: 'n',
    none: null,
    inner: { gone: undefined, count: 7 },
    zero: 0,
    no: false,
    text: '',
    day,
  };
  expect(cleanUndefinedElement(body)).toStrictEqual({
    name: 'n',
    inner: { count: 7 },
    zero: 0,
    no: false,
    text: '',
    day,
  });
  expect(body.none).toBeNull();
});

test.each([
  ['12345', true],
  ['1234', false],
  ['call 12-34 now', true],
  ['+966 (55) 123 4567', true],
  ['رقمي 0551234567', true],
  ['٠٥٥١٢٣٤٥٦٧', false],
  ['order12345', false],
  ['12345kg', false],
])('%s looks like a phone number: %s', (text, expected) => {
  expect(HasPhone(text)).toBe(expected);
});

test.each([
  ['write to sara.a@mail.co', true],
  ['SARA@MAIL.COM', true],
  ['"sara a"@mail.com', true],
  ['s@[10.0.0.1]', true],
  ['sara@mail.c', false],
  ['sara @ mail.com', false],
])('%s looks like an e-mail address: %s', (text, expected) => {
  expect(HasEmail(text)).toBe(expected);
});

test('a mobile number of any country is found among the words', () => {
  expect(HasPhone1('my number:0551234567')).toBe(true);
  expect(HasPhone1('رقمي ٠٥٥١٢٣٤٥٦٧')).toBe(true);
  expect(HasPhone1('room 12, floor 3')).toBe(false);
});

test('only Arabic-Indic digits are turned', () => {
  expect(convertArNumbersToEn('٣ من ۴')).toBe('3 من ۴');
});

test.each([
  // text, format, Hijri, born
  ['07/03/1995', 'DD/MM/YYYY', false, '1995-03-07'],
  ['1995/03/07', 'YYYY/MM/DD', false, '1995-03-07'],
  ['1415/03/01', 'iYYYY/iMM/iDD', true, '1994-08-08'],
  ['01/03/1415', 'DD/MM/YYYY', true, '1994-08-08'],
  ['7/3/1995', 'YYYY/MM/DD', false, '1995-03-07'],
  ['07-03-1995', 'iYYYY/iMM/iDD', true, '1995-03-07'],
  ['01-03-1415', 'iYYYY/iMM/iDD', true, '1994-08-08'],
  ['31/02/1995', 'DD/MM/YYYY', false, undefined],
  ['', 'iYYYY/iMM/iDD', false, undefined],
])('the birth date "%s"', (text, format, isHijri, born) => {
  expect(getDateFormatFoCheck18Years(text)).toBe(format);
  expect(isHijriDOB(text)).toBe(isHijri);
  expect(readBirthDate(text)?.format('YYYY-MM-DD')).toBe(born);
});

test('years are whole on the birthday, not the day before', () => {
  expect(ageOf('07/03/2000', new Date('2018-03-06T23:59:59Z'))).toBe(17);
  expect(ageOf('07/03/2000', new Date('2018-03-07T00:00:00Z'))).toBe(18);
});

test('money is computed in decimals and an exact half rounds up', () => {
  expect(portionOf(1.005, 1, 1)).toBe(1.01);
  expect(portionOf(75, 85, 200)).toBe(31.88);
  expect(portionOf('112.50', 20)).toBe(22.5);
  expect(portionOf(-1.005, 1, 1)).toBe(-1.01);
  expect(portionOf(5e-7, 1, 1)).toBe(0);
  expect(portionOf('none', 1)).toBeNaN();
  expect(sumOf(0.1, 0.2, '10.07')).toBe(10.37);
  expect([50, 12.5, '7.25', 1.999, NaN].map(amountText)).toEqual(['50', '12.50', '7.25', '2', '']);
});

test('counts take four forms and dates keep the digits 0 to 9', () => {
  const forms = { one: 'جلسة واحدة', two: 'جلستان', few: 'جلسات', many: 'جلسة' };
  expect([1, 2, 3, 10, 11].map((count) => countLabel(count, forms))).toEqual([
    'جلسة واحدة',
    'جلستان',
    '3 جلسات',
    '10 جلسات',
    '11 جلسة',
  ]);
  expect(formatDate('2024-03-07T14:30:00', 'DD MMMM YYYY - hh:mm a', 'ar')).toBe('07 مارس 2024 - 02:30 م');
  expect(formatDate('2024-03-07T14:30:00', 'DD MMM YYYY - hh:mm a', 'en')).toBe('07 Mar 2024 - 02:30 pm');
  // Noon is the afternoon's first hour.
  expect(formatDate('2024-03-07T12:45:00', 'h:mm A', 'ar')).toBe('12:45 م');
});

test('days and hours are counted, and two of them bend in a sentence', () => {
  const both = (count: number, isArabic: boolean, isObject?: boolean) => [
    getDaysLabel(count, isArabic, isObject),
    getHoursLabel(count, isArabic, isObject),
  ];
  expect([0, 1, 2, 11].map((count) => both(count, false))).toEqual([
    ['', ''],
    ['1 day', '1 hour'],
    ['2 days', '2 hours'],
    ['11 days', '11 hours'],
  ]);
  expect([1, 2, 10, 11].map((count) => both(count, true))).toEqual([
    ['يوم واحد', 'ساعة واحدة'],
    ['يومان', 'ساعتان'],
    ['10 أيام', '10 ساعات'],
    ['11 يوم', '11 ساعة'],
  ]);
  expect(both(2, true, true)).toEqual(['يومين', 'ساعتين']);
});

test.each<[number, string, string]>([
  [-60_000, 'منذ ثوانٍ', 'a few seconds ago'],
  [5 * 60_000, 'منذ 5 دقائق', '5 minutes ago'],
  [25 * 60_000, 'منذ 25 دقيقة', '25 minutes ago'],
  [2 * 3_600_000, 'منذ ساعتين', '2 hours ago'],
  [12 * 86_400_000, 'منذ 12 يومًا', '12 days ago'],
])('what happened %i ms before now was %s', (before, arabic, english) => {
  const now = Date.now();
  const then = now - before;
  expect([timeAgo(then, now, 'ar'), timeAgo(new Date(then).toISOString(), now, 'en')]).toEqual([
    arabic,
    english,
  ]);
  expect(timeAgo(undefined, now)).toBe('');
});

test('dates from servers are read alike in every engine', () => {
  const at = (...parts: [number, number, number, number?, number?]) => new Date(...parts).getTime();
  const written: [unknown, number | undefined][] = [
    ['03/02/2026', at(2026, 1, 3)],
    ['2026/02/03', at(2026, 1, 3)],
    ['2026-02-03 09:05 PM', at(2026, 1, 3, 21, 5)],
    ['2026-02-03 21:05', at(2026, 1, 3, 21, 5)],
    ['2026-02-03T09:00:00.000Z', Date.UTC(2026, 1, 3, 9)],
    ['1770109200000', 1_770_109_200_000],
    [1_770_109_200_000, 1_770_109_200_000],
    ['', undefined],
    ['soon', undefined],
    [null, undefined],
  ];
  for (const [text, moment] of written) expect([text, momentOf(text)]).toEqual([text, moment]);
  expect(formatDate('03/02/2026', 'D MMM YYYY', 'en')).toBe('3 Feb 2026');
  expect(formatDate('', 'D MMM YYYY', 'en')).toBe('');
});

test.each([
  [0, '0', '0'],
  [999, '999', '999'],
  [1000, '1K', '1 ألف'],
  [1290, '1.2K', '1.2 ألف'],
  [999_999, '999.9K', '999.9 ألف'],
  [3_000_000, '3M', '3 مليون'],
])('%s is short in a small place', (count, english, arabic) => {
  expect([formatCompactNumber(count, 'en'), formatCompactNumber(count, 'ar')]).toEqual([english, arabic]);
});

test.each([
  ['أبها', 'ابها', true],
  ['جدة', 'جده', true],
  ['الأحساء', 'الاحساء', true],
  ['Abha', 'bHA', true],
  ['جدة', 'الرياض', false],
])('%s is found by %s: %s', (name, typed, expected) => expect(hasWords(name, typed)).toBe(expected));
