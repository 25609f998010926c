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
      name: '•••',
      first_name_ar: '•••',
      nationalId: '•••',
      date_of_birth: '•••',
      nested: [{ deviceToken: '•••', name: 'phone' }],
    },
    reply: { access_token: '•••', error: 'wrong' },
  });
});

test('hides whole what patients answer about their lives', async () => {
  startRequestLog();
  const { result } = renderAccessor(useRequestLog);
  await act(async () => {
    await http.put('v2.0/api/patient/patientProfile', { sleep: 'often' });
  });
  expect(result.current[0]!.details()).toMatchObject({ body: '•••', reply: '•••' });
});
