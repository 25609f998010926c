import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { strings } from '@/foundation/strings';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { imageIcon } from '../icons';
import { useBubbleStyles } from './bubble-styles';
import { MediaBubble } from './BubbleFrame';

interface ImageComponentProps {
  item: ChatDisplayMessage;
  samePrevSender?: boolean;
  /** Opens the gallery at the picture of this message. */
  toggleImagesModal?: ((key: string) => void) | null;
}

export function ImageComponent({ item, samePrevSender, toggleImagesModal }: ImageComponentProps) {
  const { key, uri, name } = item;
  const look = useBubbleStyles();
  const [endedUri, setEndedUri] = useState<string>();
  const isWaiting = item.sending || (Boolean(uri) && endedUri !== uri);
  return (
    <MediaBubble
      item={item}
      samePrevSender={samePrevSender}
      footLabel={item.fileLabel}
      label={strings.openPicture}
      onPress={key && toggleImagesModal ? () => toggleImagesModal(key) : undefined}
    >
      <PlainView style={[look.picture, styles.holder]}>
        {uri ? (
          <Image
            source={uri}
            recyclingKey={uri}
            accessibilityLabel=""
            contentFit="cover"
            onLoadEnd={() => setEndedUri(uri)}
            style={StyleSheet.absoluteFill}
          />
        ) : null}
        {isWaiting ? (
          <PlainView style={look.cover}>
            <AppSpinner size={32} />
          </PlainView>
        ) : null}
      </PlainView>
      {name ? (
        <PlainView style={look.fileRow}>
          <RowIcon icon={imageIcon} size={20} color={item.isMine ? 'WhiteBase' : 'BlackBase'} />
          <PlainText numberOfLines={1} style={item.isMine ? look.myFile : look.theirFile}>
            {name}
          </PlainText>
        </PlainView>
      ) : null}
    </MediaBubble>
  );
}

const styles = StyleSheet.create({ holder: { position: 'relative' } });
