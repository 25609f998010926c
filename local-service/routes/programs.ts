/*
 * Serves the programs and follows a patient through them, from subscription and progress to
 * answers and a rating. A subscription holds the id of its program, so handlers first look it up
 * among the patient's `own` ones and then go on to the program's milestones. Finished tracks and
 * quizzes both go into the subscription's `done` set. Answers to the app are mostly views, built
 * for the request at hand.
 */
import { answer, fail } from '../answers';
import { companyConsultantView } from '../data/consultant-view';
import consultantsData from '../data/consultants';
import { inOrder, opinionFrom } from '../data/opinions';
import { faq, goals } from '../data/program-texts';
import { programView, subscriptionView } from '../data/program-view';
import programsData from '../data/programs';
import type { Patient } from '../data/server';
import { fields } from '../fields';
import { find, localize, page } from '../records';
import { defineRoutes } from '../routing';

export default defineRoutes((on, { data }) => {
  const { programs, subscriptions, quizzes } = data(programsData);
  const { consultants } = data(consultantsData);

  const own = ({ id }: Patient) => subscriptions.filter(({ patient }) => patient === id);

  on.get('v2.0/api/programs', (request) => {
    const { query } = request;
    // Without the parameter `wanted` is undefined and each program passes. With 'a,b' a program
    // needs only one of the two.
    const wanted = query.get('subCategories')?.split(',');
    const about = programs.filter(
      ({ subCategories }) => !wanted || subCategories.some((id) => wanted.includes(id)),
    );
    const found = page(inOrder(about, query), query, { count: 'pageNumber' });
    // The views are built after paging, from the programs that `page` returned.
    return { ...found, data: found.data.map(programView(data, request)) };
  });

  on.get('v2.0/api/programs/:id', (request) => {
    const program = find(programs, request.params.id);
    const whole = { ...programView(data, request)(program), description: { url: program.about }, goals };
    // Only the exact text 'true' localizes the program. Otherwise it goes out with its texts as
    // stored.
    return request.query.get('localize') === 'true' ? localize(whole, request.language) : whole;
  });

  on.get('v2.0/api/programs/:id/consultants', (request) => ({
    data: find(programs, request.params.id).leaders.map((leader) => ({
      ...leader,
      consultant: companyConsultantView(data, request)(find(consultants, leader.consultant)),
    })),
  }));

  on.get('v2.0/api/programs/:id/faq', ({ params }) => ({
    data: { program: find(programs, params.id)._id, faq },
  }));
  on.get('v2.0/api/programs/:id/subscriptions/rates', ({ params, query }) =>
    page(find(programs, params.id).opinions, query),
  );

  on.get('api/consultants/assigned-programs', (request) => {
    const { _id } = find(consultants, request.query.get('consultantId'));
    // The id of an entry is that of the leader's place in the program, not of the program or the
    // consultant. Programs the consultant doesn't lead give an empty list, which `flatMap` drops.
    const assigned = programs.flatMap((program) =>
      program.leaders
        .filter(({ consultant }) => consultant === _id)
        .map((leader) => ({ id: leader._id, program: programView(data, request)(program) })),
    );
    return page(assigned, request.query);
  });

  on.get('api/my-programs', (request) => {
    const { query, patient } = request;
    const wanted = query.get('isFinished');
    // The views come before the filter because it reads their appointment counts. With 8 of 8 done
    // the comparison gives 'true', with 3 of 8 'false', and that text must equal the parameter.
    // Without the parameter all subscriptions stay.
    const joined = own(patient)
      .map(subscriptionView(data, request))
      .filter(({ finishedAppointmentsCount: done, totalAppointmentsCount: all }) =>
        wanted ? String(done === all) === wanted : true,
      );
    return page(joined, query, { count: 'pageNumber' });
  });

  on.get('api/program-subscriptions', (request) => {
    const subscription = find(own(request.patient), request.query.get('id'));
    // Takes the program out of the view, and the answer then gets the consultant as the
    // subscription stores it.
    const { program: _program, ...view } = subscriptionView(data, request)(subscription);
    return { ...view, consultant: subscription.consultant };
  });

  on.get('api/is-program-finished', (request) => {
    const subscription = find(own(request.patient), request.query.get('id'));
    const { rate, ...view } = subscriptionView(data, request)(subscription);
    return { isFinished: view.finishedAppointmentsCount === view.totalAppointmentsCount, rate };
  });

  on.put('v2.0/api/programs/:id/subscriptions/:subscription/rate', ({ params, body, patient }) => {
    const subscription = find(own(patient), params.subscription);
    // The subscription must be for the program in the path. Without this check the rate would be
    // kept on a subscription to one program and the opinion listed under another.
    if (subscription.program !== params.id) fail(404, { message: 'Not found' });
    const opinion = opinionFrom(body, patient);
    subscription.rate = opinion.rate;
    // The newest opinion goes first, in the same list that the rates route pages through.
    find(programs, params.id).opinions.unshift(opinion);
    return { programRate: opinion };
  });

  on.patch(
    'v2.0/api/programs-subscriptions/:subscription/audios/:audio/status',
    ({ params, body, patient }) => {
      const { program, done } = find(own(patient), params.subscription);
      // Tracks sit inside milestones, so they are gathered into one list. Searching only this
      // program's tracks keeps ids from other programs out of `done`.
      const tracks = find(programs, program).mileStone.flatMap(({ audio }) => audio);
      const { _id } = find(tracks, params.audio);
      if (fields(body, { listened: 'boolean' }).listened) done.add(_id);
      else done.delete(_id);
      return answer(200);
    },
  );

  on.get('v2.0/api/quizzes/:id', { access: 'patient' }, ({ params }) => find(quizzes, params.id));

  on.get('v2.0/api/answers/quiz/:id', ({ params, query, patient }) => ({
    answers: find(own(patient), query.get('subsId')).answers.filter(({ quiz }) => quiz === params.id),
  }));

  on.put('v2.0/api/answers', ({ body, patient }) => {
    const { quiz, question, programSubscription } = fields(body, {
      quiz: 'id',
      question: 'id',
      programSubscription: 'id',
    });
    const { answers } = find(own(patient), programSubscription);
    // The result isn't used. The call only checks that the question is part of this quiz, before
    // anything is stored.
    find(find(quizzes, quiz).questions, question);
    // `??` refuses only null and undefined, so false, 0 and an empty text are valid answers.
    const given = body.answer ?? fail(400, { error: 'answer must be given' });
    // A subscription has one answer for each pair of quiz and question. Answering again replaces
    // the earlier answer instead of adding a second.
    const known = answers.find((entry) => entry.quiz === quiz && entry.question === question);
    if (known) known.answer = given;
    else answers.push({ quiz, question, answer: given });
    return answer(200);
  });

  on.put('api/complete-quiz', ({ body, patient }) => {
    const { programSubscriptionId, quizId, mileStoneId } = fields(body, {
      programSubscriptionId: 'id',
      quizId: 'id',
      mileStoneId: 'id',
    });
    const { program, done } = find(own(patient), programSubscriptionId);
    // Each lookup searches inside the result of the one before, from subscription to program,
    // milestone and quiz, so a quiz counts only within its own milestone. `done` is a set, and
    // completing a quiz twice changes nothing.
    const stage = find(find(programs, program).mileStone, mileStoneId);
    done.add(find(stage.quizzes, quizId)._id);
    return answer(200);
  });
});
