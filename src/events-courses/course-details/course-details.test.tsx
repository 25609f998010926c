import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { setInCall } from '@/platform/audio';
import { type CourseRecord, getCourses } from '@/server/courses';
import { signedInService } from '@/server/testing';
import { inFront, openScreen, press } from '@/shell/testing';
import { durationWords } from './duration-words';

const service = signedInService();
beforeEach(() => {
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  jest.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
});

const LINK = 'v2.0/api/courses/pre-signed-url';

const open = async (isWanted: (course: CourseRecord) => boolean) => {
  const course = (await getCourses()).data.find(isWanted)!;
  await openScreen('course-details', { _id: course._id });
  await screen.findByText('What’s inside');
  return course;
};
/** A search by role takes seconds in so long a page. */
const film = (title: string) =>
  waitFor(() => {
    const found = document.querySelector(`[aria-label^="${title}"]`);
    expect(found).toBeTruthy();
    return found!;
  });
const tap = async (title: string) => fireEvent.click(await film(title));
const openSection = async () => fireEvent.click(await screen.findByText('Beginning'));

test('the last of two taps opens its film, also when its address comes first', async () => {
  const { _id, sections } = await open(({ hasJoined }) => hasJoined);
  await openSection();
  await service.fail({ path: LINK, delayMs: 400, times: 1 });
  await tap('Welcome');
  await waitFor(async () => expect(await service.requests(LINK)).toHaveLength(1));
  await tap('Why does this happen?');
  await waitFor(() => expect(inFront()?.name).toBe('display-video'));
  await act(() => new Promise((done) => setTimeout(done, 500)));
  expect(inFront()?.params).toMatchObject({
    _id: sections[0]!.videos[1]!._id,
    courseId: _id,
    seenDuration: sections[0]!.videos[1]!.duration,
    uri: expect.stringContaining('expires='),
  });
});

test('a film that can’t open says so and can be tried again; during a call none opens', async () => {
  await open(({ hasJoined }) => hasJoined);
  await openSection();
  setInCall(true);
  await tap('Welcome');
  await screen.findByText('A call is going on');
  setInCall(false);
  await press('Close');
  await waitFor(() => expect(screen.queryByText('A call is going on')).toBeNull());

  await service.fail({ path: LINK, status: 500, times: 1 });
  await tap('Welcome');
  await screen.findByText('Something went wrong. Please try again.');
  await press('Try again');
  await waitFor(() => expect(inFront()?.name).toBe('display-video'));
});

test('a patient who hasn’t joined sees what is inside, and pays what the course costs', async () => {
  const { _id, price } = await open(({ hasJoined, price: sum }) => !hasJoined && sum > 0);
  await openSection();
  expect((await film('Welcome')).getAttribute('aria-disabled')).toBe('true');
  await press('Join the course', 2);
  await waitFor(() => expect(inFront()?.name).toBe('payment-screen'));
  expect(inFront()?.params).toMatchObject({ price, course: { _id, consultants: expect.any(Array) } });
  expect(await service.requests('api/courses/pay')).toHaveLength(0);
});

test('with the membership a course is joined at once, and shows it', async () => {
  await service.fail({
    path: 'api/halvio-plus/usage',
    status: 200,
    body: { expired: true, coursesCount: 1 },
  });
  const { _id } = await open(({ hasJoined }) => !hasJoined);
  await screen.findByText('Free with Halvio Plus');
  await service.fail({ path: 'api/courses/pay', status: 200, body: { isPaid: true } });
  await press('Join the course', 2);
  await waitFor(() => expect(inFront()?.name).toBe('booking-success-screen'));
  expect(inFront()?.params).toMatchObject({ price: 0, course: { _id }, isHalvioPlusSubscribrd: true });
  expect(await service.requests('api/courses/pay')).toHaveLength(1);
  expect(screen.queryByText('Join the course')).toBeNull();
});

test.each([
  [0, '', ''],
  [59.5, '1 minute', 'دقيقة واحدة'],
  [65, '1 minute & 5 seconds', 'دقيقة واحدة و5 ثواني'],
  [660, '11 minutes', '11 دقيقة'],
  [3630, '1 hour & 30 seconds', 'ساعة واحدة و30 ثانية'],
  [3725, '1 hour & 2 minutes & 5 seconds', 'ساعة واحدة ودقيقتان و5 ثواني'],
])('%s seconds in words', (seconds, english, arabic) => {
  expect([durationWords(seconds, false), durationWords(seconds, true)]).toEqual([english, arabic]);
});
