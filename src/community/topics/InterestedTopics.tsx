import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeOut, SlideInDown } from 'react-native-reanimated';
import { notePatient } from '@/foundation/here';
import { locked } from '@/foundation/locked';
import { across, down, lift } from '@/foundation/look';
import { useHoldBack, useRootNavigation, useWhenInFront } from '@/foundation/navigation/hooks';
import { TabsLabel } from '@/foundation/navigation/tabs';
import { phoneWidth } from '@/foundation/sizing';
import { type FollowedTopic, useAppDispatch } from '@/foundation/store';
import { onSelectedTopics, useCommunitySelector } from '@/foundation/store/slices/community';
import { strings } from '@/foundation/strings';
import { refreshFeed, useAddCommunityUser, useTopics } from '@/server/community';
import { gotNoReply, writeErrorText } from '@/server/failures';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { TopicCardListSelector } from './TopicCard';
import { TopicGrid } from './TopicGrid';

/** The last step to a member's profile: what to read about. It saves emoji, name and topics together. */
export default function InterestedTopics() {
  const topics = useTopics();
  const { selectedTopics, hasCommunityUser } = useCommunitySelector();
  const [changed, setChanged] = useState<readonly FollowedTopic[]>();
  const [isUpdate] = useState(hasCommunityUser);
  // A new member begins with all of them.
  const known = selectedTopics.length ? selectedTopics : (topics.data ?? []);
  const selection = changed ?? known;
  const { hardLoading, problem, onAddCommunityUser } = useSaving(selection);

  const toggle = (topic: FollowedTopic) => {
    const others = selection.filter(({ _id }) => _id !== topic._id);
    setChanged(others.length < selection.length ? others : [...selection, topic]);
  };
  if (hardLoading) {
    return (
      <AppScreenContainer>
        <SuccessCommunityAdd update={isUpdate} />
      </AppScreenContainer>
    );
  }
  return (
    <AppScreenContainer>
      <AppHeader title={strings.interests} />
      <TopicGrid
        topics={topics}
        onRefreshed={() => setChanged(undefined)}
        renderTopic={(item) => (
          <TopicCardListSelector
            key={item._id}
            item={item}
            isFollow={selection.some(({ _id }) => _id === item._id)}
            onPress={() => toggle(item)}
          />
        )}
      />
      <TopicsActionsButtons
        selectedValues={selection}
        length={topics.data?.length ?? 0}
        onSelectAll={() => setChanged(topics.data)}
        onUnSelectAll={() => setChanged([])}
        onAddCommunityUser={onAddCommunityUser}
      />
      <ErrorWindow state={problem} />
    </AppScreenContainer>
  );
}

/** Saves the profile and then leads to the community. */
function useSaving(topics: readonly FollowedTopic[]) {
  const navigation = useRootNavigation();
  const dispatch = useAppDispatch();
  const { selectedEmoji, yourCommunityName } = useCommunitySelector();
  const { mutateAsync: save } = useAddCommunityUser();
  const problem = useSheet<string>();
  const [state, setState] = useState<'choosing' | 'saving' | 'saved'>('choosing');
  useHoldBack(state === 'saving');
  // A call may lie above when the reply comes, and would go with everything else.
  useWhenInFront(() => {
    if (state === 'saved') navigation.popTo('home-bottom-tabs', { screen: TabsLabel.COMMUNITY });
  }, [state]);

  const onAddCommunityUser = () =>
    locked('community profile', async () => {
      if (!selectedEmoji || !yourCommunityName) return navigation.popTo('select-avatar');
      const isSamePatient = notePatient();
      setState('saving');
      try {
        await save({
          icon: selectedEmoji,
          name: yourCommunityName,
          topics: topics.map(({ _id }) => _id),
        });
        if (!isSamePatient()) return;
        setState('saved');
        dispatch(onSelectedTopics({ selectedTopics: [...topics], hasCommunityUser: true }));
        refreshFeed();
      } catch (failure) {
        setState('choosing');
        problem.open(gotNoReply(failure) ? strings.makeSureYourConnected : writeErrorText(failure));
      }
    });
  return { hardLoading: state !== 'choosing', problem, onAddCommunityUser };
}

/** Stands there until the profile is saved. */
const SuccessCommunityAdd = ({ update }: { update: boolean }) => (
  <View style={styles.waiting}>
    <AppSpinner />
    {update ? null : (
      <>
        <AppText look="headline" textAlign="center">
          {strings.communitySuccessTitle}
        </AppText>
        <AppText look="text" size={14} variant="Black02" textAlign="center">
          {strings.communitySuccessDetails}
        </AppText>
      </>
    )}
  </View>
);

interface TopicsActionsButtonsProps {
  selectedValues: readonly FollowedTopic[];
  /** How many topics there are. */
  length: number;
  onSelectAll: () => void;
  onUnSelectAll: () => void;
  onAddCommunityUser: () => void;
}

function TopicsActionsButtons(props: TopicsActionsButtonsProps) {
  const { selectedValues, length, onSelectAll, onUnSelectAll, onAddCommunityUser } = props;
  const isAll = selectedValues.length >= length;
  return (
    <Animated.View
      entering={SlideInDown.delay(200).duration(1000)}
      exiting={FadeOut}
      style={[styles.bar, lift.bar]}
    >
      <Row style={styles.buttons}>
        <ActionButton
          kind="secondary"
          btnText={isAll ? strings.unSelectAll : strings.selectAll}
          onPress={isAll ? onUnSelectAll : onSelectAll}
          btnStyle={styles.button}
        />
        <ActionButton
          btnText={strings.continue}
          enabled={selectedValues.length > 0}
          onPress={onAddCommunityUser}
          btnStyle={styles.button}
        />
      </Row>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  waiting: {
    ...phoneWidth,
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: down.close,
    paddingHorizontal: across.far,
  },
  bar: { backgroundColor: '#FFFFFF' },
  buttons: { ...phoneWidth, gap: across.edge, padding: across.edge },
  button: { flex: 1 },
});
