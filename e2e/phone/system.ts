import { type TestService } from '../../local-service/testing';
import { chooseEnglish, type Journey, type Phone, signIn } from './journeys';
import { answer, EVERY_DAY, KEEP, NEVER, QUESTIONS, results, save, SOME_DAYS } from './measures';
import { openDocument, refusedApplePay } from './presented';

interface SystemTry {
  systems: string[];
  /** How this phone differs from others. */
  options?: object;
  walk: (phone: Phone, service: TestService, restart: (options: object) => Phone) => Promise<void>;
}

async function answerCall(phone: Phone, service: TestService, type: 'audio' | 'video') {
  await service.call({ type });
  await phone.press('رد');
}

/**
 * A call comes from outside while a question is open, and has questions of its own: one may never get its answer
 * if the app asks them over each other.
 */
const questions: Journey = async (phone, service) => {
  await signIn(phone, service);
  const asks = () => phone.until(phone.isAsking, () => 'nothing was asked');
  await asks();
  phone.allow();
  // Before the answer came, the app has reminded the patient to allow notices.
  await phone.press('ليس الآن');
  const { appointmentId } = await service.consultant('write', { message: 'أهلًا' });
  await phone.open('chat-screen', { appointmentId });
  await phone.press('تسجيل رسالة صوتية');
  await asks();
  await service.call({ type: 'video' });
  await phone.answerCall();
  await phone.until(
    () => !phone.allow() && !phone.unanswered(),
    () => 'a question never got its answer, since another one was asked over it',
  );
  await phone.see('في انتظار مختصك');
};

/** The call goes on without a window, and the new one has to lead back to it. */
const newWindow: Journey = async (phone, service) => {
  await signIn(phone, service);
  await answerCall(phone, service, 'audio');
  await phone.see('في انتظار مختصك');
  await phone.renewWindow();
  await phone.press('العودة إلى المكالمة');
  await phone.press('إنهاء المكالمة');
  await phone.see('الرئيسية');
};

/** Each press is followed by a look at what can be reached. */
const picture: Journey = async (phone, service) => {
  await signIn(phone, service);
  await answerCall(phone, service, 'video');
  await phone.until(phone.joined, () => 'the app never joined the call');
  await phone.showCaller(111);
  await phone.press('الميكروفون');
  await phone.press('إنهاء المكالمة');
  await phone.see('الرئيسية');
};

/** Nobody sees the app, but the call has to begin: the push starts it behind the lock. */
const lockedCall: SystemTry['walk'] = async (signedIn, service, restart) => {
  await signIn(signedIn, service);
  const phone = restart({ isClosed: true });
  await phone.rest();
  await service.call({ type: 'audio' });
  await phone.answerCall();
  await phone.until(phone.joined, () => 'the call was answered, and the app never joined it');
  await phone.comeToFront();
  await phone.see('في انتظار مختصك');
};

/** Nobody opens a window, and so nothing but the push itself has the app find out who is signed in. */
const missedCall: SystemTry['walk'] = async (signedIn, service, restart) => {
  await signIn(signedIn, service);
  await chooseEnglish(signedIn);
  const phone = restart({ isClosed: true });
  await service.call({ type: 'audio' });
  await phone.until(phone.caller, () => 'no call rang on the phone');
  await phone.rest();
  await service.consultant('write', { kind: 'missed-audio-call' });
  await phone.until(
    () => !phone.caller(),
    () => 'the phone rings on after the caller has given up',
  );
  await service.call({ from: 'support' });
  await phone.until(
    () => phone.caller() === 'Customer service',
    () => `customer service calls as "${phone.caller()}"`,
  );
};

const WEEK = 7 * 86_400_000;

/** The measure is about the last two weeks. It is left on its last page, and then among its questions. */
const oldAnswers: SystemTry['walk'] = async (first, service, restart) => {
  const before = (await results(service)).length;
  await signIn(first, service);
  await first.open('myPHQ');
  await answer(first, EVERY_DAY, QUESTIONS);
  await first.see(KEEP);
  let phone = first;
  const later = async (weeks: number, choice: string, count: number) => {
    phone = restart({ ahead: weeks * WEEK });
    await phone.see('الرئيسية');
    await phone.open('myPHQ');
    await answer(phone, choice, count);
  };
  await later(6, SOME_DAYS, 2);
  await later(12, NEVER, QUESTIONS);
  const saved = await save(phone, service, before);
  if (saved !== '0'.repeat(QUESTIONS)) throw new Error(`old answers were saved as today’s: ${saved}`);
};

/** What phones do and browsers don't. Each needs a phone of its own. */
export const systemTries: Record<string, SystemTry> = {
  'permissions are asked for one after another': {
    systems: ['android'],
    options: { asks: true },
    walk: questions,
  },
  'a call is answered while the app is closed and the phone locked': {
    systems: ['android', 'ios'],
    walk: lockedCall,
  },
  'a closed app rings until the caller gives up, and says in its own language who calls': {
    systems: ['android'],
    walk: missedCall,
  },
  'the specialist’s picture leaves the buttons of the call in reach': {
    systems: ['android', 'ios'],
    walk: picture,
  },
  'a measure that was left begins anew six weeks later': { systems: ['android', 'ios'], walk: oldAnswers },
  'a document opens from a sheet, and the list can be used again afterwards': {
    systems: ['ios'],
    walk: openDocument,
  },
  'why Apple Pay was refused is told once its sheet has gone': {
    systems: ['ios'],
    // Builds for the local service have a stand-in for Apple Pay. One that doesn't say what it is for has none.
    options: { settings: { HALVIO_ENV: undefined } },
    walk: refusedApplePay,
  },
  'a new window leads back to the call': { systems: ['android'], walk: newWindow },
};
