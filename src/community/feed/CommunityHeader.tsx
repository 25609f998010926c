import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { fontSize, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type PostSort, useCommunityUser } from '@/server/community';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { userSvg } from '@/ui-kit/icons/people';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useMemberStep } from '../member-step';
import { NotificationBadge } from '../profile/NotificationBadge';
import { PlusBadge } from '../profile/PlusBadge';

/** As whom the patient writes here, and how much is new. It leads to their own side of the community. */
export function CommunityHeader({ sort }: { sort: PostSort }) {
  const colors = useColors();
  // What is being chosen for the profile stands in the store before it is saved.
  const { data: member, isFetching } = useCommunityUser();
  // A link leads here without a name, too.
  const open = useMemberStep(() => navigate('my-community-profile-screen', { sort }));
  return (
    <Row alignItems="center" style={[styles.header, { borderColor: colors.Gray03 }]}>
      <Touchable
        aria-label={member?.name ? undefined : strings.myProfile}
        activeOpacity={0.7}
        onPress={open}
        style={styles.member}
      >
        <Row alignItems="center" style={styles.names}>
          <View style={[styles.face, { backgroundColor: colors['Support-1/02'] }]}>
            {member?.icon || isFetching ? (
              <AppText style={styles.emoji}>{member?.icon}</AppText>
            ) : (
              <AppIcon icon={userSvg} />
            )}
            <NotificationBadge />
          </View>
          <View {...hiddenFromRecordings} style={styles.name}>
            <AppText look="text" strong numberOfLines={1}>
              {member?.name}
            </AppText>
          </View>
          {member?.name ? <PlusBadge /> : null}
        </Row>
      </Touchable>
      <AppText look="body" strong accessibilityRole="header" aria-level={1}>
        {strings.halvioCommunity}
      </AppText>
    </Row>
  );
}

const FACE = width(48);

const styles = StyleSheet.create({
  header: {
    paddingHorizontal: across.edge,
    paddingVertical: down.close,
    gap: across.near,
    borderBottomWidth: 1,
  },
  member: { flex: 1 },
  names: { gap: across.close },
  name: { flexShrink: 1 },
  face: {
    width: FACE,
    height: FACE,
    borderRadius: FACE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  emoji: { fontSize: 28, lineHeight: fontSize(28) * 1.4 },
});
