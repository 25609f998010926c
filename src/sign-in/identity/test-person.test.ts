/*
 * Checks the test number from both ends: which builds get it among their settings, and what
 * `verifyIdApi` does with it. The first test reads the build settings for different environments,
 * the second runs a verification with staging switched on and off.
 */
import * as constants from '@/foundation/constants';
import { envConfig } from '@/foundation/env-config';
import { store } from '@/foundation/store';
import { signedInService } from '@/server/testing';
import { readSettings } from '../../../scripts/build-settings';
import { verifyIdApi } from './verify-id-api';

const service = signedInService();
const TEST_NATIONAL_ID = '1000000000';

const { NODE_ENV } = process.env;
afterEach(() => jest.restoreAllMocks());

test('only staging builds know the number that needs no identity check, and real builds refuse http', () => {
  const names = Object.keys(readSettings({ NODE_ENV }));
  // Fills in each setting that is known by name, so that a refusal below can't come from a missing
  // one.
  const given = {
    ...Object.fromEntries(names.map((name) => [name, 'given'])),
    HOME_LAYOUT: undefined,
    ATTRIBUTION_APP_TOKEN: '',
  };
  // The environment and the number come after the spread, or the filler would replace them.
  const built = (HALVIO_ENV: string) => readSettings({ NODE_ENV, ...given, HALVIO_ENV, TEST_NATIONAL_ID });
  expect(built('staging')).toHaveProperty('TEST_NATIONAL_ID', TEST_NATIONAL_ID);
  expect(built('production')).not.toHaveProperty('TEST_NATIONAL_ID');

  const readable = { ...given, SERVER_PATH: 'http://example.com/' };
  expect(() => readSettings({ ...readable, NODE_ENV, HALVIO_ENV: 'production' })).toThrow('SERVER_PATH');
  expect(readSettings({ ...readable, NODE_ENV, HALVIO_ENV: 'local' })).toHaveProperty('SERVER_PATH');
});

test.each([true, false])('with isStaging %s', async (isStaging) => {
  // The cast is for the type checker alone; the value is true in one run and false in the other.
  // `restoreAllMocks` puts both properties back.
  jest.replaceProperty(constants, 'isStaging', isStaging as false);
  jest.replaceProperty(envConfig, 'TEST_NATIONAL_ID', TEST_NATIONAL_ID);
  await verifyIdApi(true, { day: 1, month: 1, year: 1990 }, TEST_NATIONAL_ID, '');
  expect(await service.requests('/identity/api/v2/verify')).toHaveLength(isStaging ? 0 : 1);
  const madeUp = 'first_name_en second_name_en third_name_en last_name_en';
  expect(store.getState().auth.user?.user.fullNameEn === madeUp).toBe(isStaging);
});
