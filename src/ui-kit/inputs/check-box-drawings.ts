export const checkedbox =
  '<svg width="16" height="16" viewBox="0 0 16 16"><rect width="16" height="16" rx="4.5" fill="#486DF6"/><path d="M4.4 8.3l2.4 2.4 4.8-5" fill="none" stroke="#fff" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round"/></svg>';

export const uncheckedbox =
  '<svg width="16" height="16" viewBox="0 0 16 16"><rect x=".75" y=".75" width="14.5" height="14.5" rx="3.75" fill="#fff" stroke="#A9AFBC" stroke-width="1.5"/></svg>';
