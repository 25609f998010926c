import axios from 'axios';
import { localService, type TestSession } from '../testing';

const service = localService();
beforeEach(() => service.reset());

const client = axios.create({
  baseURL: '/server/api/',
  validateStatus: () => true,
  headers: {
    app: 'halvio',
    currentVersion: '1.0.0',
    platformType: 'android',
    language: 'en',
    'accept-language': 'en',
    apiversion: 'v2',
    appversion: 'v3',
  },
});

const number = { mobile: '501112223', countryCode: '966' };
const askForCode = () =>
  client.post('auth', {
    ...number,
    authMethod: 'regular',
    userType: 'patient',
    deviceType: 'android',
    language: 'en',
    sendViaWhatsApp: false,
    TWILIO_TOKEN: 'local-one-time-code-token',
  });
const verify = (otp: string) =>
  client.post<TestSession>('verify', {
    ...number,
    otp,
    userType: 'patient',
    deviceToken: 'push',
    deviceId: 'phone',
  });

test('a new number becomes a patient, who completes the profile and is found again', async () => {
  expect((await verify('1234')).status).toBe(400);
  await askForCode();
  expect((await verify('4321')).data).toEqual({ error: 'The code is not right' });
  const { data: first } = await verify('1234');
  expect(first.user).toMatchObject({ ...number, country: 'SA' });
  expect(first.user).not.toHaveProperty('name');
  expect((await verify('1234')).status).toBe(400);

  const complete = (email: string, kind: string) =>
    client.post(
      'profile/complete',
      { name: 'Sami', email, communicationChannel: ['SMS'] },
      { headers: { Authorization: `${kind} ${first.access_token}` } },
    );
  expect((await complete('', 'Bearer')).status).toBe(401);
  expect((await complete('noura@example.com', 'Basic')).status).toBe(409);
  expect((await complete('sami@example.com', 'Basic')).status).toBe(200);

  await askForCode();
  const { data: second } = await verify('1234');
  expect(second.user).toMatchObject({ id: first.user.id, name: 'Sami', email: 'sami@example.com' });
});

test('patients only change their own record and keys', async () => {
  const { access_token: token, user } = await service.session();
  await askForCode();
  const { data: other } = await verify('1234');
  const headers = { Authorization: `Bearer ${token}` };
  expect((await client.patch(`patients/${user.id}`, { gender: 'male' }, { headers })).data[0].gender).toBe(
    'male',
  );
  expect((await client.patch(`patients/${other.user.id}`, { gender: 'male' }, { headers })).status).toBe(403);

  const keys = (id: string) => `/keys/api/v1/patient/${id}/keys`;
  expect((await client.get(keys(user.id), { baseURL: '', headers })).status).toBe(404);
  await client.put(keys(user.id), { key: 'secret' }, { baseURL: '', headers });
  expect((await client.get(keys(user.id), { baseURL: '', headers })).data).toEqual({ key: 'secret' });
  expect((await client.get(keys(other.user.id), { baseURL: '', headers })).status).toBe(403);
});

test('the realtime database’s client renews its sign-in with a form', async () => {
  const { access_token: token, user } = await service.session();
  const form = new URLSearchParams({ grant_type: 'refresh_token', refresh_token: token });
  const { data } = await axios.post('/securetoken.googleapis.com/v1/token', form);
  expect(data).toMatchObject({ user_id: user.id, access_token: expect.any(String) });
});
