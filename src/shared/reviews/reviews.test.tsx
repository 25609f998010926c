import { fireEvent, screen } from '@testing-library/react';
import { readReview, shownReview } from '@/server/reviews';
import { signedInService } from '@/server/testing';
import { renderIn } from '@/ui-kit/testing';
import { ProgramFaq } from './ProgramFaq';
import { ProgramReviewItem } from './ProgramReviewItem';

const service = signedInService();

test('a review shows its stars, and who has answered it', () => {
  const adminReply = { name: {}, text: 'Thank you', createdAt: 0 };
  const review = { patient: { name: 'Amal' }, comment: 'It helped', rate: 3, createdAt: 0, adminReply };
  renderIn('en', <ProgramReviewItem item={shownReview(readReview(review))} />);
  screen.getByText('It helped');
  screen.getByRole('img', { name: '3 of 5 stars' });
  screen.getByText('Halvio team');
});

const answers = () => ['One', 'Two'].filter((text) => screen.queryByText(text));
const press = (question: string) => fireEvent.click(screen.getByRole('button', { name: question }));

test('one question at a time shows its answer', async () => {
  const faq = [
    { title: { en: ' First? ' }, answer: { en: 'One' } },
    { title: { en: 'Second?' }, answer: { en: 'Two' } },
  ];
  await service.fail({ path: 'v2.0/api/programs/:id/faq', status: 200, body: { data: { faq } } });
  renderIn('en', <ProgramFaq programId="p" />);
  await screen.findByText('Frequently asked questions');
  expect(answers()).toEqual([]);
  press('First?');
  press('Second?');
  expect(answers()).toEqual(['Two']);
  press('Second?');
  expect(answers()).toEqual([]);
});
