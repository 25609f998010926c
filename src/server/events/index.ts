export * from './accessors';
export { useOngoingEvent } from './ongoing-event';
export * from './records';
export * from './requests';
export { useUnreadEventMessages } from './unread-event-messages';
