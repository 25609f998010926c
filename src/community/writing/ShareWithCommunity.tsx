import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { width } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { useCommunitySelector } from '@/foundation/store/slices/community';
import { strings } from '@/foundation/strings';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { askToJoin } from '../member-step';
import { shareInCommunity } from './share-in-community';

/** After five stars: the patient's story may help others. */
export default function ShareWithCommunity() {
  const { consultantId, familyMember } = useRouteParams<'share-with-community'>();
  const navigation = useRootNavigation();
  const { hasCommunityUser } = useCommunitySelector();
  usePageTitle(strings.shareStoryWithCommunity);

  const share = () => {
    if (!hasCommunityUser) return askToJoin();
    navigation.popTo('home-bottom-tabs', {
      screen: TabsLabel.COMMUNITY,
      params: { showCreateModal: true },
    });
  };
  return (
    <AppScreenContainer>
      <AppHeader hideBorder />
      <View style={styles.invitation}>
        <AppIcon icon={shareInCommunity} size={222} />
        <AppText
          accessibilityRole="header"
          aria-level={1}
          look="headline"
          textAlign="center"
          style={styles.words}
        >
          {strings.shareStoryWithCommunity}
        </AppText>
        <AppText look="text" variant="Black02" textAlign="center" style={styles.words}>
          {strings.shareStoryWithCommunitySubtitle}
        </AppText>
      </View>
      <View style={styles.buttons}>
        <ActionButton btnText={strings.shareNow2} onPress={share} />
        {consultantId ? <BookAgain {...{ consultantId, familyMember }} /> : null}
      </View>
    </AppScreenContainer>
  );
}

function BookAgain(session: { consultantId: string; familyMember: string | undefined }) {
  const dispatch = useAppDispatch();
  const { open, isOpening } = useOpenProfile({ ...session, isBookAgain: true });
  return (
    <ActionButton
      kind="secondary"
      btnText={strings.bookAnotherSession}
      isLoading={isOpening}
      onPress={() => {
        dispatch(setAppointmentTag({ appointmentTag: 'REBOOK_SINGLE_SCHEDULED' }));
        void open();
      }}
    />
  );
}

const styles = StyleSheet.create({
  invitation: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: down.close },
  words: { maxWidth: width(290) },
  buttons: { gap: down.near, paddingHorizontal: across.edge, paddingVertical: down.edge },
});
