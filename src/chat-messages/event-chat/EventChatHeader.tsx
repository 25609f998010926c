import { StyleSheet, View } from 'react-native';
import { useEventChatContext } from '@/foundation/contexts';
import { across, down, TOUCH } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Menu as PopupMenu, MenuItem } from '@/ui-kit/menu/Menu';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { helpIcon, mediaIcon, threeDotsIcon } from '../icons';
import { groupChatMark, shieldIcon } from './icons';

interface HeaderProps {
  setShowMediaModal: (show: boolean) => void;
}

export function EventChatHeader({ setShowMediaModal }: HeaderProps) {
  const { eventQuery } = useEventChatContext();
  const { top } = useCustomInsets();
  const goBack = useWayBack();
  usePageTitle(strings.groupChat);
  return (
    <Row alignItems="center" borderVariant="Gray03" style={[styles.header, { paddingTop: top + down.edge }]}>
      <BackComponent onPress={goBack} />
      <AppIcon icon={groupChatMark} size={32} />
      <View style={styles.titles}>
        <AppText accessibilityRole="header" look="text" strong numberOfLines={1}>
          {strings.groupChat}
        </AppText>
        <AppText size={11} variant="GrayBase" numberOfLines={1}>
          {localText(eventQuery.data?.event.titleV2)}
        </AppText>
      </View>
      <AppIcon icon={shieldIcon} size={24} />
      <Menu setShowMediaModal={setShowMediaModal} />
    </Row>
  );
}

/** From a chat that was opened in the meeting, back to where the patient was before it. The meeting goes on. */
function useWayBack() {
  const navigation = useRootNavigation();
  return () => {
    const { routes, index } = navigation.getState();
    const meeting = routes.findLastIndex(({ name }, place) => place < index && name === 'event-meeting');
    if (meeting > 0) navigation.pop(index - meeting + 1);
    else navigation.goBack();
  };
}

function Menu({ setShowMediaModal }: HeaderProps) {
  const { getFiles, getImages } = useEventChatContext();
  const openMedia = () => {
    void getFiles();
    void getImages();
    setShowMediaModal(true);
  };
  return (
    <PopupMenu
      label={strings.chatMenu}
      button={<AppIcon icon={threeDotsIcon} size={24} />}
      style={styles.menu}
    >
      <MenuItem
        label={strings.help}
        icon={<AppIcon icon={helpIcon} size={16} />}
        onPress={() => navigate('HelpCenter')}
      />
      <MenuItem label={strings.media} icon={<AppIcon icon={mediaIcon} size={16} />} onPress={openMedia} />
    </PopupMenu>
  );
}

const styles = StyleSheet.create({
  header: {
    gap: across.near,
    paddingHorizontal: across.edge,
    paddingBottom: down.edge,
    borderBottomWidth: 1,
  },
  titles: { flex: 1 },
  menu: { minWidth: TOUCH / 2, alignItems: 'flex-end' },
});
