import { type KeyboardEvent } from 'react';

/** Hundreds of messages would be in the way of the Tab key. The arrow keys lead from one to the next instead. */
export function walkByKey(event: KeyboardEvent<HTMLElement>) {
  const { key, currentTarget: list } = event;
  const target = event.target as HTMLElement;
  if (key !== 'ArrowUp' && key !== 'ArrowDown') return;
  // These need the keys for themselves.
  if (target.matches('input, textarea, [role="slider"], [role="radio"]')) return;

  const messages = [...list.querySelectorAll<HTMLElement>('[data-message]')];
  const place = target.closest('[data-message]') ?? target;
  const isBeyond = (message: HTMLElement) => {
    const side = key === 'ArrowUp' ? Node.DOCUMENT_POSITION_PRECEDING : Node.DOCUMENT_POSITION_FOLLOWING;
    return Boolean(place.compareDocumentPosition(message) & side);
  };
  const next =
    target === list
      ? messages.at(-1)
      : key === 'ArrowUp'
        ? messages.findLast(isBeyond)
        : messages.find(isBeyond);
  if (!next) return;
  event.preventDefault();
  // One that can be pressed takes the Enter key for that.
  (next.querySelector<HTMLElement>(':scope > button, :scope > [role="button"]') ?? next).focus();
}
