/*
 * Answers the community requests: topics, profiles, posts with reactions, comments with replies,
 * reports and notifications. The handlers change the shared arrays in place, so a later request
 * reads what an earlier one has written. Posts and comments go out through showPost and
 * showComment, which leave out some stored fields and add counts and flags for the reader. Writing
 * a post, comment, reply, reaction or love needs a profile, so a patient has to save one through
 * community-users first. Hiding and reporting go by the patient's id alone.
 */
import { community, countReactions } from '../acts/community';
import { answer, fail } from '../answers';
import { communityBanners } from '../data/community-banners';
import communityData, { type Comment, type Member, type Post } from '../data/community';
import consultantsData from '../data/consultants';
import { consultantView } from '../data/consultant-view';
import type { Patient, Reader } from '../data/server';
import { subCategories } from '../data/specialities';
import { fields } from '../fields';
import { find, localize, newId, page, text } from '../records';
import { defineRoutes } from '../routing';

/** Nothing is translated here: every post has the same text in the other language. */
const TRANSLATION = text(
  'هذه ترجمة للتجربة: اليوم أخفّ من أمس، وشكرًا لكل من قرأ.',
  'A translation to try things with: today is lighter than yesterday. Thank you for reading.',
);
/**
 * Sent as it is, in both languages, by own.
 */
const NO_PROFILE = text('أنشئ ملفك في المجتمع أولًا', 'Create your community profile first');

