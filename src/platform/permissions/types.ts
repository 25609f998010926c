export type PermissionKind =
  | 'camera'
  | 'microphone'
  | 'location'
  | 'notifications'
  | 'contacts'
  | 'tracking'
  /** Reading and writing the device calendar, asked together. */
  | 'calendar'
  /** Files shared between apps; only Android before version 10 asks for these. */
  | 'readStorage'
  | 'writeStorage';

/**
 * - `unavailable`: the device has no such thing
 * - `denied`: not granted, and the system still lets the app ask
 * - `limited`: granted for a part, such as chosen photos
 * - `blocked`: refused for good; only the system settings change it
 */
export type PermissionStatus = 'unavailable' | 'denied' | 'limited' | 'granted' | 'blocked';
