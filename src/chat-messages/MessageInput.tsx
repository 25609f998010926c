import { useState } from 'react';
import { type ChatInputType, ChatTextInput } from './text-input/ChatTextInput';
import { ChatVoiceInput } from './voice/ChatVoiceInput';

interface MessageInputProps {
  /** As `ChatTextInput` takes it. */
  updateTyping?: (isTyping: boolean) => void;
}

/**
 * Where the patient writes or speaks. Draw it only while the chat is open: one that opens again begins with the text,
 * since the recorder switches the microphone on as soon as it is there.
 */
export function MessageInput({ updateTyping }: MessageInputProps) {
  const [type, setType] = useState<ChatInputType>('text');
  return type === 'text' ? (
    <ChatTextInput setType={setType} updateTyping={updateTyping} />
  ) : (
    <ChatVoiceInput setType={setType} />
  );
}
