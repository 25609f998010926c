export * from './accessors';
export { type ChatHistory, useChatHistory } from './history';
export * from './encryption-keys';
export { readHistory, readMessage } from './read-message';
export * from './records';
export * from './requests';
