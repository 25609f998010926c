import { waitFor } from '@testing-library/react';
import { store } from '@/foundation/store';
import { DeleteAccountReasons } from '@/server/app-types';
import { ForbiddenError } from '@/server/failures';
import { renderAccessor, signedInService, testRequests } from '@/server/testing';
import * as server from '.';

const service = signedInService();
const patientId = () => store.getState().auth.user!.user.id;

testRequests(service, {
  'a change of the record': [
    () => server.UpdatePatientProfileAPI('a/b', { viewedGuidingTips: true }),
    { method: 'PATCH', path: 'api/patients/a%2Fb', body: { viewedGuidingTips: true } },
  ],
  'goals, with the token of the moment': [
    () => server.setPatientGoolsApi('p', { goals: ['g'] }, { headers: { Authorization: 'Bearer new' } }),
    {
      method: 'PATCH',
      path: 'api/patients/p',
      body: { goals: ['g'] },
      headers: { authorization: 'Bearer new' },
    },
  ],
  'letters by e-mail': [
    () => server.setEmailSubscribtion(false),
    { method: 'PUT', path: 'api/patients/toggle-maillist', body: { subscribe: false } },
  ],
  'an approval': [
    () => server.setGeneralApprovalApi({ responsibleType: 'BENEFICIARY', emergencyPhone: '0500000000' }),
    {
      method: 'PUT',
      path: 'v2.0/api/general-approval',
      body: { responsibleType: 'BENEFICIARY', emergencyPhone: '0500000000' },
    },
  ],
});

test('a change answers with the stored record, and a refusal with the server’s words', async () => {
  const inputs = { id: patientId(), body: { answeredPatientSurvey: true } };
  expect(await server.answerPatentSurveyApi(inputs)).toMatchObject([{ answeredPatientSurvey: true }]);
  await service.fail({ path: 'api/patients/:id', status: 400, body: { msg: 'لا يمكن' } });
  await expect(server.answerPatentSurveyApi(inputs)).rejects.toThrow(new ForbiddenError('لا يمكن'));
});

test('a saved change joins the stored patient, and other fields of the reply don’t', async () => {
  const stored = () => store.getState().auth.user!.user;
  const { id, nationalId, company } = stored();
  await service.fail({
    path: 'api/patients/:id',
    status: 200,
    body: [{ viewedGuidingTips: true, company: { _id: 'c' }, nationalId: 'envelope', encrypted: true }],
    times: 1,
  });
  await server.savePatient({ viewedGuidingTips: true });
  expect(stored()).toMatchObject({ id, viewedGuidingTips: true });
  expect([stored().nationalId, stored().company]).toEqual([nationalId, company]);

  await service.fail({ path: 'api/patients/:id', status: 409, times: 1 });
  await expect(server.savePatient({ email: 'a@example.com' })).rejects.toThrow('409');
  expect(stored().email).not.toBe('a@example.com');

  const late = server.savePatient({ halvioPlusFlow: 'FLOW_B' });
  const next = { access_token: 'theirs', user: { id: 'next' } };
  store.dispatch({ type: 'auth-user', payload: next });
  await late;
  expect(store.getState().auth.user).toEqual(next);
});

test('an account closes with its reason, and nothing else', async () => {
  const body = { reason: DeleteAccountReasons.SCHEDULE_BUSY };
  await server.deleteAccountAPI({ userId: patientId(), body });
  const [request] = await service.requests('api/patients/:id/soft-delete');
  expect(request).toMatchObject({ method: 'DELETE', query: { reason: 'SCHEDULE_BUSY' }, body: {} });
  expect(Object.keys(request!.query)).toEqual(['reason']);
  await expect(server.getPatintProfileData()).rejects.toThrow('401');
});

test('what the screens know of the patient', async () => {
  await service.fail({ path: 'api/referraSettings', status: 200, body: { referralSystemActive: false } });
  const { result } = renderAccessor(() => ({
    profile: server.usePatientProfile(),
    referral: server.useUserReferralSettings(),
    goals: server.useFindPatientGools(),
    switches: server.useFindMyNotifactionInfo({ patientId: patientId() }),
  }));
  await waitFor(() =>
    expect(Object.values(result.current).every(({ data }) => data !== undefined)).toBe(true),
  );
  const { profile, referral, goals, switches } = result.current;
  expect(profile.data).toMatchObject({ data: { yearOfBirth: 1994 } });
  expect(referral.data).toBe(false);
  expect(goals.data![0]!.name).toEqual({ ar: 'نوم أفضل', en: 'Better sleep' });
  expect(switches.data).toMatchObject({ joinedMaiList: true });

  await server.setEmailSubscribtion();
  void switches.refetch();
  await waitFor(() => expect(result.current.switches.data).toMatchObject({ joinedMaiList: false }));
});

test('a questionnaire about somebody else doesn’t change the patient’s answers', async () => {
  renderAccessor(() => server.usePatientProfile(true));
  await service.fail({ path: 'v2.0/api/patient/patientProfile', status: 200, body: { data: {} } });
  expect(await service.requests()).toEqual([]);
  expect(await server.getPatintProfileData()).toEqual({ data: null });
});

test('the link for invitations is only kept for the patient who asked for it', async () => {
  const link = () => store.getState().myReferralKey.link;
  expect(await server.getMyReferralLink()).toEqual({ referralKey: expect.stringMatching(/^http/) });
  const own = link();
  expect(own).toMatch(/^http/);

  await service.fail({ path: 'api/referralLink', status: 200, body: { referralKey: 'late' }, times: 1 });
  const late = server.getMyReferralLink();
  store.dispatch({ type: 'auth-user', payload: { access_token: 'theirs', user: { id: 'next' } } });
  await late;
  expect(link()).toBe(own);

  await service.fail({ path: 'api/referralLink', status: 500 });
  expect(await server.getMyReferralLink()).toBe(false);
});
