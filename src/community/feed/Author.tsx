import { presentSupport } from '@/foundation/support-messenger';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { inkOn, useColors } from '@/foundation/theme';
import { localText } from '@/server/app-types';
import { type CommunityPost } from '@/server/community';
import { pictureAddress } from '@/server/consultants';
import { sendFullStorySessionUrlToIntercom } from '@/server/session';
import { Face } from '@/shared/consultant-card/Portrait';
import { halvioTeamIcon } from '@/shared/reviews/icons';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { halvioPlusSubscribedIcon } from '@/ui-kit/icons/community';
import { verifiedIcon } from '@/ui-kit/icons/marks';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';
import { FACE, usePostLook } from './post-look';
import { nameOfConsultant } from './use-community-consultant';

/** Of a post, a comment or a reply. */
export type Written = Pick<CommunityPost, 'communityUser' | 'consultant'>;

export function authorName({ communityUser, consultant }: Written) {
  if (communityUser.isAdmin) return strings.halvioTeam;
  return consultant ? nameOfConsultant(consultant) : communityUser.name;
}

function askTeam() {
  void presentSupport('messages');
  sendFullStorySessionUrlToIntercom();
}

interface AuthorFaceProps {
  author: Written;
  /** What `useCommunityConsultant` gives. */
  onConsultantPress: () => void;
  /** The diameter, in points of the design canvas. */
  size?: number;
}

/** A member's emoji. The service's team can be written to, and a consultant's picture leads to the profile. */
export function AuthorFace({ author, onConsultantPress, size = FACE }: AuthorFaceProps) {
  const { communityUser, consultant } = author;
  const look = usePostLook();
  const side = width(size);
  const circle = [look.face, { width: side, height: side }];
  if (communityUser.isAdmin) {
    return (
      <Touchable aria-label={strings.halvioTeam} onPress={askTeam}>
        <RowIcon icon={halvioTeamIcon} size={size} />
      </Touchable>
    );
  }
  if (consultant) {
    return (
      <Touchable aria-label={nameOfConsultant(consultant)} onPress={onConsultantPress} style={circle}>
        <Face
          uri={pictureAddress(consultant.profile_image)}
          blurhash={consultant.profile_image_hash}
          size={side}
        />
      </Touchable>
    );
  }
  return (
    <PlainView style={[circle, look.untouched]}>
      <PlainText style={look.emoji}>{communityUser.icon}</PlainText>
    </PlainView>
  );
}

interface AuthorNameProps {
  author: Written;
  /** The consultant's profile is being fetched. */
  isOpening: boolean;
  /** Tells what a Plus member's mark means. */
  showHalvioPlusModal: () => void;
  /** Replies name a consultant's type in Arabic, whatever the language. */
  isArabicType?: boolean;
}

/** The name with its marks. That of a Plus member can be pressed. */
export function AuthorName({ author, isOpening, showHalvioPlusModal, isArabicType }: AuthorNameProps) {
  const { communityUser, consultant } = author;
  const look = usePostLook();
  const { isVerified, isAdmin } = communityUser;
  const who = (
    <PlainView style={look.who}>
      <PlainText style={look.name}>{authorName(author)}</PlainText>
      {isVerified ? <RowIcon icon={halvioPlusSubscribedIcon} size={16} /> : null}
      {isAdmin && !isVerified ? <RowIcon icon={verifiedIcon} size={16} /> : null}
      {consultant && !isAdmin ? (
        <ConsultantType
          isDoctor={consultant.type === 'doctor'}
          consultantType={isArabicType ? consultant.typeId.name.ar : localText(consultant.typeId.name)}
          loading={isOpening}
        />
      ) : null}
    </PlainView>
  );
  if (!isVerified) return who;
  return (
    <Touchable onPress={showHalvioPlusModal} style={look.atStart}>
      {who}
    </Touchable>
  );
}

interface ConsultantTypeProps {
  isDoctor: boolean;
  consultantType: string;
  loading: boolean;
}

/** What kind of consultant has written. */
export function ConsultantType({ isDoctor, consultantType, loading }: ConsultantTypeProps) {
  const look = usePostLook();
  const { darkBackgroundColor } = useColors();
  const backgroundColor = isDoctor ? darkBackgroundColor : '#04AFE7';
  return (
    <>
      {consultantType ? (
        <PlainText style={[look.type, { backgroundColor }, look[inkOn(backgroundColor)]]}>
          {consultantType}
        </PlainText>
      ) : null}
      {loading ? <AppSpinner size={16} variant="BlueBase" /> : null}
    </>
  );
}
