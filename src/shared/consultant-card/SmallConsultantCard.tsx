import { StyleSheet, View } from 'react-native';
import { useNow } from '@/foundation/clock';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { capital } from '@/foundation/text';
import { Amount } from '@/shared/price/Amount';
import { perHalfHour } from '@/shared/price/half-hour';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { blue, outline } from '@/ui-kit/icons/draw';
import { smile } from '@/ui-kit/icons/shapes';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type ConsultantCardItem } from './card-item';
import { freeTime } from './free-time';

interface SmallConsultantCardProps {
  item: ConsultantCardItem;
  isBusy: boolean;
  /** Names what kind of specialist it is and the price of 30 minutes, and takes more room. */
  withPrice?: boolean;
  onPress: () => void;
}

const smileIcon = outline(smile, { color: blue });

/** A consultant in a row of a few: the nearest free time, face, name and number of ratings. */
export function SmallConsultantCard({ item, isBusy, withPrice, onPress }: SmallConsultantCardProps) {
  const rtl = useRtl();
  const time = freeTime(item, rtl, useNow());
  return (
    <Touchable activeOpacity={0.8} aria-busy={isBusy} onPress={onPress}>
      <VariantView
        variant="WhiteBase"
        borderVariant="Gray03"
        style={[styles.card, withPrice && styles.wideCard]}
      >
        {time ? (
          <>
            <VariantView variant="BlueBase" style={styles.stripe} />
            <Row>
              <VariantView
                variant="BlueBase"
                style={[styles.tab, rtl ? styles.tabAtRight : styles.tabAtLeft]}
              >
                <AppText look="badge" variant="WhiteBase">
                  {time}
                </AppText>
              </VariantView>
            </Row>
          </>
        ) : null}
        <Row alignItems="center" style={styles.person}>
          <ImageWithBlurhash
            imageUri={item.profile_image}
            blurhash={item.profile_image_hash}
            resizeMode="cover"
            imageStyle={withPrice ? styles.largeFace : styles.face}
          />
          <View style={styles.words}>
            <AppText look="text" strong numberOfLines={1}>
              {item.displayName}
            </AppText>
            {withPrice && item.typeName ? (
              <AppText look="note" variant="Black02" numberOfLines={1}>
                {capital(item.typeName)}
              </AppText>
            ) : null}
            <Row alignItems="center" justifyContent="space-between">
              <Row
                alignItems="center"
                role="img"
                aria-label={strings.countOfRatings(item.totalRates)}
                style={styles.close}
              >
                <AppIcon icon={smileIcon} size={16} />
                <AppText look="tiny" variant="BlueBase">
                  {item.totalRates}
                </AppText>
              </Row>
              {withPrice ? (
                <Row alignItems="center" style={styles.close}>
                  <Amount look="note">{item.cost}</Amount>
                  <AppText look="badge" variant="Black02">
                    {perHalfHour()}
                  </AppText>
                </Row>
              ) : null}
            </Row>
          </View>
        </Row>
        {isBusy ? (
          <View style={styles.cover}>
            <AppSpinner variant="WhiteBase" />
          </View>
        ) : null}
      </VariantView>
    </Touchable>
  );
}

const round = (diameter: number) => ({ width: diameter, height: diameter, borderRadius: diameter / 2 });

const styles = StyleSheet.create({
  card: { width: width(293), borderWidth: 1, borderRadius: corner.box, overflow: 'hidden' },
  wideCard: { width: width(332) },
  stripe: { height: 3 },
  tab: { minHeight: height(24), justifyContent: 'center', paddingHorizontal: across.close },
  tabAtLeft: { borderBottomRightRadius: corner.box },
  tabAtRight: { borderBottomLeftRadius: corner.box },
  person: { gap: across.near, padding: across.edge },
  face: round(width(48)),
  largeFace: round(width(56)),
  words: { flex: 1, gap: down.tight },
  close: { gap: across.tight },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(10, 19, 38, 0.4)',
  },
});
