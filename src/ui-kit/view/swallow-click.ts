import { isPhoneApp } from '@/platform/device';

/** A browser takes the end of a drag for a press on what lies under the pointer. Call this as the drag ends. */
export function swallowClick() {
  if (isPhoneApp) return;
  const swallow = (click: MouseEvent) => click.stopPropagation();
  window.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', swallow, true));
}
