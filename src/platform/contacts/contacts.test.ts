import { askForContacts, hasContacts, readContacts } from '.';
import * as phone from './service.native';

const mockRead = jest.fn(async (): Promise<object[]> => []);
const mockChoose = jest.fn(async () => []);
const mockStatus = jest.fn(async () => 'limited');

jest.mock('expo-contacts', () => ({
  Contact: { getAllDetails: () => mockRead(), presentAccessPicker: () => mockChoose() },
  ContactField: {},
  ContactsSortOrder: {},
}));
jest.mock('../permissions', () => ({
  checkPermission: () => mockStatus(),
  requestPermission: () => mockStatus(),
}));

test('a contact gets its name from its parts, and has each number once', async () => {
  const phones = ['+966 55 123 4567', '966-551234567', '055 123 4567', null].map((number, index) => ({
    id: String(index),
    label: index ? null : 'home',
    number,
  }));
  mockRead.mockResolvedValueOnce([
    {
      id: '1',
      fullName: null,
      givenName: 'Sara',
      middleName: null,
      familyName: 'Ali',
      phones,
      thumbnail: null,
    },
  ]);
  expect(await phone.read()).toEqual([
    {
      recordID: '1',
      displayName: 'Sara Ali',
      phoneNumbers: [
        { label: 'home', number: '+966 55 123 4567' },
        { label: '', number: '055 123 4567' },
      ],
      thumbnailPath: '',
    },
  ]);
  expect(mockChoose).not.toHaveBeenCalled();
});

test('a patient who shares some contacts may go on, and one who shares none yet is asked to choose', async () => {
  expect(await phone.ask()).toBe(true);
  mockRead.mockResolvedValueOnce([]).mockResolvedValueOnce([{ id: '1', phones: [] }]);
  expect(await phone.read()).toHaveLength(1);
  expect(mockChoose).toHaveBeenCalledTimes(1);

  mockStatus.mockResolvedValue('granted');
  await phone.read();
  expect(mockChoose).toHaveBeenCalledTimes(1);
  mockStatus.mockResolvedValue('denied');
  expect(await phone.ask()).toBe(false);
});

test('local builds in a browser have samples from several countries', async () => {
  expect([hasContacts, await askForContacts()]).toEqual([true, true]);
  const numbers = (await readContacts()).flatMap(({ phoneNumbers }) => phoneNumbers);
  expect(numbers.map(({ number }) => number)).toEqual(expect.arrayContaining(['+971 50 123 4567']));
});

test('other builds in a browser have none', async () => {
  jest.resetModules();
  jest.doMock('../local-build', () => ({ isLocalBuild: false }));
  const other = await import('.');
  expect([other.hasContacts, await other.askForContacts(), await other.readContacts()]).toEqual([
    false,
    false,
    [],
  ]);
});
