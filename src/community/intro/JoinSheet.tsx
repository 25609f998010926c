import { ScrollView, StyleSheet, View } from 'react-native';
import { useTimer } from '@/foundation/here';
import { across, corner, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { onOpenModalCommunity, useCommunitySelector } from '@/foundation/store/slices/community';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { avatarCommunitySvg, searchCommunitySvg, thinkCommunitySvg } from '@/ui-kit/icons/community';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { CommunityLottie } from './CommunityLottie';

/** Milliseconds that the sheet takes to slide out. */
const SLIDES_OUT = 500;

export default function JoinSheet() {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const { isCommunityModalOpen = false } = useCommunitySelector();
  const timer = useTimer();
  const close = () => dispatch(onOpenModalCommunity({ isOpenModal: false }));
  const goOn = () => {
    close();
    timer.start(() => {
      if (navigation.isFocused()) navigation.navigate('select-avatar');
    }, SLIDES_OUT);
  };
  return (
    <Sheet
      state={{ show: isCommunityModalOpen, onClose: close }}
      title={strings.communityTitle}
      hidesTitle
      isTall
      action={<ActionButton btnText={strings.continue} onPress={goOn} />}
    >
      {/* Drawn once the sheet is up, so that the picture plays in sight. */}
      <ScrollView contentContainerStyle={styles.page}>
        <CommunityLottie />
        <View style={styles.title}>
          <AppText accessibilityRole="header" look="title" textAlign="center">
            {strings.communityTitle}
          </AppText>
          <AppText look="text" variant="Black02" textAlign="center">
            {strings.communityTitleDesc}
          </AppText>
        </View>
        <CommunityDetails
          icon={avatarCommunitySvg}
          title={strings.build_your_virtual}
          details={strings.build_your_virtual_details}
        />
        <CommunityDetails
          icon={searchCommunitySvg}
          title={strings.discover_topics}
          details={strings.discover_topics_details}
        />
        <CommunityDetails
          icon={thinkCommunitySvg}
          title={strings.ask_any_question}
          details={strings.ask_any_question_details}
        />
      </ScrollView>
    </Sheet>
  );
}

interface CommunityDetailsProps {
  icon: string;
  title: string;
  details: string;
}

function CommunityDetails({ icon, title, details }: CommunityDetailsProps) {
  const { Gray02 } = useColors();
  return (
    <Row alignItems="center" style={styles.details}>
      <View style={[styles.icon, { backgroundColor: Gray02 }]}>
        <AppIcon icon={icon} size={24} />
      </View>
      <View style={styles.texts}>
        <AppText look="body" strong>
          {title}
        </AppText>
        <AppText look="text" variant="Black02">
          {details}
        </AppText>
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
  page: { padding: across.edge, gap: down.apart },
  title: { gap: down.close },
  details: { gap: across.near },
  icon: {
    width: width(48),
    height: width(48),
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1 },
});
