import { isPhoneApp } from '@/platform/device';

/** To be called at the end of a drag. A browser would take it for a press on what is under the pointer. */
export function swallowClick() {
  if (isPhoneApp) return;
  const swallow = (click: MouseEvent) => click.stopPropagation();
  window.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', swallow, true));
}
