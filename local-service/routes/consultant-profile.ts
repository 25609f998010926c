/*
 * Serves what surrounds a consultant's profile: scores, reviews, questions, stories with their
 * pictures, and the patient's favourites. The handlers change shared records, so likes, views,
 * questions and marks show up in later requests. A question is saved at once and answered by a
 * delayed step that writes into the same record and pushes a message. Favourites are checked by
 * favouriteOf before the shared list is touched.
 */
import { fail, file } from '../answers';
import { REVIEWS } from '../data/consultant-texts';
import { pictureOf } from '../data/consultant-view';
import consultantsData from '../data/consultants';
import { favouriteViews } from '../data/favourite-views';
import favouritesData, { type FavouriteKind } from '../data/favourites';
import profileData from '../data/consultant-profile';
import type { Review } from '../data/reviews';
import type { Patient } from '../data/server';
import storiesData, { lineOf, type Story } from '../data/stories';
import { fields } from '../fields';
import { storedFile } from '../media/stored-file';
import { choices } from '../pictures/chance';
import { draw } from '../pictures/picture';
import { find, newId, page } from '../records';
import { defineRoutes } from '../routing';

/**
 * These names become the keys of the quality-stats answer.
 */
const SCORES = [
  'timeAttendance',
  'quietSurroundings',
  'empathySkills',
  'respectCustomerThought',
  'listeningSkills',
  'feelingSaveDuringSession',
];

/**
 * The kinds a request may name. favouriteOf looks its input up here before using it as a key of
 * favouriteViews.
 */
const KINDS: FavouriteKind[] = ['consultant', 'program', 'event'];
/** Milliseconds until a consultant answers the question of a new patient. */
const ANSWER_AFTER = 20_000;

/**
 * Shows a review in the language it was written in, whatever the reader's language. likesCount
 * adds the stored number to the patients who have liked it here: 12 and a set of two give 14.
 * Without a visitor, liked is false.
 */
const reviewView =
  (visitor: Patient | undefined) =>
  ({ id, language, name, details, rate, created_at, likes, likedBy, adminReply }: Review) => ({
    id,
    patient: { name: name[language] },
    details: details[language],
    rate,
    created_at,
    likesCount: likes + likedBy.size,
    liked: Boolean(visitor && likedBy.has(visitor.id)),
    adminReply: adminReply && { ...adminReply, text: adminReply.text[language] },
  });

