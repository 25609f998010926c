import { picture } from '../pictures/picture';
import { defineData, idOf, text } from '../records';
import { PATIENT_ID } from './server';
import { subCategories } from './specialities';

export type StoredMood = {
  _id: string;
  patient: string;
  mood: string;
  /** Milliseconds. */
  date: number;
  reason?: string;
  description?: string;
};

const DAY = 86_400_000;

const moods = [
  { name: text('رائع', 'Great'), rank: 1 },
  { name: text('جيد', 'Good'), rank: 1 },
  { name: text('عادي', 'All right'), rank: 0 },
  { name: text('حزين', 'Sad'), rank: -1 },
  { name: text('سيئ', 'Bad'), rank: -1 },
].map(({ name, rank }, at) => ({
  _id: idOf('mood', at),
  name,
  rank,
  image: { url: picture('mood', at).file, blur_hash: picture('mood', at).blurHash },
  subCategories: subCategories.slice(at, at + 2).map(({ _id }) => _id),
  showRecommendations: rank < 0,
  recommendationText: text(
    'قد يخفف عنك الحديث مع من يفهم. اخترنا لك ما يناسب يومك.',
    'Talking to somebody who understands may help. We have chosen what suits your day.',
  ),
  minDaysToAppear: rank < 0 ? 2 : 0,
}));

const reasons = [
  text('العمل', 'Work'),
  text('العائلة', 'Family'),
  text('الأصدقاء', 'Friends'),
  text('الصحة', 'Health'),
  text('النوم', 'Sleep'),
  text('الدراسة', 'Studies'),
  text('الطقس', 'The weather'),
  text('لا أعرف', 'I don’t know'),
].map((name, at) => ({
  _id: idOf('mood reason', at),
  name,
  image: picture('square', `reason${at}`).url,
  activeImage: picture('square', `reason${at}active`).url,
}));

const notes = [undefined, 'يوم طويل، لكنه مضى.', undefined, 'مشيت مساءً وتحسّنت.'];

export default defineData(() => ({
  moods,
  reasons,
  records: Array.from({ length: 45 }, (_, at): StoredMood => {
    const description = notes[at % notes.length];
    return {
      _id: idOf('mood record', at),
      patient: PATIENT_ID,
      mood: moods[(at * 7) % 5]!._id,
      date: Date.now() - (at + 1) * DAY,
      reason: reasons[at % reasons.length]!._id,
      ...(description ? { description } : undefined),
    };
  }),
  /** Days on which the recommendations were shown. */
  shown: new Set<string>(),
}));