export default defineRoutes((on, service) => {
  const { data, realtime } = service;
  const { changeReaction, welcome } = community(service);
  const { topics, members, posts, comments, replies, notifications } = data(communityData);

  // Gives undefined for a patient who has no profile yet, so callers have to choose between an
  // empty result and a refusal.
  const memberOf = (patient: Patient | undefined) => members.find((one) => one.patient === patient?.id);
  // For routes that cannot work without a profile. The result is used as a member straight away,
  // so fail must not return here.
  const own = (patient: Patient) => memberOf(patient) ?? fail(403, { message: NO_PROFILE });
  // Picks the public fields one by one, so that followed topics, terms and the ids of reporters
  // stay out of posts and notifications. A new field of Member is not shown until it is added
  // here.
  const face = ({ _id, name, icon, isVerified, isAdmin }: Member) => ({
    _id,
    name,
    icon,
    isVerified,
    isAdmin,
  });
  // Replies are kept in a list of their own and are not part of this count.
  const countOf = (post: Post) => comments.filter((comment) => comment.post === post._id).length;

  /** Members are shown by name and emoji, and consultants by their whole record. */
  const author = (reader: Reader, { member: id, consultant }: Pick<Post, 'member' | 'consultant'>) => {
    // A consultant comes first: the member is not looked up at all then, so a consultant's post
    // needs no member id.
    if (consultant) {
      const show = consultantView(data, reader);
      return { consultant: show(find(data(consultantsData).consultants, consultant)) };
    }
    const member = find(members, id);
    return { communityUser: face(member), patient: member.patient };
  };

  const showPost = (reader: Reader) => (post: Post) => {
    // hiddenFrom holds ids of patients, so it must not reach the reader. The member id is replaced
    // by what author returns.
    const { hiddenFrom: _hidden, member: _member, ...shown } = post;
    // Uses the plain array search, so a post whose topic is not in the list is still shown, with
    // an undefined topic.
    const topic = topics.find(({ _id }) => _id === post.topic);
    return {
      ...shown,
      topic: topic && { _id: topic._id, name: topic.name, color: topic.color },
      hashtags: subCategories
        .filter((tag) => post.hashtags.includes(tag._id))
        .map((tag) => ({ _id: tag._id, name: tag.name })),
      reactions: countReactions(post, memberOf(reader.visitor)),
      reactionsCount: post.reactions.length,
      commentsCount: countOf(post),
      ...author(reader, post),
    };
  };

  const showComment = (reader: Reader) => (comment: Comment) => {
    // The ids of those who love a comment stay here; only their number and the reader's own flag
    // go out.
    const { member: _member, lovedBy, ...shown } = comment;
    // Hides the outer own within this function: here it is a member or undefined, and a reader
    // without a profile simply gets isLoved false.
    const own = memberOf(reader.visitor);
    // author returns a patient id for members but not for consultants. The empty default gives
    // both cases the same key to take out, so comments go out without the patient id that posts do
    // carry.
    const { patient: _patient, ...writer } = { patient: '', ...author(reader, comment) };
    return {
      ...shown,
      ...writer,
      isLoved: Boolean(own && lovedBy.includes(own._id)),
      lovesCount: lovedBy.length,
    };
  };

  // Leaves out posts this patient has hidden or reported, and all posts of a member this patient
  // has reported. If p1 reports a member, that member's posts vanish for p1 and stay for p2. A
  // reader who is not signed in sees everything.
  const visible = (patient: Patient | undefined) =>
    posts.filter(({ hiddenFrom, member: id }) => {
      // A post with no matching member, such as one by a consultant, counts as reported by nobody.
      const reportedBy = members.find(({ _id }) => _id === id)?.reportedBy ?? [];
      return !patient || ![...hiddenFrom, ...reportedBy].includes(patient.id);
    });

  // followersCount adds the real followers to a base of 120, so 3 members following a topic give
  // 123. postsCount covers hidden posts too, as it does not depend on the reader.
  on.get('v2.0/api/community-topics', ({ language }) =>
    localize(topics, language).map((topic) => ({
      ...topic,
      followersCount: 120 + members.filter((member) => member.topics.includes(topic._id)).length,
      postsCount: posts.filter((post) => post.topic === topic._id).length,
    })),
  );

  /** Profiles are saved with the ids of topics, and read with their records. */
  const profile = (member: Member, language: 'ar' | 'en') => ({
    ...member,
    topics: localize(
      topics.filter(({ _id }) => member.topics.includes(_id)),
      language,
    ),
  });
  on.get('v2.0/api/community-users', ({ patient, language }) => {
    const member = memberOf(patient);
    // Having no profile is a normal state here, so the reader gets an empty object and not an
    // error.
    return member ? profile(member, language) : {};
  });
  on.put('v2.0/api/community-users', ({ patient, body, language }) => {
    const {
      icon,
      name,
      topics: followed,
      hasAcceptedTerms,
    } = fields(body, {
      icon: 'text?',
      name: 'text?',
      topics: 'list?',
      hasAcceptedTerms: 'boolean?',
    });
    let member = memberOf(patient);
    // The first save creates an empty profile, and the lines below fill it the same way as a later
    // change.
    if (!member) {
      member = { _id: newId(), patient: patient.id, name: '', icon: '', topics: [], hasAcceptedTerms: false };
      members.push(member);
    }
    // Only values that are given replace the old ones: an empty icon or name changes nothing, and
    // false cannot take back accepted terms. An empty list of topics does count, because an array
    // is truthy, and clears them.
    if (icon) member.icon = icon;
    if (name) member.name = name;
    // The new list is complete before it is assigned, so the old topics stay in place while the
    // ids are looked up.
    if (followed) member.topics = followed.map((id) => find(topics, id)._id);
    if (hasAcceptedTerms) member.hasAcceptedTerms = true;
    return profile(member, language);
  });

  on.get('v2.0/api/community-posts/interests', ({ visitor, language, query }) => {
    const by = query.get('sortBy') ?? 'createdAt';
    // A missing, zero or unreadable sortType gives -1, which puts the highest or newest first.
    const direction = Number(query.get('sortType')) || -1;
    // Any sortBy other than the two counts falls back to the creation time in milliseconds, so all
    // three cases give numbers that can be subtracted.
    const value = (post: Post) =>
      by === 'commentsCount'
        ? countOf(post)
        : by === 'reactionsCount'
          ? post.reactions.length
          : Date.parse(post.createdAt);
    // A member who follows no topics sees the posts of all.
    const followed = memberOf(visitor)?.topics ?? [];
    // Posts without a topic pass for everyone. With t1 followed, posts of t1 and posts without a
    // topic remain, and those of t2 drop out.
    const wanted = visible(visitor).filter(
      ({ topic }) => !topic || !followed.length || followed.includes(topic),
    );
    // With direction -1 and values 5 and 3 the result is -2, so the post with 5 comes first.
    const sorted = wanted.toSorted((one, other) => direction * (value(one) - value(other)));
    return page(sorted.map(showPost({ visitor, language })), query);
  });
  on.get('v2.0/api/community-posts/my-posts', ({ patient, language, query }) => {
    const member = memberOf(patient);
    return page(
      posts.filter((post) => post.member === member?._id).map(showPost({ visitor: patient, language })),
      query,
    );
  });
  on.get('v2.0/api/community-posts/share', ({ visitor, language, query }) => {
    // The query holds text, so the number is turned into text to compare. The search covers all
    // posts, not just the visible ones, so a shared link also opens a post the reader has hidden.
    const post = posts.find(({ postNumber }) => String(postNumber) === query.get('postNumber'));
    return showPost({ visitor, language })(post ?? fail(404, { message: 'Not found' }));
  });
  on.get('v2.0/api/community-posts', ({ visitor, language, query }) => {
    // Topics come as one value with commas between the ids; without it there is no filter.
    const wanted = query.get('topics')?.split(',');
    return page(
      visible(visitor)
        .filter((post) => !wanted || wanted.includes(post.topic))
        .map(showPost({ visitor, language })),
      query,
    );
  });
  on.get('v2.0/api/community-posts/:id', ({ visitor, language, params }) =>
    showPost({ visitor, language })(find(posts, params.id)),
  );

  on.post('v2.0/api/community-posts', ({ patient, language, body }) => {
    const member = own(patient);
    const post = fields(body, {
      text: 'text',
      topic: 'id',
      hashtags: 'list',
      purpose: 'text',
      hasAcceptedTerms: 'boolean?',
    });
    // Consent may come from the profile or along with this post, but one of them is required.
    if (!member.hasAcceptedTerms && !post.hasAcceptedTerms) fail(403, { message: 'Terms are not accepted' });
    // Kept on the member, so that later posts need not send it again.
    member.hasAcceptedTerms = true;
    const now = new Date().toISOString();
    // New posts go to the front. The lines after this one rely on it when they take posts[0] as
    // the post just made.
    posts.unshift({
      _id: newId(),
      postNumber: 7301 + posts.length,
      text: post.text,
      topic: find(topics, post.topic)._id,
      hashtags: post.hashtags.map(String),
      purpose: post.purpose,
      reactions: [],
      member: member._id,
      createdAt: now,
      updatedAt: now,
      hiddenFrom: [],
    });
    welcome(posts[0]!, patient.id);
    return answer(201, showPost({ visitor: patient, language })(posts[0]!));
  });

  on.delete('v2.0/api/community-posts/:id', ({ patient, params }) => {
    const post = find(posts, params.id);
    // own also refuses a patient without a profile, so the comparison is made with a real member
    // id.
    if (post.member !== own(patient)._id) fail(403);
    posts.splice(posts.indexOf(post), 1);
    return answer(204);
  });
  // Both steps have the same effect: the post disappears for this patient and stays for others. It
  // is the patient's id that is stored, so no profile is needed.
  for (const step of ['hide-posts', 'report-posts'] as const) {
    on.put(`v2.0/api/community-posts/:id/${step}`, ({ patient, params }) => {
      find(posts, params.id).hiddenFrom.push(patient.id);
      return answer(204);
    });
  }

  on.put('v2.0/api/community-posts/:id/reactions/bulk', ({ patient, language, params, body }) => {
    const post = find(posts, params.id);
    const member = own(patient);
    // Changes are applied one after another to the same post, so their order in the list matters.
    for (const change of fields(body, { reactions: 'list' }).reactions) {
      const { action, reaction } = fields(change as Record<string, unknown>, {
        action: 'text',
        reaction: 'text',
      });
      // Only the exact word ADD passes true; any other action passes false.
      changeReaction(post, member, reaction, action === 'ADD');
    }
    return showPost({ visitor: patient, language })(post);
  });
  on.put('v2.0/api/community-posts/:id/reactions', ({ patient, language, params, body }) => {
    const post = find(posts, params.id);
    changeReaction(post, own(patient), fields(body, { reaction: 'text' }).reaction, true);
    return showPost({ visitor: patient, language })(post);
  });
  on.delete('v2.0/api/community-posts/:id/reset-notifications', ({ patient, params }) => {
    const member = memberOf(patient);
    // The counter is kept per member and post. Without a profile there is none to reset, and the
    // answer is 204 all the same.
    if (member) realtime.set(`communityNotifications/${member._id}/${params.id}`, 0);
    return answer(204);
  });
  on.get('v2.0/api/community-posts/:id/translate', ({ params }) => {
    // A single character of the Arabic block is enough, so a mixed text counts as Arabic and gets
    // the English sentence.
    const isArabic = /[\u0600-\u06ff]/.test(find(posts, params.id).text);
    return { text: isArabic ? TRANSLATION.en : TRANSLATION.ar };
  });

  on.get('v2.0/api/community-posts/:id/comments', ({ visitor, language, params, query }) =>
    page(comments.filter(({ post }) => post === params.id).map(showComment({ visitor, language })), query),
  );
  on.get('v2.0/api/community-comments/:id/replies', ({ visitor, language, params, query }) =>
    page(
      replies.filter(({ comment }) => comment === params.id).map(showComment({ visitor, language })),
      query,
      {
        limit: 5,
      },
    ),
  );

  type Writer = { patient: Patient; language: Reader['language'] };
  // Takes the list first, so that comments and replies share the same checks and the same answer.
  const write =
    (list: Comment[]) =>
    ({ patient, language }: Writer, written: Pick<Comment, 'text' | 'post' | 'comment'>) => {
      // The result is not used: the call is there to stop a comment on a post that does not exist.
      find(posts, written.post);
      // The post and the profile are both checked before the push, so a refused comment leaves the
      // list as it was. The generated fields come after the spread and win over anything of the
      // same name in it.
      const comment: Comment = {
        ...written,
        _id: newId(),
        member: own(patient)._id,
        createdAt: new Date().toISOString(),
        lovedBy: [],
      };
      list.push(comment);
      return answer(201, showComment({ visitor: patient, language })(comment));
    };
  on.post('v2.0/api/community-comments', ({ patient, language, body }) =>
    write(comments)({ patient, language }, fields(body, { text: 'text', post: 'id' })),
  );
  on.post('v2.0/api/community-replies', ({ patient, language, body }) => {
    const reply = fields(body, { text: 'text', post: 'id', comment: 'id' });
    // A reply needs an existing comment besides the post that write looks up.
    find(comments, reply.comment);
    return write(replies)({ patient, language }, reply);
  });

  const love = (list: Comment[], { patient, language }: Writer, id: string, isLoved: boolean) => {
    const comment = find(list, id);
    const { _id: by } = own(patient);
    // Taking the member out first keeps each one in the list once. If m1 loves a comment with [m1,
    // m2] again, it becomes [m2, m1] and the count stays 2.
    comment.lovedBy = comment.lovedBy.filter((member) => member !== by);
    if (isLoved) comment.lovedBy.push(by);
    return showComment({ visitor: patient, language })(comment);
  };
  for (const [step, isLoved] of [
    ['love', true],
    ['unlove', false],
  ] as const) {
    on.put(`v2.0/api/community-comments/:id/${step}`, ({ patient, language, params, body }) => {
      // Called for its check of the body alone; the comment is found by the id in the path.
      fields(body, { post: 'id' });
      return love(comments, { patient, language }, params.id, isLoved);
    });
    on.put(`v2.0/api/community-replies/:id/${step}`, ({ patient, language, params, body }) => {
      fields(body, { post: 'id', comment: 'id' });
      return love(replies, { patient, language }, params.id, isLoved);
    });
    on.put(`v2.0/api/community-posts/:id/${step}`, ({ patient, language, params }) =>
      showPost({ visitor: patient, language })(find(posts, params.id)),
    );
  }

  on.put('v2.0/api/community-comments/:id/report', { access: 'patient' }, ({ params, body }) => {
    fields(body, { post: 'id' });
    // Removes the comment for all readers, while a reported post is hidden from the reporter only.
    // find has to return the element itself: for a copy, indexOf would give -1 and splice would
    // remove the last comment.
    comments.splice(comments.indexOf(find(comments, params.id)), 1);
    return answer(204);
  });
  on.put('v2.0/api/community-users/:id/report', ({ patient, params }) => {
    const member = find(members, params.id);
    member.reported = true;
    // visible reads this list to hide the member's posts from the reporter. It may be absent
    // before the first report, hence the empty default.
    member.reportedBy = [...(member.reportedBy ?? []), patient.id];
    return answer(204);
  });

  // The id in the path must be the patient's own member id; a patient without a profile is refused
  // too.
  const inbox = (patient: Patient, id: string) =>
    id === memberOf(patient)?._id ? notifications.filter(({ member }) => member === id) : fail(403);
  on.get('v2.0/api/community-users/:id/notifications', ({ patient, params, query }) =>
    page(
      inbox(patient, params.id).map(({ by, member: _member, ...shown }) => ({
        ...shown,
        communityUser: face(find(members, by)),
      })),
      query,
    ),
  );
  on.put('v2.0/api/community-users/:id/notifications/:notification/seen', ({ patient, params }) => {
    // The search is limited to the patient's own inbox, so an id from another member's is not
    // found. filter keeps the same objects, so the flag is set on the stored record.
    find(inbox(patient, params.id), params.notification).is_seen = true;
    return answer(200);
  });

  on.get('v2.0/api/banners/community', (request) => page(communityBanners(data, request), request.query));
});
