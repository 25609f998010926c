export type ChatInputType = 'text' | 'voice';

interface ChatTextInputProps {
  /** Changes to the recorder. */
  setType: (type: ChatInputType) => void;
  /** Tells others that the patient writes. An event's chat gives one that does nothing. */
  updateTyping?: (isTyping: boolean) => void;
}

export function ChatTextInput(_props: ChatTextInputProps) {
  return null;
}
