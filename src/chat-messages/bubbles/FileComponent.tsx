import { useState } from 'react';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { pdfIcon, wordIcon } from '../icons';
import { openDocument } from '../open-document';
import { useBubbleStyles } from './bubble-styles';
import { MediaBubble, Fading } from './BubbleFrame';

interface FileComponentProps {
  item: ChatDisplayMessage;
  samePrevSender?: boolean;
}

/** The name to keep a document under: with its ending, by which the device knows what opens it. */
export const storedName = ({ fileName = '', fileType }: Pick<ChatDisplayMessage, 'fileName' | 'fileType'>) =>
  /\.(pdf|docx?)$/i.test(fileName) || !fileType ? fileName : `${fileName}.${fileType}`;

/** A document. A tap fetches it and opens it in the device's own viewer. */
export function FileComponent({ item, samePrevSender }: FileComponentProps) {
  const { uri, fileName = '', isMine } = item;
  const look = useBubbleStyles();
  const [isOpening, setIsOpening] = useState(false);
  const open = async () => {
    if (!uri || isOpening || item.sending) return;
    setIsOpening(true);
    await openDocument(uri, storedName(item));
    setIsOpening(false);
  };
  return (
    <Fading isFaint={isOpening}>
      <MediaBubble
        item={item}
        samePrevSender={samePrevSender}
        footLabel={item.fileLabel}
        label={fileName}
        isBusy={isOpening}
        onPress={() => void open()}
        cover={
          isOpening ? (
            <PlainView style={look.cover}>
              <AppSpinner size={24} variant={isMine ? 'Blue03' : 'GrayBase'} />
            </PlainView>
          ) : null
        }
      >
        <PlainView style={look.fileRow}>
          <RowIcon icon={item.fileType === 'pdf' ? pdfIcon : wordIcon} size={24} />
          <PlainText numberOfLines={1} style={isMine ? look.myFile : look.theirFile}>
            {fileName}
          </PlainText>
        </PlainView>
      </MediaBubble>
    </Fading>
  );
}
