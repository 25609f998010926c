export { type ListPlace, type MessageRow, type ScrollWatcher } from './list-types';
