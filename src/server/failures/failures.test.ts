import { AxiosError, type AxiosResponse } from 'axios';
import { strings } from '@/foundation/strings';
import {
  BadRequestError,
  ConflictError,
  errorText,
  ForbiddenError,
  InternalServerError,
  isGone,
  mapAxiosError,
  NetworkError,
  NotConfirmedError,
  NotDoneError,
  NotFoundError,
  settled,
  UnAuthenticatedError,
} from '.';

const general = strings.someThingWentWrong;

const refused = (status?: number, data?: unknown) =>
  new AxiosError(
    'the client’s own words',
    undefined,
    undefined,
    undefined,
    status ? ({ status, data } as AxiosResponse) : undefined,
  );

test.each([
  [refused(), NetworkError, general],
  [refused(400, { error: 'a', message: 'b' }), BadRequestError, 'a'],
  [refused(400, { error: '', message: 'b' }), BadRequestError, 'b'],
  [refused(400, {}), BadRequestError, general],
  [refused(400, { err: { errors: [{ msg: 'first' }] } }), BadRequestError, 'first'],
  [refused(401, { message: 'b' }), UnAuthenticatedError, strings.signInUnchecked],
  [refused(403, { message: 'b' }), ForbiddenError, general],
  [refused(404, { message: { ar: 'غير موجود', en: 'Not found' } }), NotFoundError, 'غير موجود'],
  [refused(404, { msg: 'm' }), ForbiddenError, 'm'],
  [refused(500, { error: 'a', msg: 'm' }), ForbiddenError, 'a'],
  [refused(409, { message: 'b' }), ConflictError, 'b'],
])('a failure %# becomes the error that the screens know', (failure, kind, sentence) => {
  const error = mapAxiosError(failure);
  expect(error).toBeInstanceOf(kind);
  expect(error.message).toBe(sentence);
  expect(errorText(error)).toBe(sentence);
});

test('the log gets the words of a broken server, and the patient doesn’t', () => {
  const error = mapAxiosError(refused(500, { stack: 'at line 3' }));
  expect(error).toBeInstanceOf(InternalServerError);
  expect(error.message).toBe('{"stack":"at line 3"}');
  expect(errorText(error)).toBe(general);
});

test.each([
  ['whose reply got lost', new NetworkError(), NotDoneError],
  // The server may still be working on it.
  ['whose time ran out', new NotConfirmedError(), NotConfirmedError],
  ['that was refused', new BadRequestError(), BadRequestError],
])('a change %s, and that the server doesn’t know of', async (_which, failure, kind) => {
  const change = settled(Promise.reject(failure), { find: async () => undefined, mayHideYes: () => true });
  await expect(change).rejects.toBeInstanceOf(kind);
});

test('a status without an error class of its own passes unchanged', () => {
  const failure = refused(422, { message: 'b' });
  expect(mapAxiosError(failure)).toBe(failure);
});

test.each([
  [refused(), general],
  [refused(400, { error: 'a', msg: 'm' }), 'm'],
  [refused(400, { err: { errors: [{ msg: 'first' }, { msg: 'second' }] } }), 'first'],
  [refused(422, { err: 'taken' }), 'taken'],
  [refused(422, { err: { msg: 'taken' } }), 'taken'],
  [refused(402, { message: 'E_FUNDS', err: { errors: 'too little money' } }), 'too little money'],
  [refused(400, { errors: 'no member' }), 'no member'],
  [refused(400, { errors: ['no member', 'no plan'] }), 'no member'],
  [refused(400, { errors: [{ msg: { ar: 'لا عضوية', en: 'no member' } }] }), 'لا عضوية'],
  [refused(400, { errors: [] }), general],
  [refused(503, { error: 'upstream' }), general],
  [refused(503, { err: { errors: 'the bank said no' } }), 'the bank said no'],
  [refused(500, { message: { ar: 'لا مقعد', en: 'no seat' } }), 'لا مقعد'],
  [refused(500, { message: 'E_FULL' }), general],
  [refused(401, { message: 'Unauthorized' }), strings.signInUnchecked],
  [refused(401, { err: { errors: [{ msg: 'wrong password' }] } }), 'wrong password'],
  [refused(429, 'Too many requests'), strings.tooManyRequests],
  [refused(400, '<html>'), general],
  [new TypeError('x is undefined'), general],
])('the sentence for a failure %# that no request function has mapped', (failure, sentence) => {
  expect(errorText(failure)).toBe(sentence);
});

test.each([
  [refused(404), true],
  [mapAxiosError(refused(404)), true],
  [mapAxiosError(refused(404, { msg: 'no such policy' })), true],
  [mapAxiosError(refused(403)), false],
  [new NetworkError(), false],
])('a deletion that failed with %p has worked: %s', (failure, isDone) => {
  expect(isGone(failure)).toBe(isDone);
});
