import { StyleSheet, View } from 'react-native';
import { rotationStyle } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { across, TOUCH } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { gotoArrowItemIcon } from '@/ui-kit/icons/arrows';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { checkMarkIcon } from '../icons';
import { useHalvioPlusConsultants } from './use-plus-consultants';

interface HalvioPlusConsultantsTileProps {
  /** Follows the number of consultants. */
  label: string;
  onPress: () => void;
}

/** As many faces as find room. */
const FACES = 6;
/** Above this the number itself says something. */
const MANY = 100;

/** The gold plan's specialists, a few of them as faces. Without any, or when they can't be read, there is no tile. */
export function HalvioPlusConsultantsTile({ label, onPress }: HalvioPlusConsultantsTileProps) {
  const rtl = useRtl();
  const { data, totalCount = 0, isError, isPaused } = useHalvioPlusConsultants();
  const isLoading = !data && !isError && !isPaused;
  const shown = data?.slice(0, FACES) ?? [];
  if (!isLoading && !shown.length) return null;
  return (
    <Touchable accessibilityRole="button" activeOpacity={0.7} aria-busy={isLoading} onPress={onPress}>
      <Row alignItems="center" style={styles.row}>
        <AppIcon icon={checkMarkIcon} size={20} />
        {isLoading ? (
          <AppShimmerPlaceholder style={styles.placeholder} />
        ) : (
          <AppText look="text" style={styles.text}>
            {totalCount > MANY ? `+${totalCount} ${label}` : strings.bestQualifiedConsultantsForYou}
          </AppText>
        )}
        <Row aria-hidden style={styles.faces}>
          {Array.from({ length: isLoading ? FACES : shown.length }, (_, at) => (
            <View key={shown[at]?._id ?? at} style={[styles.face, { zIndex: FACES - at }]}>
              {shown[at] ? (
                <ImageWithBlurhash
                  imageUri={shown[at].profile_image}
                  blurhash={shown[at].profile_image_hash}
                  imageStyle={styles.picture}
                />
              ) : (
                <AppShimmerPlaceholder style={styles.picture} />
              )}
            </View>
          ))}
        </Row>
        <View style={styles.space} />
        <AppIcon icon={gotoArrowItemIcon} size={16} style={rotationStyle(!rtl)} />
      </Row>
    </Touchable>
  );
}

const FACE = width(24);

const styles = StyleSheet.create({
  row: { minHeight: TOUCH, gap: across.near },
  placeholder: { width: width(90), height: 22, borderRadius: 6 },
  text: { flexShrink: 1 },
  faces: { paddingHorizontal: width(4) },
  face: {
    width: FACE,
    height: FACE,
    marginHorizontal: -width(4),
    borderRadius: FACE / 2,
    borderWidth: 1,
    borderColor: 'white',
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%', borderRadius: FACE / 2 },
  space: { flex: 1 },
});
