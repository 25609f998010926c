import { StyleSheet } from 'react-native';
import { across, corner } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { FavItemTypes } from '@/server/app-types';
import { type ConsultantProfile } from '@/server/consultants';
import { blueHeart } from '@/shared/favourites/icons';
import { useMark } from '@/shared/favourites/use-mark';
import { useGuestStep } from '@/shared/guest-step';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

export interface AddConsultantToFavActionProps {
  consultantId: string;
  isFav: boolean;
  consultant: ConsultantProfile;
  /** The mark couldn't be saved and has gone back. */
  onError: () => void;
}

/** The heart on a consultant's profile. */
export function AddConsultantToFavAction({ consultantId, isFav, onError }: AddConsultantToFavActionProps) {
  const { Blue03 } = useColors();
  const item = { itemType: FavItemTypes.consultant, itemId: consultantId };
  const mark = useMark(item, { wait: 0, onError });
  const press = useGuestStep(mark);
  return (
    <Touchable activeOpacity={0.7} onPress={() => press(!isFav)} style={styles.place}>
      <Row alignItems="center" style={[styles.pill, { backgroundColor: Blue03 }]}>
        <AppIcon icon={isFav ? blueHeart.filled : blueHeart.empty} size={24} />
        <AppText look="note" strong variant="BlueBase">
          {isFav ? strings.removeFromFav : strings.addToFav}
        </AppText>
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // Below the banner, into which the picture beside it reaches.
  place: { alignSelf: 'flex-end', borderRadius: corner.round },
  pill: {
    minHeight: width(40),
    gap: across.close,
    paddingHorizontal: across.near,
    borderRadius: corner.round,
  },
});
