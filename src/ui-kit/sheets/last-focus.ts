/**
 * What was focused last by keyboard, on any screen or sheet. The screens note it; a finger's focus leaves nothing here.
 * A button that is disabled while it works loses the focus, so the page itself no longer knows its place.
 */
export const lastFocus: { current: HTMLElement | null } = { current: null };
