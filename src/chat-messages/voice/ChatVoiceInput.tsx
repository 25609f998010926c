import { type ChatInputType } from '../text-input/ChatTextInput';

interface ChatVoiceInputProps {
  /** Goes back to the text once the note is sent or thrown away. */
  setType: (type: ChatInputType) => void;
}

export function ChatVoiceInput(_props: ChatVoiceInputProps) {
  return null;
}
