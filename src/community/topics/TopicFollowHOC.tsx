import { type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useFollowing } from './use-following';

export type FollowControl = { isFollow: boolean; isLoading: boolean; onPress: () => void };

interface TopicFollowHOCProps {
  topicId: string;
  /** Says so and gives true when the device is offline. */
  displayNoInternetModal: () => boolean;
  /** Draws the control in place of the white pill. */
  CustomButton?: (control: FollowControl) => ReactElement;
}

/** Follows one topic, or no longer. */
export function TopicFollowHOC({ topicId, displayNoInternetModal, CustomButton }: TopicFollowHOCProps) {
  const control = useFollowing(topicId, displayNoInternetModal);
  return CustomButton ? CustomButton(control) : <FollowPill {...control} />;
}

/** For dark grounds. */
function FollowPill({ isFollow, isLoading, onPress }: FollowControl) {
  const { WhiteBase } = useColors();
  if (isLoading) return <AppSpinner color="white" />;
  return (
    <Touchable onPress={onPress} hitSlop={down.close} style={[styles.pill, { backgroundColor: WhiteBase }]}>
      <AppText look="note" strong variant="BlueBase">
        {isFollow ? strings.unFollow : strings.follow}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: { borderRadius: 6, paddingHorizontal: width(17), paddingVertical: height(7) },
});
