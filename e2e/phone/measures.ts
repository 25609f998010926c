import { type TestService } from '../../local-service/testing';
import { type Phone } from './journeys';

/** How a patient answers the questions of the PHQ, and saves what comes of it. */

export const QUESTIONS = 9;
export const [NEVER, SOME_DAYS, EVERY_DAY] = ['أبدًا', 'عدة أيام', 'كل يوم تقريبًا'] as const;
export const [SHARE, KEEP] = ['نعم، أوافق', 'لا، لا تشاركوها'] as const;

/** A tap while the page still slides in was meant for the one before. */
export async function turnTo(phone: Phone, question: number) {
  await phone.see(`السؤال ${question} من ${QUESTIONS}`);
  await new Promise((done) => setTimeout(done, 300));
}

/** Gives the same answer to the first questions. */
export async function answer(phone: Phone, choice: string, count: number) {
  for (let question = 1; question <= count; question += 1) {
    await turnTo(phone, question);
    await phone.press(choice);
  }
}

/** All results that were sent since the service began. */
export const results = async (service: TestService) =>
  (await service.requests('v2.0/api/tests/phq'))
    .filter(({ method }) => method !== 'GET')
    .map(({ body }) => body as Record<string, unknown>);

/** Keeps the answers from others, and gives those that are saved. There were `before` results until then. */
export async function save(phone: Phone, service: TestService, before: number) {
  if ((await results(service)).length > before)
    throw new Error('a result was sent before the patient agreed');
  await phone.press(KEEP);
  // With the space, since the home below has "مجموعات".
  await phone.see(/^مجموع /);
  const { acceptToShareData, ...answers } = (await results(service))[before] ?? {};
  if (acceptToShareData !== false) throw new Error('the answers were shared, or never saved');
  return Object.values(answers).join('');
}
