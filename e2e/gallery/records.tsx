/*
 * Shows pieces that need records, fetched through the server hooks, inside a navigator with a
 * single screen. `part` picks the component given to that screen, and the component calls its own
 * hooks, so only the requests of the part on show are made. The client is configured as the module
 * loads, before any hook can run. The page part chains its requests: the list of programs gives an
 * id, which the program, its reviews and its questions are then asked for with.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { navigationRef } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { HalvioPlusSubscriptionModal } from '@/membership/usage';
import { configureAxios } from '@/server/client';
import { useFindCommunityConsultantsGuide } from '@/server/community';
import { usePaginatedProgramReviews, useProgram, usePrograms } from '@/server/programs';
import { CommunityConsultantsList } from '@/shared/consultant-guide/CommunityConsultantsList';
import { ProgramCardList } from '@/shared/program-card/ProgramCardList';
import { ProgramFaq } from '@/shared/reviews/ProgramFaq';
import { ProgramReviewItem } from '@/shared/reviews/ProgramReviewItem';
import { ReviewLoadingComponent } from '@/shared/reviews/ReviewLoadingComponent';
import { ReviewTools } from '@/shared/reviews/ReviewTools';
import { StarRows } from '@/shared/reviews/StarRows';
import { GoalItem } from '@/shared/title-page/GoalItem';
import { TitlePage } from '@/shared/title-page/TitlePage';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';

/**
 * Called during renders, so the language is the one set at that time.
 */
const text = (en: string, ar: string) => (strings.getLanguage() === 'ar' ? ar : en);

const query = new URLSearchParams(location.search);
const Stack = createStackNavigator();

// Must stay at module level or otherwise ahead of the first render, since the parts ask for data
// as soon as they mount.
configureAxios();

/**
 * These are components and not elements: the navigator creates the chosen one itself, and the
 * others never mount. The value of `part` has to be one of these keys.
 */
const parts: Record<string, () => React.ReactNode> = {
  page: Page,
  programs: Programs,
  consultants: Consultants,
  member: Member,
};

/**
 * Pieces that show records, here those of the local service, which hands on the gallery, too:
 * `--metro http://127.0.0.1:4140`. One part at a time: ?section=records&part=programs
 */
export const RecordsSection = () => (
  <NavigationContainer ref={navigationRef}>
    <Stack.Navigator screenOptions={{ headerShown: false, cardStyle: styles.screen }}>
      <Stack.Screen name="page" component={parts[query.get('part') ?? 'page']!} />
    </Stack.Navigator>
  </NavigationContainer>
);

/**
 * The whole query result is passed on, not just its records, so the list can deal with loading and
 * further pages itself.
 */
function Programs() {
  return <ProgramCardList kind="all" pages={usePrograms(false)} />;
}

function Consultants() {
  // `data` is undefined until the reply arrives, and the list is told so through `isLoading`.
  const { data, isLoading } = useFindCommunityConsultantsGuide({ limit: 5 });
  return <CommunityConsultantsList data={data} isLoading={isLoading} />;
}

/**
 * The same modal in its two forms, each with a sheet state of its own, so opening one leaves the
 * other closed. The second is given 1 used session out of 4, which leaves 3.
 */
function Member() {
  const discount = useSheet();
  const sessions = useSheet();
  return (
    <View style={styles.part}>
      <ActionButton btnText={text('Discount', 'الخصم')} onPress={() => discount.open()} />
      <ActionButton btnText={text('Free sessions', 'جلسات مجانية')} onPress={() => sessions.open()} />
      <HalvioPlusSubscriptionModal state={discount} discountAmount={15} />
      <HalvioPlusSubscriptionModal
        state={sessions}
        discountAmount={15}
        isFreeHalvioPlusSession
        halvioPlusTotalSessions={4}
        halvioPlusUsedSessions={1}
      />
    </View>
  );
}

/**
 * These add up to 12 + 5 + 0 + 1 + 0 = 18, the `total` given to StarRows below; change them
 * together. The zeros are there to show rows without any reviews.
 */
const counts = {
  fiveStarsCount: 12,
  fourStarsCount: 5,
  threeStarsCount: 0,
  twoStarsCount: 1,
  oneStarsCount: 0,
};

/**
 * A full title page for the first program in the list, with film, share, questions and reviews.
 * Callbacks that would leave the page are empty, so it can be pressed without going anywhere.
 */
function Page() {
  // Undefined while the list loads and also when it is empty, because of both `?.`. The hooks
  // below are called with it all the same, as hooks can't be called conditionally.
  const programId = usePrograms(false).data?.[0]?.programId;
  const { data: program } = useProgram(programId);
  const reviews = usePaginatedProgramReviews({ programId });
  // `rate` and `order` are the state behind ReviewTools, so its controls respond to a press. A
  // `rate` of null is the start, with no number of stars chosen.
  const [rate, setRate] = useState<number | null>(null);
  const [order, setOrder] = useState<'ASC' | 'DESC'>('DESC');
  // This has to stay below the last hook: a return above one would change the number of hooks
  // between renders, which React doesn't allow. Until the program is there the screen is blank.
  if (!program) return null;
  const { name, imageUri, blurhash, videoUri, goals } = program;
  return (
    <TitlePage
      title={query.get('title') ?? name}
      badge={strings.joind2}
      details={<AppText look="note">{program.mileStonesLabel}</AppText>}
      imageUri={imageUri ?? undefined}
      blurhash={blurhash}
      film={videoUri ? { uri: videoUri, onOpen: () => {} } : undefined}
      share={{
        link: 'https://example.com',
        label: text('Share the program', 'شارك البرنامج'),
        onPress: () => {},
      }}
      onBack={() => {}}
      footer={
        <View style={styles.part}>
          <ActionButton btnText={text('Join', 'انضم')} onPress={() => {}} />
        </View>
      }
    >
      <View style={styles.list}>
        <AppText look="text">{program.description.url}</AppText>
        {goals.map((goal) => (
          <GoalItem key={goal.title} item={goal} />
        ))}
      </View>
      <ProgramFaq programId={programId} />
      <View style={styles.part}>
        <StarRows counts={counts} total={18} />
        <ReviewTools {...{ counts, rate, setRate, order, setOrder }} orders={['DESC', 'ASC']} />
      </View>
      <PagedList
        pages={reviews}
        renderItem={({ item, index }) => <ProgramReviewItem item={item} index={index} />}
        placeholder={<ReviewLoadingComponent count={3} />}
        contentContainerStyle={styles.list}
      />
    </TitlePage>
  );
}

/**
 * `screen` is the navigator's card style; its `flex: 1` holds the card to the height of the
 * window, so that the content scrolls inside it. `list` has no vertical padding, unlike `part`.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  part: { padding: across.edge, gap: down.edge },
  list: { paddingHorizontal: across.edge },
});
