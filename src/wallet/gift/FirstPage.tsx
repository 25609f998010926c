import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { giftEvents } from '@/foundation/analytics/events/wallet';
import { vibrate } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { useGuestStep } from '@/shared/guest-step';
import { CountryRow, ErrorLine, readPhoneField } from '@/sign-in';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { GiftPageLayout } from './GiftPageLayout';
import { selectFromContacts } from './icons';
import { type GiftForm } from './use-gift-form';

interface FirstPageProps {
  form: GiftForm;
  /** Opens the contacts of the device, where there are any. */
  onContacts?: () => void;
  /** The number passed. */
  next: () => void;
}

/** Whom the gift is for. */
export function FirstPage({ form, onContacts, next }: FirstPageProps) {
  const { country, setCountry, mobileNumber, setMobileNumber, error, setError } = form;
  const rtl = useRtl();
  const colors = useColors();
  const [callingCode = ''] = country.callingCode;
  const goOn = useGuestStep(() => {
    if (form.acceptsReceiver()) next();
  });
  const onPress = () => {
    report(giftEvents.receiverContinued);
    vibrate();
    goOn();
  };
  const code = (
    <AppText look="body" variant="GrayBase">
      {`\u2066(+${callingCode})\u2069`}
    </AppText>
  );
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
        <View style={styles.card}>
          <CountryRow country={country} onCountry={setCountry} hidesCode />
          <AppInput
            placeholder={strings.receverNumber}
            value={mobileNumber}
            onChangeText={(text) => setMobileNumber(readPhoneField(text, callingCode))}
            onFocus={() => setError('')}
            onSubmitEditing={onPress}
            keyboardType="phone-pad"
            // The number that a browser knows is the patient's own.
            autoComplete="off"
            aria-invalid={Boolean(error)}
            // It stands left of the number in both languages.
            {...(rtl ? { rightItem: code, rightItemSpace: 8 } : { leftItem: code, leftItemSpace: 8 })}
            containerStyle={styles.block}
            style={[styles.box, error ? { borderColor: colors.RedBase } : null]}
          />
        </View>
        {error ? <ErrorLine message={error} /> : null}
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

const styles = StyleSheet.create({
  card: { gap: 1 },
  block: { marginBottom: 0 },
  box: {
    height: tall.button,
    marginTop: 0,
    paddingVertical: 0,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
    fontWeight: '500',
  },
  contacts: {
    minHeight: tall.row,
    gap: across.near,
    paddingHorizontal: across.edge,
    paddingVertical: down.close,
    borderWidth: 1,
    borderRadius: corner.box,
  },
});
