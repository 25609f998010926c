import { Text, View } from 'react-native';
import { type ConsultantCardItem } from '@/consultants/search';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { smallCrownIcon } from './icons';
import { useCardLook } from './look';
import { priceOf } from './price';

interface PriceLineProps {
  item: ConsultantCardItem;
  organizationId?: string;
  /** The membership pays for the session. */
  isIncluded?: boolean;
}

/** What 30 minutes cost this patient. */
export function PriceLine({ item, organizationId, isIncluded }: PriceLineProps) {
  const look = useCardLook();
  if (isIncluded) {
    return (
      <View style={look.included}>
        <AppIcon icon={smallCrownIcon} size={16} />
        <Text allowFontScaling={false} style={look.includedText}>
          {strings.includedInPlus}
        </Text>
      </View>
    );
  }
  const { amount, before } = priceOf(item, organizationId);
  return (
    <Text allowFontScaling={false} style={look.unit}>
      <Text allowFontScaling={false} style={look.amount}>
        {amount}
      </Text>
      {before ? (
        <>
          {' '}
          <Text allowFontScaling={false} aria-hidden style={look.before}>
            {before}
          </Text>
        </>
      ) : null}
      {` ${strings.ryal} / 30 ${strings.min}`}
    </Text>
  );
}
