import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { lazy } from '@/foundation/lazy';
import { across, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { phoneWidth, width } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { onSelectedEmoji, useCommunitySelector } from '@/foundation/store/slices/community';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { communityUserKey } from '@/server/community';
import { queryClient } from '@/server/query';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { CommunityAvatar } from './CommunityAvatar';
import { useKnownProfile } from './use-known-profile';

const EmojiPicker = lazy(() => import('../emojis/EmojiPicker'));

/** First of three pages on which a member is made or changed: emoji, name, topics. Only the last one saves. */
export default function SelectAvatar() {
  const { isKnown, hasFailed, isOffline, refetch } = useKnownProfile();
  usePageTitle(strings.setup_your_virtual);
  useSavedProfileAfterwards();
  return (
    <AppScreenContainer>
      <AppHeader hideBorder />
      {isKnown ? (
        <AvatarChoice />
      ) : hasFailed ? (
        <LoadProblem
          namesPage
          title={strings.profileNotRead}
          hint={strings.profileNotReadHint}
          isOffline={isOffline}
          onRetry={() => void refetch()}
        />
      ) : (
        <AppLoading />
      )}
    </AppScreenContainer>
  );
}

/** After going back without saving, the patient is shown again as the others see them. */
function useSavedProfileAfterwards() {
  useEffect(
    () => () =>
      void queryClient.invalidateQueries({ queryKey: communityUserKey() }, { cancelRefetch: false }),
    [],
  );
}

/** Points of a window in which title, avatar and emojis have no room together. */
const LOW = 500;

function AvatarChoice() {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const { selectedEmoji } = useCommunitySelector();
  const sessionCard = useOngoingAppointmentHeight();
  // On a phone that lies on its side the emojis need the room. The chosen one is marked among them.
  const isLow = useWindowDimensions().height < LOW;
  return (
    <View style={styles.page}>
      {isLow ? null : (
        <>
          <AppText
            accessibilityRole="header"
            aria-level={1}
            look="title"
            textAlign="center"
            style={styles.title}
          >
            {strings.setup_your_virtual}
          </AppText>
          <CommunityAvatar />
        </>
      )}
      {/* The card of a running session lies over the last rows. */}
      <View style={[styles.emojis, { paddingBottom: sessionCard }]}>
        <EmojiPicker
          onlyFaces
          selected={selectedEmoji}
          onPick={(emoji) => dispatch(onSelectedEmoji({ selectedEmoji: emoji }))}
        />
      </View>
      <ActionButton
        btnText={strings.continue}
        enabled={Boolean(selectedEmoji)}
        onPress={() => navigation.navigate('community-updated-name')}
        btnStyle={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...phoneWidth, flex: 1, paddingHorizontal: across.edge, gap: down.apart },
  emojis: { flex: 1 },
  title: { maxWidth: width(210), alignSelf: 'center' },
  button: { marginBottom: down.edge },
});
