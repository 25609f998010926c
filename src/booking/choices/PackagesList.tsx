import { StyleSheet, View } from 'react-native';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { useRtl } from '@/foundation/language';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { getDiscountLabel, type SessionPackage } from '@/server/consultants';
import { ChoiceTile, TileGrid } from '@/shared/calendar/ChoiceTile';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { sessionsIcon } from './icons';

interface PackagesListProps {
  packages: SessionPackage[];
  /** There is one package, and it is chosen. */
  isFixed: boolean;
}

/** One session, or several at a lower price. */
export function PackagesList({ packages, isFixed }: PackagesListProps) {
  const { selectedPackage, setSelectedPackage } = useConsultantProfileContext();
  const discountOf = useDiscountLabel();
  return (
    <View style={styles.block}>
      <AppText look="body" strong accessibilityRole="header">
        {strings.theSessions2}
      </AppText>
      <TileGrid label={strings.theSessions2}>
        {packages.map((one) => {
          const isChosen = one.id === selectedPackage?.id;
          const discount = discountOf(one);
          return (
            <ChoiceTile
              key={one.id}
              label={one.countLabel}
              isChosen={isChosen}
              onPress={isFixed ? undefined : () => setSelectedPackage(isChosen ? undefined : one)}
              icon={(color) => <AppIcon icon={sessionsIcon} variant={color} variantType="stroke" />}
              badge={
                discount
                  ? {
                      label: discount,
                      variant: isChosen ? 'Green02' : 'Gray01',
                      ink: isChosen ? 'GreenBase' : 'GrayBase',
                    }
                  : undefined
              }
            />
          );
        })}
      </TileGrid>
    </View>
  );
}

/** What a package saves this patient: a member gets the larger of two discounts. */
function useDiscountLabel() {
  const isArabic = useRtl();
  const host = useConsultantProfileContext();
  const percent = host.halvioPlusSubscriptionPresentage ?? 0;
  const isMember = host.isHalvioPlusSubscribed && !host.canOffer50PercentDiscount;
  return ({ discount = 0, discountLabel }: SessionPackage) => {
    if (!isMember) return discount > 0 ? discountLabel : undefined;
    return percent ? getDiscountLabel(Math.max(percent, discount), isArabic) : undefined;
  };
}

const styles = StyleSheet.create({ block: { gap: down.apart } });
