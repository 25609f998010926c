import { configureAxios } from '@/server/client';
import { getAppoointmentsApi } from '@/server/appointments';
import { signedInService } from '@/server/testing';
import { store } from '@/foundation/store';
import { leadsToCommunity, questionAfter } from './after-session';

const service = signedInService();

test('after a session the program is asked about first, and a survey comes last', async () => {
  store.dispatch({ type: 'auth-user', payload: await service.session('formerMember') });
  configureAxios();
  const { data } = await getAppoointmentsApi(1);
  const ofProgram = data.find(({ progSubscription }) => progSubscription)!;
  expect(await Promise.all(data.map(questionAfter))).toEqual(['program', 'survey', undefined]);
  expect(await leadsToCommunity(5, ofProgram.progSubscription)).toBe(true);
  expect(await leadsToCommunity(4, ofProgram.progSubscription)).toBe(false);

  const path = 'api/is-program-finished';
  await service.fail({ path, status: 200, body: { isFinished: false }, times: 2 });
  expect(await questionAfter(ofProgram)).toBe('consultant');
  expect(await leadsToCommunity(5, ofProgram.progSubscription)).toBe(false);
  await service.fail({ path, status: 500, times: 2 });
  expect(await questionAfter(ofProgram)).toBeUndefined();
  expect(await leadsToCommunity(5, ofProgram.progSubscription)).toBe(false);
});
