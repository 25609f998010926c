import { notePatient } from '@/foundation/here';
import { persistently } from '@/server/query/use-server-mutation';
import { changePosts } from './cached-posts';
import { isSameReaction } from './live-reactions';
import { type CommunityPost } from './records';
import { addReactionApi, adRemoveReactionAPI } from './requests';

/** Whether the patient gives this reaction. */
type Mark = { reaction: string; isUsed: boolean };
type Wish = Mark & {
  /** It was chosen among all emojis. The server takes these one by one. */
  isPicked: boolean;
};

/** What the patient has changed about one post, until the server has it all. */
type Changes = {
  isSamePatient: () => boolean;
  /** Each changed reaction as the server has it. */
  known: Mark[];
  /** The latest one is last. */
  waiting: Wish[];
  running: Wish[];
  timer?: ReturnType<typeof setTimeout>;
  /** Requests for one post go out one after the other, so that none can overtake an earlier one. */
  turn: Promise<void>;
};

const changed = new Map<string, Changes>();

/** Milliseconds after the last press. Quick presses make one request. */
const BURST = 500;

const of = <Entry extends Mark>(entries: Entry[], reaction: string) =>
  entries.find((entry) => isSameReaction(entry.reaction, reaction));
const without = <Entry extends Mark>(entries: Entry[], reaction: string) =>
  entries.filter((entry) => !isSameReaction(entry.reaction, reaction));

/** The post with the patient's mark set or removed, and with the count that follows from it. */
function withMark(post: CommunityPost, { reaction, isUsed }: Mark): CommunityPost {
  const entry = of(post.reactions, reaction);
  if (!entry) {
    return isUsed ? { ...post, reactions: [...post.reactions, { reaction, count: 1, isUsed }] } : post;
  }
  if (entry.isUsed === isUsed) return post;
  const count = Math.max(0, entry.count + (isUsed ? 1 : -1));
  const reactions = post.reactions.map((one) => (one === entry ? { ...entry, count, isUsed } : one));
  return { ...post, reactions };
}

/** Changes each cached copy of the post by its own counts, which others may have changed meanwhile. */
const show = (postId: string, mark: Mark) =>
  changePosts(
    ({ _id }) => _id === postId,
    (post) => withMark(post, mark),
  );

/** What the patient wants now, even if the screen hasn't been drawn again yet. */
function isUsedNow(post: CommunityPost, reaction: string) {
  const { waiting = [], running = [], known = [] } = changed.get(post._id) ?? {};
  const mark = of(waiting, reaction) ?? of(running, reaction) ?? of(known, reaction);
  return (mark ?? of(post.reactions, reaction))?.isUsed ?? false;
}

function wish(post: CommunityPost, reaction: string, { isPicked }: Pick<Wish, 'isPicked'>) {
  const isUsed = !isUsedNow(post, reaction);
  let changes = changed.get(post._id);
  if (!changes?.isSamePatient()) {
    changes = { isSamePatient: notePatient(), known: [], waiting: [], running: [], turn: Promise.resolve() };
    changed.set(post._id, changes);
  }
  if (!of(changes.known, reaction)) changes.known.push({ reaction, isUsed: !isUsed });
  changes.waiting = [...without(changes.waiting, reaction), { reaction, isUsed, isPicked }];
  show(post._id, { reaction, isUsed });
  clearTimeout(changes.timer);
  changes.timer = setTimeout(() => send(post._id, changes), isPicked ? 0 : BURST);
}

function send(postId: string, changes: Changes) {
  changes.turn = changes.turn.then(async () => {
    if (!changes.isSamePatient()) return;
    const { known, waiting } = changes;
    // Reactions that were pressed back again are as the server has them, and needn't be sent.
    const wishes = waiting.filter(({ reaction, isUsed }) => of(known, reaction)?.isUsed !== isUsed);
    changes.running = waiting;
    changes.waiting = [];
    const picked = wishes.filter(({ isPicked }) => isPicked);
    const pressed = wishes.filter(({ isPicked }) => !isPicked);
    const reactions = pressed.map(({ reaction, isUsed }) => ({
      action: isUsed ? ('ADD' as const) : ('DELETE' as const),
      reaction,
    }));
    if (!picked.length || pressed.length) {
      await settle(postId, changes, pressed, () =>
        persistently(() => adRemoveReactionAPI(postId, { reactions }), 3),
      );
    }
    for (const one of picked) {
      await settle(postId, changes, [one], () => addReactionApi(postId, one.reaction));
    }
    changes.running = [];
    if (!changes.waiting.length && changed.get(postId) === changes) changed.delete(postId);
  });
}

/** If the request fails, its reactions are taken back, except those that were pressed again since. */
async function settle(postId: string, changes: Changes, wishes: Wish[], request: () => Promise<unknown>) {
  try {
    await request();
    for (const { reaction, isUsed } of wishes) {
      changes.known = [...without(changes.known, reaction), { reaction, isUsed }];
    }
  } catch {
    if (!changes.isSamePatient()) return;
    for (const { reaction, isUsed } of wishes) {
      if (!of(changes.waiting, reaction)) show(postId, { reaction, isUsed: !isUsed });
    }
  }
}

/** Gives a reaction, or takes it back if it is the patient's own. It shows at once. */
export const toggleReaction = (post: CommunityPost, reaction: string) =>
  wish(post, reaction, { isPicked: false });

/** Gives a reaction that was chosen among all emojis. One that the patient has given already stays. */
export function pickReaction(post: CommunityPost, reaction: string) {
  if (!isUsedNow(post, reaction)) wish(post, reaction, { isPicked: true });
}

/** A post may have been read before a change arrived, so this adds the patient's own reactions. */
export function withOwnReactions(post: CommunityPost): CommunityPost {
  const changes = changed.get(post._id);
  if (!changes?.isSamePatient()) return post;
  return changes.known.reduce(
    (shown, { reaction }) => withMark(shown, { reaction, isUsed: isUsedNow(post, reaction) }),
    post,
  );
}
