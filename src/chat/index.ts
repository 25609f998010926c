export { calculateSharedKey } from './encryption/calculate-shared-key';
export { type ChatId, chatIdOf } from './encryption/chat-id';
export { identityCipher } from './keys/identity-cipher';
export { openSessionChat } from './open-session-chat';
export { type ChatState } from './chat-context';
