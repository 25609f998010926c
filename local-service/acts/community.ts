import { fail } from '../answers';
import communityData, { type Member, type Post } from '../data/community';
import { find, newId, text } from '../records';
import type { Service } from '../routing';

/** Milliseconds after a patient's post until another member reacts to it. Later one answers. */
const REACTION = 5000;
const COMMENT = 10_000;

const firstPoint = (emoji: string) => emoji.codePointAt(0);

/** Emojis with the same beginning are shades of one reaction. */
export function countReactions({ reactions }: Post, reader?: Member) {
  const counted = new Map<number | undefined, { reaction: string; count: number; isUsed: boolean }>();
  for (const { reaction, by } of reactions) {
    const entry = counted.get(firstPoint(reaction)) ?? { reaction, count: 0, isUsed: false };
    entry.count += 1;
    entry.isUsed ||= by === reader?._id;
    counted.set(firstPoint(reaction), entry);
  }
  return [...counted.values()];
}

export const isSameReaction = (one: string, other: string) => firstPoint(one) === firstPoint(other);

type ToPost = {
  userId: string;
  /** If missing, the patient's newest post. */
  postId?: string;
};

/** The other members of the community. */
export function community({ data, realtime, push, later, live }: Service) {
  const { members, posts, comments, notifications } = data(communityData);

  const postOf = ({ userId, postId }: ToPost) => {
    if (postId) return find(posts, postId);
    const own = members.find(({ patient }) => patient === userId);
    return (
      posts.find(({ member }) => member === own?._id) ?? fail(404, { error: 'This patient has no post' })
    );
  };
  const another = (post: Post, reader: string) =>
    members.find(({ _id, patient, isAdmin }) => _id !== post.member && patient !== reader && !isAdmin)!;

  /** Tells everybody who reads the community about the new counts. */
  function tellReactions(post: Post, lastUser: string) {
    const counts = countReactions(post).map(({ reaction, count }) => [reaction, count]);
    realtime.set(`communityPosts/${post._id}`, {
      reactions: Object.fromEntries(counts),
      lastUser,
      updatedAt: Date.now(),
    });
  }

  /** Sets who has reacted with what, and tells the others. */
  function changeReaction(post: Post, { _id: by, patient }: Member, reaction: string, isAdded: boolean) {
    post.reactions = post.reactions.filter(
      (entry) => entry.by !== by || !isSameReaction(entry.reaction, reaction),
    );
    if (isAdded) post.reactions.push({ reaction, by });
    tellReactions(post, patient);
  }

  function commentOnPost({ text: words = 'شكرًا لأنك كتبت. لست وحدك.', ...to }: ToPost & { text?: string }) {
    const post = postOf(to);
    const author = find(members, post.member);
    const writer = another(post, to.userId);
    const _id = newId();
    const now = new Date().toISOString();
    comments.push({ _id, text: words, post: post._id, member: writer._id, createdAt: now, lovedBy: [] });
    notifications.unshift({
      _id: newId(),
      member: author._id,
      subject: post._id,
      is_seen: false,
      created_at: now,
      contentV2: text('علّق أحدهم على منشورك', 'Somebody commented on your post'),
      by: writer._id,
    });
    realtime.set(`communityNotifications/${author._id}/${post._id}`, { '.sv': { increment: 1 } });
    push(author.patient, {
      data: { action: 'NEW_COMMUNITY_POST_COMMENT', post: post._id },
      notification: { title: 'تعليق جديد على منشورك', body: words },
    });
    return { commentId: _id, postId: post._id };
  }

  function reactToPost({ reaction = '❤️', ...to }: ToPost & { reaction?: string }) {
    const post = postOf(to);
    changeReaction(post, another(post, to.userId), reaction, true);
    return { postId: post._id };
  }

  return {
    acts: { commentOnPost, reactToPost },
    changeReaction,
    /** Lets other members answer a new post. */
    welcome({ _id: postId }: Post, userId: string) {
      if (!live) return;
      later(REACTION, () => reactToPost({ userId, postId }));
      later(COMMENT, () => commentOnPost({ userId, postId }));
    },
  };
}
