import { useState } from 'react';
import { useConversation } from '@/shared/conversation/conversation';
import { type ChatInputType, ChatTextInput } from './text-input/ChatTextInput';
import { ChatVoiceInput } from './voice/ChatVoiceInput';
import { keptRecording } from './voice/kept-recordings';

interface MessageInputProps {
  /** As `ChatTextInput` takes it. */
  updateTyping?: (isTyping: boolean) => void;
}

/**
 * Where the patient writes or speaks. Draw it only while the chat is open: the recorder switches the microphone on as
 * soon as it is there, unless a recording still waits in it.
 */
export function MessageInput({ updateTyping }: MessageInputProps) {
  const { chatId } = useConversation();
  const [type, setType] = useState<ChatInputType>(() => (keptRecording(chatId) ? 'voice' : 'text'));
  return type === 'text' ? (
    <ChatTextInput setType={setType} updateTyping={updateTyping} />
  ) : (
    <ChatVoiceInput setType={setType} />
  );
}
