import { CommonActions } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { membershipEvents } from '@/foundation/analytics/events/membership';
import { rotationStyle } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { startArrowIcon } from '@/ui-kit/icons/start-arrow-icon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { useIsPlusOffered } from './use-is-plus-offered';
import { useOpenPlus } from './use-open-plus';

/** Invites to the membership right after something was paid in full. */
export function HalvioPlusAfterSuccessBanner() {
  const navigation = useRootNavigation();
  const rtl = useRtl();
  const { BlackBase } = useColors();
  // Of what lies below only the tabs stay: the way back would lead into the form of what has just been paid.
  const { isBusy, open } = useOpenPlus((params) =>
    navigation.dispatch(({ routes, ...stack }) =>
      CommonActions.reset({ ...stack, routes: [routes[0]!, { name: 'halvioPlus', params }], index: 1 }),
    ),
  );
  if (!useIsPlusOffered()) return null;
  const press = () => {
    if (!isBusy) report(membershipEvents.successBannerPressed);
    open();
  };
  return (
    <Touchable accessibilityRole="button" activeOpacity={0.7} aria-busy={isBusy} onPress={press}>
      <LinearGradient
        colors={['#0C51DA', '#2F4FC4', '#5B3FB0']}
        start={{ x: rtl ? 1 : 0, y: 0 }}
        end={{ x: rtl ? 0 : 1, y: 1 }}
        style={styles.card}
      >
        <Row alignItems="center" style={styles.frame}>
          <View style={styles.words}>
            <AppText look="text" strong variant="white">
              {strings.halvioPlusAfterSuccessTitle}
            </AppText>
            <AppText look="note" variant="white">
              {strings.halvioPlusAfterSuccessHint}
            </AppText>
          </View>
          <Row alignItems="center" justifyContent="center" variant="white" style={styles.pill}>
            {isBusy ? (
              <AppSpinner size={16} />
            ) : (
              <>
                <AppText look="tiny" weight="500">
                  {strings.getNow}
                </AppText>
                <AppIcon icon={startArrowIcon(BlackBase)} size={12} style={rotationStyle(!rtl)} />
              </>
            )}
          </Row>
        </Row>
      </LinearGradient>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: corner.box, padding: across.close },
  frame: {
    gap: across.edge,
    padding: across.close,
    borderWidth: 1,
    borderRadius: corner.field,
    borderColor: 'rgba(255, 255, 255, 0.3)',
  },
  words: { flex: 1, gap: down.tight },
  pill: { minWidth: 98, height: tall.chip, gap: across.tight, borderRadius: corner.round },
});
