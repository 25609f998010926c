/** The most that a post or a comment holds, counted as the server counts: many emojis are two. */
export const LONGEST = 500;

/** Blanks alone are no text. */
export const isText = (text: string) => text === '' || text.trim() !== '';

/** The beginning that is short enough, without half an emoji at its end. */
export const cutText = (text: string) => text.slice(0, LONGEST).replace(/[\uD800-\uDBFF]$/, '');
