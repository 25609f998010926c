import { type KeyboardEvent } from 'react';

/** Controls that come in groups, and the group's own role. */
const groups: Record<string, string> = { menuitem: 'menu', radio: 'radiogroup', tab: 'tablist' };
const pressed = ['checkbox', 'switch', ...Object.keys(groups)];
const steps: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

/** Left and right go by what is seen, whichever way the language runs. */
const leftToRight = (a: Element, b: Element) =>
  a.getBoundingClientRect().left - b.getBoundingClientRect().left;

/**
 * Buttons hear the space bar by themselves; it presses other controls too. Within a group the arrow keys lead from
 * one control to the next, which is what screen readers tell people to use.
 */
export function pressByKey(event: KeyboardEvent<HTMLElement>) {
  const { key, target, currentTarget } = event;
  const role = currentTarget.getAttribute('role') ?? '';
  if (target !== currentTarget || !pressed.includes(role)) return;
  if (key === ' ') {
    event.preventDefault();
    if (!event.repeat) currentTarget.click();
    return;
  }
  const step = steps[key];
  const group = currentTarget.closest(`[role="${groups[role]}"]`);
  if (!step || !group) return;
  event.preventDefault();
  const members = [...group.querySelectorAll<HTMLElement>(`[role="${role}"]`)];
  if (key === 'ArrowLeft' || key === 'ArrowRight') members.sort(leftToRight);
  members.at((members.indexOf(currentTarget) + step) % members.length)?.focus();
}
