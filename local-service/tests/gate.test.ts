import axios from 'axios';
import { localService } from '../testing';

const service = localService();
beforeEach(() => service.reset());

const usual = {
  app: 'halvio',
  currentVersion: '1.0.0',
  platformType: 'android',
  language: 'ar',
  'accept-language': 'ar',
  apiversion: 'v2',
  appversion: 'v3',
};

const ask = async (method: string, url: string, headers: object, data?: unknown) => {
  const reply = await axios.request({ method, url, headers, data, validateStatus: () => true });
  return reply.status;
};

test.each([
  ['a guest path without the guest key', 'api/patients/refresh-jwt', {}, 401],
  ['a guest path with another key', 'api/patients/refresh-jwt', { 'api-key': 'made-up' }, 401],
  ['a made-up token', 'api/patients/refresh-jwt', { Authorization: 'Bearer made-up' }, 401],
  [
    'the guest key where a patient is needed',
    'api/patients/refresh-jwt',
    { 'api-key': 'local-guest-key' },
    401,
  ],
  ['a newer path that needs a patient', 'v2.0/api/marketing-campaigns/encrypt-patient-data', {}, 401],
  ['another version of the request', 'api/patients/refresh-jwt', { apiversion: 'v3' }, 400],
  ['two versions joined', 'api/patients/refresh-jwt', { apiversion: 'v2, v3' }, 400],
  ['no language', 'api/patients/refresh-jwt', { language: undefined }, 400],
  ['a path that nobody answers', 'api/patients/refresh', {}, 404],
])('refuses %s', async (_what, path, headers, status) => {
  expect(await ask('post', `/server/${path}`, { ...usual, ...headers }, { token: 'a' })).toBe(status);
});

test('a page of another origin may send every header of the app, and no other', async () => {
  const elsewhere = service.url.replace('127.0.0.1', 'localhost');
  const settings = `${elsewhere}server/api/app-settings`;
  const versions = { 'app-version': 'v6', 'api-version': 'v2', apiticketversion: 'v2', omsname: 'durezar' };
  expect(await ask('get', settings, { ...usual, ...versions, 'api-key': 'local-guest-key' })).toBe(200);
  await expect(ask('get', settings, { ...usual, ...versions, other: '1' })).rejects.toThrow('Network Error');
});

test('planned failures only hit their own requests, as often as they should', async () => {
  const settings = () => ask('get', '/server/api/app-settings', { ...usual, 'app-version': 'v6' });
  await service.fail({ method: 'get', path: 'api/:anything', status: 503, times: 2 });
  expect([await settings(), await settings(), await settings()]).toEqual([503, 503, 200]);
  expect((await service.requests('api/app-settings')).map(({ status }) => status)).toEqual([503, 503, 200]);
  await service.fail({ path: 'api/app-settings', status: 500 });
  await service.reset();
  expect(await settings()).toBe(200);
});
