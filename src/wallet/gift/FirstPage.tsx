import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { giftEvents } from '@/foundation/analytics/events/wallet';
import { vibrate } from '@/foundation/constants';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { useGuestStep } from '@/shared/guest-step';
import { OtherNumberField } from '@/sign-in';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { picture } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { GiftPageLayout } from './GiftPageLayout';
import { type GiftForm } from './use-gift-form';

interface FirstPageProps {
  form: GiftForm;
  /** Opens the device's contacts. Missing if there are none. */
  onContacts?: () => void;
  /** Called when the number is accepted. */
  next: () => void;
}

/** Asks whom the gift is for. */
export function FirstPage({ form, onContacts, next }: FirstPageProps) {
  const { country, setCountry, mobileNumber, setMobileNumber, error, setError } = form;
  const colors = useColors();
  const goOn = useGuestStep(() => {
    if (form.acceptsReceiver()) next();
  });
  const onPress = () => {
    report(giftEvents.receiverContinued);
    vibrate();
    goOn();
  };
  return (
    <GiftPageLayout
      action={
        <ActionButton
          btnText={strings.continue}
          {...(mobileNumber ? null : { backgroundColor: colors.Gray01, textColor: colors.GrayBase })}
          onPress={onPress}
        />
      }
    >
      <View>
        <AppText accessibilityRole="header" look="headline">
          {strings.sendMoneyToFriend}
        </AppText>
        <AppText look="text" variant="GrayBase">
          {strings.enterFriendNumber}
        </AppText>
      </View>
      <View {...hiddenFromRecordings}>
        <OtherNumberField
          country={country}
          onCountry={setCountry}
          placeholder={strings.receverNumber}
          number={mobileNumber}
          onNumber={setMobileNumber}
          error={error}
          onError={setError}
          onSubmit={onPress}
          style={styles.number}
        />
      </View>
      {onContacts ? (
        <Touchable activeOpacity={0.7} onPress={onContacts}>
          <Row alignItems="center" style={[styles.contacts, { borderColor: colors.Gray03 }]}>
            <AppIcon icon={selectFromContacts} size={24} />
            <AppText look="body">{strings.chooseFromContacts}</AppText>
          </Row>
        </Touchable>
      ) : null}
    </GiftPageLayout>
  );
}

/** Two people on a blue square, and a plus sign. */
const selectFromContacts = picture(
  24,
  24,
  '<rect width="24" height="24" rx="6" fill="#486DF6"/><g stroke="#fff"><circle cx="9" cy="8.5" r="2.5"/><path d="M4.5 17a4.5 4.25 0 0 1 9 0M14 6.25a2.5 2.5 0 0 1 0 4.5"/></g><circle cx="17.5" cy="16.5" r="4" fill="#fff"/><path stroke="#486DF6" d="M17.5 14.75v3.5M15.75 16.5h3.5"/>',
);

const styles = StyleSheet.create({
  number: { fontWeight: '500' },
  contacts: {
    minHeight: tall.row,
    gap: across.near,
    paddingHorizontal: across.edge,
    paddingVertical: down.close,
    borderWidth: 1,
    borderRadius: corner.box,
  },
});
