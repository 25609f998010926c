import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { envConfig } from '@/foundation/env-config';
import { pause } from '@/foundation/here';
import { navigationRef } from '@/foundation/navigation';
import { getCourses, putVideoSeen } from '@/server/courses';
import { signedInService } from '@/server/testing';
import { inFront, openScreen } from '@/shell/testing';

const service = signedInService();
beforeEach(() => {
  jest.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  jest.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
});

/** Opens a course of which the patient has seen every film. */
async function openFinished(isWanted: (courseId: string) => boolean) {
  const { _id: courseId, sections } = (await getCourses(1, true)).data.find(({ _id }) => isWanted(_id))!;
  for (const { _id: videoId } of sections.flatMap(({ videos }) => videos))
    await putVideoSeen({ courseId, videoId });
  await openScreen('course-details', { _id: courseId });
  await screen.findByText('How was the course for you?');
  return courseId;
}

async function rate() {
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Calm and clear' } });
  fireEvent.click(screen.getByText('Rate'));
  await waitFor(() => expect(screen.queryByText('How was the course for you?')).toBeNull());
}

test('a course that was seen to its end is rated once, and the one on shyness leads to its scale', async () => {
  const courseId = await openFinished((id) => id === envConfig.SHYNESS_COURSE_ID);
  await rate();
  expect(await service.requests(`v2.0/api/courses/${courseId}/subscriptions/:id/rate`)).toHaveLength(1);
  fireEvent.click(await screen.findByText('Take it again now'));
  await waitFor(() =>
    expect(inFront()).toMatchObject({ name: 'toMyGAD', params: { testScreen: 'shyness' } }),
  );
});

test('after another course there is no scale, and nobody is asked twice who was away before rating it', async () => {
  await openFinished((id) => id !== envConfig.SHYNESS_COURSE_ID);
  act(() => navigationRef.navigate('courses'));
  act(() => navigationRef.goBack());
  await pause(1500);
  await rate();
  await pause(1000);
  expect(screen.queryByText('How was the course for you?')).toBeNull();
  expect(screen.queryByText('Take it again now')).toBeNull();
});
