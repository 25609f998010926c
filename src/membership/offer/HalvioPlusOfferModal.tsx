import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { membershipEvents } from '@/foundation/analytics/events/membership';
import { useLang } from '@/foundation/language';
import { down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ButtonPair } from '@/ui-kit/button/ButtonPair';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { GiftIcon } from '../icons';
import { useOpenPlus } from './use-open-plus';

interface HalvioPlusOfferModalProps {
  /** Of `useSheet`. */
  state: SheetState & { close: (afterwards?: () => void) => void };
  isHalvioPlusSubscribed?: boolean;
  /** It came by itself; elsewhere the patient has pressed a member's mark. */
  inHomeScreen?: boolean;
}

/** Offers the membership, and tells members and others what a member's mark means. */
export function HalvioPlusOfferModal(props: HalvioPlusOfferModalProps) {
  const { state, inHomeScreen = false, isHalvioPlusSubscribed = false } = props;
  const language = useLang();
  const { data: settings } = useAppSettings();
  if (!settings?.enableHalvioPlus) return null;

  const val = String(settings.halvioPlusPercentage);
  const val2 = settings.halvioPlusExpirationLabel[language] ?? '';
  const title = inHomeScreen
    ? strings.formatString(strings.halvioPlusCardTitle, { val, val2 })
    : strings.halvioPlusOfferModalTitle;
  const hint = inHomeScreen
    ? strings.getHalvioPlusDiscount
    : strings.formatString(strings.halvioPlusOfferModalHint, { val });
  return (
    <Sheet
      hidesTitle
      state={state}
      title={String(title)}
      action={
        isHalvioPlusSubscribed ? (
          <ActionButton btnText={strings.ok} onPress={state.onClose} />
        ) : (
          <Answers state={state} inHomeScreen={inHomeScreen} />
        )
      }
    >
      <View style={styles.body}>
        <AppIcon icon={GiftIcon} size={73} />
        <AppText look="headline" textAlign="center">
          {title}
        </AppText>
        {isHalvioPlusSubscribed ? null : (
          <AppText look="text" variant="Black02" textAlign="center">
            {hint}
          </AppText>
        )}
      </View>
    </Sheet>
  );
}

function Answers({ state, inHomeScreen }: Pick<HalvioPlusOfferModalProps, 'state' | 'inHomeScreen'>) {
  const { isBusy, open } = useOpenPlus((page) => state.close(() => navigate('halvioPlus', page)));
  const accept = () => {
    if (inHomeScreen) report(membershipEvents.offerPressed);
    open();
  };
  return (
    <ButtonPair
      first={{
        btnText: inHomeScreen ? strings.DontAskAgain : strings.offerCloseLater,
        onPress: state.onClose,
      }}
      second={{
        kind: 'main',
        btnText: inHomeScreen ? strings.tryNow : strings.offerSeeMore,
        isLoading: isBusy,
        onPress: accept,
      }}
    />
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: down.edge },
});
