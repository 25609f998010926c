import { fireEvent, screen, waitFor } from '@testing-library/react';
import { strings } from '@/foundation/strings';
import { recorder } from '@/platform/sinks';
import { configureAxios } from '@/server/client';
import { queryClient } from '@/server/query';
import { renderIn } from '@/ui-kit/testing';
import { localService } from '@local-service/testing';
import { CountryPickerModal } from './CountryPicker';
import { Nationalties } from './nationalties';
import { offeredCountries, searchCountries } from './use-countries';

const service = localService();
beforeEach(async () => {
  await service.reset();
  queryClient.clear();
  configureAxios();
});

const letters = (countries: { alpha_2_code: string }[]) =>
  countries.map(({ alpha_2_code }) => alpha_2_code).join(' ');

test('a shared calling code means its main country first', () => {
  const first = (code: string) => Nationalties.find(({ dial_code }) => dial_code === code)?.alpha_2_code;
  const codes = ['+1', '+7', '+39', '+44', '+47', '+61', '+212', '+358', '+599'];
  expect(codes.map(first)).toEqual(['US', 'RU', 'IT', 'GB', 'NO', 'AU', 'MA', 'FI', 'CW']);
  for (const country of Nationalties) {
    expect(country).toMatchObject({
      alpha_2_code: expect.stringMatching(/^[A-Z]{2}$/),
      dial_code: expect.stringMatching(/^\+[1-9]\d{0,3}$/),
      nationality: expect.stringMatching(/./),
      names: { en: expect.stringMatching(/./), ar: expect.stringMatching(/^[\u0600-\u06ff]/) },
    });
  }
});

test.each([
  ['home comes first, then by name', ['20', '966', '971'], 'en', 'SA EG AE'],
  ['in Arabic by the Arabic names', ['20', '966', '971'], 'ar', 'SA AE EG'],
  ['every country of a shared code', ['7', '44'], 'en', 'GG IM JE KZ RU GB'],
  ['a longer code is another one', ['12'], 'en', 'SA'],
  ['nothing known', [], 'ar', 'SA'],
] as const)('offers countries: %s', (_rule, allowed, language, expected) => {
  expect(letters(offeredCountries(Nationalties, [...allowed], language))).toBe(expected);
});

test.each([
  ['سعودية', 'SA'],
  ['الامارات', 'AE'],
  ['عمان', 'OM'],
  ['oman', 'OM'],
  ['٩٦٦', 'SA'],
  ['+٩٦ ٦', 'SA'],
  ['00966', 'SA'],
  ['aland', 'AX'],
  ['uk', 'GB UA'],
  ['بريطانيا', 'GB'],
  ['nowhere', ''],
])('finds by “%s”', (text, expected) => {
  expect(letters(searchCountries(Nationalties, text))).toBe(expected);
});

test('a choice is reported by the name on screen and handed over; the host closes', async () => {
  const choose = jest.fn();
  renderIn('ar', <CountryPickerModal show title="ignored" Setselectet={choose} onClosePanel={() => {}} />);
  recorder.clear();
  fireEvent.click(await screen.findByText('مصر'));
  expect(choose).toHaveBeenCalledWith({ cca2: 'EG', callingCode: ['20'], name: 'مصر' });
  expect(recorder.calls).toMatchObject([
    { sink: 'engagement', arguments: ['Country Selected', { 'Country Name': 'مصر' }] },
    { sink: 'sessionRecording', arguments: ['Country Selected', { Country_Name: 'مصر' }] },
    { sink: 'appAnalytics', arguments: ['countrySelected', { Country_Name: 'مصر' }] },
    { sink: 'attribution', arguments: ['Country_Selected', { 'Country Name': 'مصر' }] },
  ]);
  expect(screen.getByRole('heading').textContent).toBe('الدولة أو المنطقة');
});

test('countries that could not be loaded can be asked for again', async () => {
  await service.fail({ path: 'api/app-settings', status: 400, times: 1 });
  renderIn('en', <CountryPickerModal show Setselectet={() => {}} onClosePanel={() => {}} />);
  await screen.findByText(strings.signInCountriesFailed);
  fireEvent.click(screen.getByText(strings.tryAgain));
  await screen.findByText('Egypt');
  expect(screen.queryByText(strings.signInCountriesFailed)).toBeNull();
});

test('a host can close it before it has come in', async () => {
  const props = { Setselectet: () => {}, onClosePanel: () => {} };
  const { rerender } = renderIn('en', <CountryPickerModal show {...props} />);
  rerender(<CountryPickerModal show={false} {...props} />);
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
});
