import { act } from '@testing-library/react';
import { http } from '@/server/client';
import { renderAccessor, signedInService } from '@/server/testing';
import { startRequestLog, useRequestLog } from '.';

const service = signedInService();

test('shows the requests of this run without their secrets', async () => {
  startRequestLog();
  await service.fail({ path: 'api/verify', status: 400, body: { access_token: 'secret', error: 'wrong' } });
  const { result } = renderAccessor(useRequestLog);
  await act(async () => {
    const person = {
      name: 'نورة',
      first_name_ar: 'نورة',
      nationalId: '1012345678',
      date_of_birth: '05/03/1990',
    };
    const body = {
      otp: '1234',
      mobile: '5',
      feelings: ['anxiety'],
      membershipNo: '77',
      ...person,
      nested: [{ deviceToken: 'secret', name: 'phone' }],
    };
    await http.post('api/verify?verificationCode=99&page=1', body).catch(() => {});
  });

  const [logged] = result.current;
  expect(logged).toMatchObject({ method: 'POST', status: 400, milliseconds: expect.any(Number) });
  expect(logged!.address).toMatch(/server\/api\/verify\?verificationCode=•••&page=1$/);
  expect(logged!.details()).toMatchObject({
    headers: { Authorization: '•••', app: 'halvio' },
    body: {
      otp: '•••',
      mobile: '5',
      feelings: '•••',
      membershipNo: '•••',
      name: '•••',
      first_name_ar: '•••',
      nationalId: '•••',
      date_of_birth: '•••',
      nested: [{ deviceToken: '•••', name: 'phone' }],
    },
    reply: { access_token: '•••', error: 'wrong' },
  });
});

test.each([
  'v2.0/api/patient/patientProfile',
  'v2.0/api/tests/phq',
  'v2.0/api/mood-records/m1',
  'api/tickets',
  'api/ziridu/orders',
  'v2.0/api/family-members',
])('hides the whole bodies of %s', async (address) => {
  startRequestLog();
  const { result } = renderAccessor(useRequestLog);
  await service.fail({ path: address, status: 200, body: { sleep: 'often' } });
  await act(async () => {
    await http.put(address, { sleep: 'often' });
  });
  expect(result.current[0]!.details()).toMatchObject({ body: '•••', reply: '•••' });
});
