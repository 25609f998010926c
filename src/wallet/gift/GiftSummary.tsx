import { internationalNumber } from '@/sign-in';
import { strings } from '@/foundation/strings';
import { RiyalText } from '../RiyalText';
import { type ReceiverData } from './receiver';

/** The receiver's full number and country, since a wrong number would be a stranger's. */
export const GiftSummary = ({ amount, mobileNumber, countryCode }: ReceiverData) => (
  <RiyalText
    look="text"
    weight="500"
    textAlign="center"
    template={strings.giftSummary}
    values={{ amount, friend: internationalNumber(mobileNumber, countryCode) }}
  />
);
