export { FIRST_ROWS, type ListPlace, type MessageRow, type ScrollWatcher } from './message-rows';
