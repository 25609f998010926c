import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { corner } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatCompactNumber } from '@/foundation/text';
import { useColors } from '@/foundation/theme';
import { localText } from '@/server/app-types';
import { type CommunityTopic, type PostSort } from '@/server/community';
import { AppButton } from '@/ui-kit/button/AppButton';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { topicCard } from './TopicGrid';
import { type FollowControl, TopicFollowHOC } from './TopicFollowHOC';

interface TopicCardProps {
  item: CommunityTopic;
  /** The order of the feed from which the patient came. */
  sort?: PostSort;
  displayNoInternetModal: () => boolean;
}

/** A topic in the list of all topics: it opens its posts, and can be followed. */
export function TopicCard({ item, sort, displayNoInternetModal }: TopicCardProps) {
  const navigation = useRootNavigation();
  return (
    <TopicFace item={item} onPress={() => navigation.navigate('TopicDetailsScreen', { item, sort })}>
      <TopicFollowHOC
        topicId={item._id}
        displayNoInternetModal={displayNoInternetModal}
        CustomButton={(control) => <FollowButton {...control} topic={item} />}
      />
    </TopicFace>
  );
}

interface TopicCardListSelectorProps {
  item: CommunityTopic;
  /** The patient has chosen it. */
  isFollow: boolean;
  onPress: () => void;
}

/** A topic among those that a new member chooses from. */
export const TopicCardListSelector = ({ item, isFollow, onPress }: TopicCardListSelectorProps) => (
  <TopicFace item={{ ...item, followersCount: item.followersCount + (isFollow ? 1 : 0) }}>
    <FollowButton topic={item} isFollow={isFollow} isLoading={false} onPress={onPress} />
  </TopicFace>
);

interface TopicFaceProps {
  item: CommunityTopic;
  onPress?: () => void;
  /** The button at its foot. */
  children: ReactNode;
}

function TopicFace({ item, onPress, children }: TopicFaceProps) {
  const followers = `${formatCompactNumber(item.followersCount)}${strings.topicFollowers(item.followersCount)}`;
  const posts = `${formatCompactNumber(item.postsCount)}${strings.posts(item.postsCount)}`;
  const name = localText(item.name);
  return (
    <View style={topicCard}>
      {onPress ? (
        // It lies behind the button, which remains one of its own.
        <Touchable activeOpacity={0.8} aria-label={name} onPress={onPress} style={styles.whole} />
      ) : null}
      <View style={styles.face}>
        <AppText aria-hidden size={56} style={styles.icon}>
          {item.icon}
        </AppText>
        <AppText look="body" strong textAlign="center" numberOfLines={1}>
          {name}
        </AppText>
        <AppText look="note" variant="Black02" textAlign="center">
          {`${followers} - ${posts}`}
        </AppText>
      </View>
      {children}
    </View>
  );
}

function FollowButton({ topic, isFollow, isLoading, onPress }: FollowControl & { topic: CommunityTopic }) {
  const { BlueBase, Blue01, Blue03, Gray01, WhiteBase, BlackBase } = useColors();
  const borderColor = isLoading ? Gray01 : isFollow ? Blue01 : BlueBase;
  return (
    <AppButton
      enabled
      hideSvgIcon
      subject={localText(topic.name)}
      btnText={isFollow ? strings.following : strings.follow}
      loadingBtnText={`${isFollow ? strings.follow : strings.following} ...`}
      isLoading={isLoading}
      onPress={onPress}
      textColor={isFollow ? BlueBase : WhiteBase}
      textLoadingColor={BlackBase}
      loadingBtnColor={BlackBase}
      backgroundColor={isFollow ? Blue03 : BlueBase}
      loadingBackgroundColor={Gray01}
      btnStyle={[styles.button, { borderColor }]}
      textBtnStyle={styles.label}
    />
  );
}

const styles = StyleSheet.create({
  whole: { ...StyleSheet.absoluteFill, borderRadius: corner.box },
  face: { alignItems: 'center', pointerEvents: 'none' },
  icon: { lineHeight: width(72) },
  button: {
    alignSelf: 'stretch',
    height: width(32),
    borderWidth: width(1),
    borderRadius: width(6),
  },
  label: { fontSize: 13 },
});
