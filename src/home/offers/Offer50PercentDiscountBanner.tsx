/*
 * Shows a card with a title and subtitle from the settings and a booking label, and opens the
 * consultants' page narrowed to this offer. It is there only while the settings enable the offer,
 * and fades in and out as that changes. The whole card is the touch target; what looks like a
 * button is a plain view inside it.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { across, corner, down, tall } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { localText } from '@/server/app-types';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { CardPlace } from '../rows/CardPlace';

/** Leads to the consultants who give sessions at half price, while the service offers that. */
export function Offer50PercentDiscountBanner() {
  const navigation = useRootNavigation();
  const { data: settings } = useAppSettings();
  // Stays after the hooks, whose order must not change between renders. Missing settings count as
  // no offer, so the card fades in once they arrive.
  if (!settings?.enableOffer50PercentDiscount) return null;
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut}>
      <CardPlace>
        <Touchable
          activeOpacity={0.8}
          onPress={() => navigation.navigate('new-consultants-screen', { isOffer50Discount: true })}
        >
          <VariantView variant="Cyan03" style={styles.card}>
            <Row alignItems="center" style={styles.row}>
              <View style={styles.texts}>
                <AppText look="note" weight="700">
                  {localText(settings.offer50PercentDiscountTitle)}
                </AppText>
                <AppText look="note">{localText(settings.offer50PercentDiscountSubTitle)}</AppText>
              </View>
              <VariantView variant="BlueBase" style={styles.button}>
                <AppText look="note" strong variant="WhiteBase">
                  {strings.BookNow}
                </AppText>
              </VariantView>
            </Row>
          </VariantView>
        </Touchable>
      </CardPlace>
    </Animated.View>
  );
}

/**
 * The texts take the room that is left and wrap there, while the button keeps the width of its
 * label.
 */
const styles = StyleSheet.create({
  card: { padding: across.edge, borderRadius: corner.box },
  row: { gap: across.near },
  texts: { flex: 1, gap: down.tight },
  button: {
    minHeight: tall.chip,
    justifyContent: 'center',
    paddingHorizontal: across.near,
    borderRadius: corner.box,
  },
});
