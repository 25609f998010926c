import { replaceEqualDeep } from '@tanstack/react-query';
import { formatChatMessages, type Reader } from './format-messages';
import { type Row } from './join-messages';
import { type ChatDisplayMessage } from './message';

type Formatted = { row: Row; shown: ChatDisplayMessage };

/**
 * Makes rows readable. One that hasn't changed since the last time stays the same object: a long chat then draws its
 * new message alone.
 */
export function makeRowFormatter() {
  let known = new Map<string, Formatted>();
  let list: ChatDisplayMessage[] = [];
  let reader: Reader | undefined;

  function format(row: Row, by: Reader): Formatted {
    const before = known.get(row.rowKey);
    if (before && replaceEqualDeep(before.row, row) === before.row) return before;
    return { row, shown: formatChatMessages(row, by) };
  }

  return (rows: Row[], by: Reader): ChatDisplayMessage[] => {
    if (by !== reader) known = new Map();
    reader = by;
    const formatted = rows.map((row) => format(row, by));
    known = new Map(formatted.map((one) => [one.row.rowKey, one]));
    const next = formatted.map(({ shown }) => shown);
    const isSame = next.length === list.length && next.every((shown, at) => shown === list[at]);
    if (!isSame) list = next;
    return list;
  };
}
