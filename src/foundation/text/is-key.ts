/**
 * True for one plain key: what comes from outside must not lead a request or a database path to another place.
 * Ids of records are letters, digits, "-" and "_".
 */
export const isKey = (text: string | undefined): text is string => /^[\w-]+$/.test(text ?? '');

/** Tokens may hold a few signs more, but are never a step up in a path. */
export const isToken = (text: string) => /^[\w-][\w.~+=-]*$/.test(text);
