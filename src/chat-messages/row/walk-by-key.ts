import { type KeyboardEvent } from 'react';

const steps: Record<string, number> = { ArrowUp: -1, ArrowDown: 1 };

/** Hundreds of messages would be in the way of the Tab key. The arrow keys lead from one to the next instead. */
export function walkByKey(event: KeyboardEvent<HTMLElement>) {
  const step = steps[event.key];
  const target = event.target as HTMLElement;
  const list = event.currentTarget;
  const current = target.closest('[data-message]');
  // A slider or a field in a message needs the keys for itself.
  const isOnMessage = target === list || target === current || target.parentElement === current;
  if (!step || !isOnMessage) return;
  const messages = [...list.querySelectorAll<HTMLElement>('[data-message]')];
  const next = current ? messages[messages.indexOf(current as HTMLElement) + step] : messages.at(-1);
  if (!next) return;
  event.preventDefault();
  // One that can be pressed takes the Enter key for that.
  (next.querySelector<HTMLElement>(':scope > button, :scope > [role="button"]') ?? next).focus();
}
