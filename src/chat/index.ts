export { type ChatId, chatIdOf } from '@/shared/encryption/chat-id';
export { identityCipher } from './keys/identity-cipher';
export { ChatContext, type ChatState, useChatContext } from './chat-context';
