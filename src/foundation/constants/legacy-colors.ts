/** The first colour table of the app, for a few overlays and older screens; components use the theme's palette. */
export const Colors = {
  first: 'rgb(92, 183, 202)',
  firstLighter: 'rgb(190, 234, 239)',
  black: 'rgb(46, 46, 56)',
  second: '#26296A',
  gray: '#c4c4c4',
  dark: '#004D71',
  primary: '#47b3c3',
  white: '#fff',
  shadow: '#000',
  placeHolder: '#c7c7cd',
  error: '#dc3545',
  lightgray: '#c3c3c3',
  yellow: '#ffb71b',
  green: '#28a745',
  darkGray: '#7B8292',
  mediumGray: '#F5F5F7',
} as const;

export { Colors as colors };

/** @deprecated Nothing uses it; take `StatusPill`. */
export const appointmentStatusColor = {
  pending: '#007bff',
  'on-going': '#28a745',
  completed: '#dc3545',
  'follow-up': '#0dcaf0',
  cancelled: '#dc3545',
  transferred: '#dc3545',
} as const;
