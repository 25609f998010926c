import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TOUCH } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { download } from '@/platform/files';
import { share } from '@/platform/share';
import { useConversation } from '@/shared/conversation/conversation';
import { type ChatImage } from '@/shared/conversation/message';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Menu, MenuItem } from '@/ui-kit/menu/Menu';
import { deleteIcon, shareIcon2, threeDotsIcon } from '../icons';

/** The ending says which kind of picture it is. */
const pictureName = ({ uri, timestamp }: Pick<ChatImage, 'uri' | 'timestamp'>) =>
  `${timestamp}.${/\.(\w+)$/.exec(uri.split('?')[0]!)?.[1] ?? 'jpg'}`;

export function ImagesModalMenu({ image }: { image: ChatImage }) {
  const { setTempMessage, setShowErrorModalMessage } = useConversation();
  const [isSharing, setIsSharing] = useState(false);

  const shareImage = async () => {
    setIsSharing(true);
    try {
      await share({ file: await download(image.uri, pictureName(image)) });
    } catch {
      setShowErrorModalMessage(strings.pictureNotShared);
    } finally {
      setIsSharing(false);
    }
  };

  if (isSharing) {
    return (
      <View style={styles.button}>
        <AppSpinner size={20} />
      </View>
    );
  }
  return (
    <Menu
      label={strings.selectOption}
      button={<AppIcon icon={threeDotsIcon} size={24} />}
      style={styles.button}
    >
      <MenuItem
        label={strings.share}
        icon={<AppIcon icon={shareIcon2} size={16} />}
        onPress={() => void shareImage()}
      />
      {image.isMine && !image.sending ? (
        <MenuItem
          label={strings.deleteMessage}
          icon={<AppIcon icon={deleteIcon} size={16} />}
          onPress={() => setTempMessage({ ...image, onlyToDelete: true })}
        />
      ) : null}
    </Menu>
  );
}

const styles = StyleSheet.create({
  button: { width: TOUCH, height: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