export default defineRoutes((on, { data, later, push }) => {
  const { consultants } = data(consultantsData);
  const { highlights, stories, homeStories } = data(storiesData);
  const { questions } = data(profileData);
  const { marked } = data(favouritesData);
  const consultantOf = (id: string) => find(consultants, id);

  on.get('v2.0/api/consultants/:id/quality-stats', ({ params }) => {
    const { _id, reviews } = consultantOf(params.id);
    const { between } = choices(`scores ${_id}`);
    // A consultant without reviews gets 0 for every score; otherwise each score is drawn
    // separately between 68 and 99.4.
    return Object.fromEntries(SCORES.map((score) => [score, reviews.length ? between(68, 99.4) : 0]));
  });

  on.get('api/rates/get-rates-paginated', { apiversion: 'v3' }, ({ query, visitor }) => {
    const { reviews } = consultantOf(query.get('consultant') ?? '');
    // The parameter may be repeated: rate=4&rate=5 gives [4, 5] and keeps both. Without it,
    // reviews of every rate stay.
    const stars = query.getAll('rate').map(Number);
    const shown = reviews
      .filter(({ rate }) => !stars.length || stars.includes(rate))
      .map(reviewView(visitor));
    // Both cases must be numbers, since the sort subtracts them.
    const value = (review: (typeof shown)[number]) =>
      query.get('sortField') === 'likesCount' ? review.likesCount : review.created_at;
    // Anything but ASC, a missing value included, sorts from high to low.
    const direction = query.get('sortType') === 'ASC' ? 1 : -1;
    const sorted = shown.toSorted((a, b) => direction * (value(a) - value(b)));
    return page(sorted, query, { count: 'pageNumber' });
  });

  // The body names only the review, so the reviews of all consultants are searched. The stored
  // review is returned, and the like routes change its set directly.
  const reviewOf = (body: Record<string, unknown>) => {
    const { rateDocumentId: id } = fields(body, { rateDocumentId: 'id' });
    return find(
      consultants.flatMap(({ reviews }) => reviews),
      id,
    );
  };
  // likedBy is a set, so a second like by the same patient does not raise the count. void drops
  // the set, so that it does not become the answer.
  on.put('api/rates/like', ({ body, patient }) => void reviewOf(body).likedBy.add(patient.id));
  on.put('api/rates/un-like', ({ body, patient }) => void reviewOf(body).likedBy.delete(patient.id));

  // Only translates the reviews of this service.
  on.get('v2.0/api/translate', ({ query }) => {
    // An empty text is refused just like a missing one.
    const words = query.get('text') || fail(400, { error: 'text must be given' });
    // Only a whole sentence that is exactly equal in one of the languages is found.
    const sentence = Object.values(REVIEWS)
      .flat()
      .find(({ ar, en }) => ar === words || en === words);
    if (!sentence) return fail(503, { message: 'No translation' });
    // The side that matched decides the direction: Arabic words give the English sentence, and
    // English words the Arabic one.
    return { text: sentence.ar === words ? sentence.en : sentence.ar };
  });

  on.get('v2.0/api/consultants/:id/questions', ({ params, query }) => {
    const { _id } = consultantOf(params.id);
    const onlyAnswered = query.get('withAnswers') === 'true';
    // Unanswered questions are listed too, unless withAnswers is exactly "true".
    const found = questions.filter(
      ({ consultant, answer }) => consultant === _id && (answer || !onlyAnswered),
    );
    return page(found, query);
  });
  on.post('v2.0/api/consultants/:id/questions', ({ params, body, patient, language }) => {
    const consultant = consultantOf(params.id);
    const { question } = fields(body, { question: 'text' });
    // 140 passes and 141 fails, counted in UTF-16 units, so an emoji often takes two or more.
    if (question.length > 140) fail(400, { error: 'question must have 140 letters at most' });
    // The same object goes into the list and into the delayed step, which fills in the answer
    // later. A copy in either place would leave the question unanswered.
    const asked = {
      _id: newId(),
      consultant: consultant._id,
      question,
      answer: undefined as string | undefined,
    };
    questions.unshift(asked);
    // The request ends with the new id right away. For the next 20 seconds the question is listed
    // without an answer; then the answer is set and pushed in the language of the request.
    later(ANSWER_AFTER, () => {
      asked.answer =
        language === 'ar'
          ? 'شكرًا على سؤالك. يسعدني أن نتحدث عنه بهدوء في جلسة قصيرة.'
          : 'Thank you for asking. I would be glad to talk about it calmly in a short session.';
      push(patient.id, {
        data: { action: 'NEW_ANSWER', consultantId: consultant._id },
        notification: { title: consultant.nameV2[language], body: asked.answer },
      });
    });
    return { _id: asked._id };
  });

  const faceOf = (id: string) => {
    const consultant = consultantOf(id);
    const { _id, nameV2 } = consultant;
    // name is always Arabic, whatever the reader's language; nameV2 carries the whole record of
    // names.
    return { _id, name: nameV2.ar, nameV2, ...pictureOf(consultant) };
  };
  // With undefined it matches just the stories that belong to no highlight, not all stories.
  const isIn = (highlight: string | undefined) => (story: Story) => story.highlight === highlight;

  on.get('v2.0/api/home-stories', ({ query, visitor, language }) => {
    const items = homeStories.map(({ _id, consultant, highlight: id, seenBy }) => {
      const own = stories.filter((story) => story.consultant === consultant).filter(isIn(id));
      // Without a highlight id this stays falsy, and the spread below then adds no keys.
      const highlight = id && find(highlights, id);
      // The item shows the first of its stories. With none, story and createdAt are undefined and
      // the item is still listed.
      return {
        _id,
        seen: Boolean(visitor && seenBy.has(visitor.id)),
        createdAt: own[0]?.createdAt,
        consultant: faceOf(consultant),
        story: own[0],
        ...(highlight && {
          highlight: { _id: id, name: highlight.name[language] },
          highlightStories: own,
        }),
      };
    });
    return page(items, query);
  });
  on.put('v2.0/api/home-stories/:id/view', ({ params, patient }) => {
    // seenBy is a set, so viewing again changes nothing.
    find(homeStories, params.id).seenBy.add(patient.id);
    return { seen: true };
  });

  on.get('v2.0/api/stories/highlights/:id', ({ params, language }) => ({
    data: highlights
      .filter(({ consultant }) => consultant === consultantOf(params.id)._id)
      .map(({ _id, name }) => ({ _id, name: name[language] })),
  }));
  // A missing highlight parameter is null and has to become undefined, or it would match no story
  // outside the highlights.
  on.get('v2.0/api/stories/consultant/:id', ({ params, query }) => ({
    data: stories
      .filter(({ consultant }) => consultant === consultantOf(params.id)._id)
      .filter(isIn(query.get('highlight') ?? undefined)),
  }));
  on.get('v2.0/api/stories/data', ({ query }) => {
    const withFace = (story: Story) => ({ ...story, consultant: faceOf(story.consultant) });
    const highlight = query.get('highlightId');
    // A highlight answers with a list, while a storyId answers with a single story.
    if (highlight) return stories.filter(isIn(highlight)).map(withFace);
    return withFace(find(stories, query.get('storyId')));
  });

  on.get('/media/stories/:name', { access: 'browser' }, ({ params }) => {
    // A film comes first if one is stored under the name; otherwise the name goes on to the
    // drawing.
    const film = params.name.endsWith('.mp4') && storedFile(params.name);
    if (film) return file(film.type, film.bytes);
    const drawing = draw(params.name) ?? fail(404, { message: 'No such file' });
    const words = lineOf(params.name).split(' ');
    // The first line gets the extra word: 7 words are split into 4 and 3, at the heights 74 and
    // 84.
    const half = Math.ceil(words.length / 2);
    const lines = [words.slice(0, half), words.slice(half)].map(
      (line, at) => `<text x="50" y="${74 + at * 10}">${line.join(' ')}</text>`,
    );
    const caption = `<g direction="rtl" text-anchor="middle" font-family="sans-serif" font-size="6.5" font-weight="600" fill="#23343f">${lines.join('')}</g>`;
    // The caption goes in just before the closing tag, so it is part of the picture and drawn on
    // top of it.
    return file('image/svg+xml', drawing.replace('</svg>', `${caption}</svg>`));
  });
  on.get('/media/highlights/:id', { access: 'browser' }, ({ params }) =>
    file('image/svg+xml', draw(`square-${params.id}.svg`) ?? fail(404, { message: 'No such file' })),
  );

  on.get('api/favorites', (request) => {
    const { query, patient } = request;
    const kind = query.get('itemType');
    const own = marked.filter(
      ({ patientId, itemType }) => patientId === patient.id && (!kind || itemType === kind),
    );
    // Each kind has its own view, so a list without itemType can mix records of different shapes.
    // The latest mark comes first, because add puts it at the front.
    const shown = own.map(({ itemType, itemId }) => favouriteViews[itemType](data, request)(itemId));
    return page(shown, query);
  });

  // Used for adding and for removing, so an unknown kind or item is refused in both. The view is
  // built only to see whether it fails, so the language given there has no effect on the answer.
  const favouriteOf = (body: Record<string, unknown>) => {
    const { itemType, itemId } = fields(body, { itemType: 'text', itemId: 'id' });
    const kind =
      KINDS.find((known) => known === itemType) ?? fail(400, { error: `No such kind: ${itemType}` });
    // Fails if there is no such item.
    favouriteViews[kind](data, { language: 'ar' })(itemId);
    return { itemType: kind, itemId };
  };
  const unmark = (patientId: string, { itemType, itemId }: ReturnType<typeof favouriteOf>) => {
    const place = marked.findIndex(
      (one) => one.patientId === patientId && one.itemType === itemType && one.itemId === itemId,
    );
    // Without this test a missing mark would give -1, and splice would remove the last mark in the
    // list, perhaps another patient's.
    if (place >= 0) marked.splice(place, 1);
  };
  on.put('api/favorites/add', ({ body, patient }) => {
    const item = favouriteOf(body);
    // Taking out an older mark first prevents duplicates; adding an item again moves it to the
    // front.
    unmark(patient.id, item);
    marked.unshift({ patientId: patient.id, ...item });
    return { isFav: true };
  });
  on.put('api/favorites/remove', ({ body, patient }) => {
    // Removing something that is not marked changes nothing and still answers isFav false.
    unmark(patient.id, favouriteOf(body));
    return { isFav: false };
  });
});
