import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ChangeSomeOneLifeBanner } from '@/business/referrals';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { moreEvents } from '@/foundation/analytics/events/more';
import { useIsInSaudiArabia, usePatient } from '@/foundation/here';
import { across, corner, down } from '@/foundation/look';
import { useRootNavigation, useWhenInFront } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { amountText } from '@/foundation/text/money';
import { useColors } from '@/foundation/theme';
import { useAppSettings } from '@/server/account';
import { useMedicalTestCount } from '@/server/medical';
import { useHalvioPlusSubscription } from '@/server/membership';
import { useWallet } from '@/server/wallet';
import { useOwnIdentity } from '@/shared/own-identity';
import { Amount } from '@/shared/price/Amount';
import {
  familyMembersSvg,
  myFilesSvg,
  nationalIDVerify,
  patientQuestionIcon,
  personProfileSvg,
} from '@/ui-kit/icons';
import { monyWalletSvg } from '@/ui-kit/icons/money';
import { MenuRow } from '@/ui-kit/rows/MenuRow';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { CollapsibleAnimatedScrollView } from '../frame/CollapsibleAnimatedScrollView';
import { useMoreSheets } from '../frame/context';
import { favouritesIcon, giftIcon, inviteIcon, plusCrownIcon, receiptIcon } from '../icons';
import { JoinAsConsultant } from './JoinAsConsultant';
import { MoreTabProSection } from './MoreTabProSection';
import { useReportedFigures } from './use-reported-figures';

/** What belongs to the patient's account. */
export function ProfilePage({ index }: { index: number }) {
  return (
    <CollapsibleAnimatedScrollView index={index}>
      <MoreTabPersonalInfo />
      <ChangeSomeOneLifeBanner />
      <MoreTabProSection />
      <JoinAsConsultant />
    </CollapsibleAnimatedScrollView>
  );
}

function MoreTabPersonalInfo() {
  const { navigate } = useRootNavigation();
  const { openIdentityCheck } = useMoreSheets();
  const patient = usePatient();
  const { data: settings } = useAppSettings();
  const { data: balance, refetch } = useWallet();
  useReportedFigures();
  // The count is read already here, so that the next page shows it at once.
  useMedicalTestCount(useIsInSaudiArabia());
  useWhenInFront(() => void refetch(), [refetch]);
  const isIdentityOpen = useIsIdentityOpen();
  const invitation = settings?.sharedPromoCodeNewAccountCashBack;

  return (
    <>
      <MenuRow
        firstSvg={personProfileSvg}
        firstText={patient?.name}
        secondText={patient?.uniqueID ? `${strings.userId} ${patient.uniqueID}` : undefined}
        textToCopy={patient?.uniqueID}
        btnAction={() => {
          report(moreEvents.profilePressed);
          navigate('patient-profile');
        }}
      />
      <RowSeparator />
      <MenuRow
        firstSvg={patientQuestionIcon}
        firstText={strings.moreTabPersonalQuestion}
        btnAction={() => navigate('to-patient-questions')}
      />
      {settings?.enableHalvioPlus ? <HalvioPlusTile /> : null}
      <RowSeparator />
      <MenuRow
        firstSvg={monyWalletSvg}
        firstText={strings.wallet}
        textSideValue={<Balance />}
        btnAction={() => {
          report(moreEvents.walletPressed);
          navigate('walletPage');
        }}
      />
      <RowSeparator />
      <MenuRow
        firstSvg={receiptIcon}
        firstText={strings.invoices}
        btnAction={() => navigate('my-wallet', { wallet: balance })}
      />
      <RowSeparator />
      <MenuRow
        firstSvg={favouritesIcon}
        firstText={strings.myFavourite}
        btnAction={() => navigate('myFavourite')}
      />
      <RowSeparator />
      <MenuRow
        firstSvg={familyMembersSvg}
        firstText={strings.FamilyMembers}
        btnAction={() => navigate('family-members-screen')}
      />
      <RowSeparator />
      <MenuRow
        firstSvg={giftIcon}
        firstText={strings.giftFriend}
        btnAction={() => navigate('giftedFromHalvio')}
      />
      <RowSeparator />
      <MenuRow
        firstSvg={inviteIcon}
        firstText={
          invitation
            ? strings.inviteFriendTitle(`${amountText(invitation)} ${strings.ryal}`)
            : strings.inviteAFriend
        }
        btnAction={() => {
          report(homeEvents.referralBannerPressed);
          navigate('invite_friend');
        }}
      />
      <RowSeparator />
      <MenuRow firstSvg={myFilesSvg} firstText={strings.myFiles} btnAction={() => navigate('my-files')} />
      {isIdentityOpen ? (
        <>
          <RowSeparator />
          <MenuRow
            firstSvg={nationalIDVerify}
            firstText={strings.verifyNationalId}
            btnAction={openIdentityCheck}
          />
        </>
      ) : null}
    </>
  );
}

/** Birth dates of verified patients are written with lines between the numbers, such as 14/03/1994. */
const isVerifiedDate = (date: string) => /^\/?\d+(\/\d+)*$/.test(date);

/** Whether the patient has still to say who they are. While that can't be read, nobody is asked again. */
function useIsIdentityOpen() {
  const identity = useOwnIdentity();
  return identity ? !(identity.nationalId && isVerifiedDate(identity.date_of_birth)) : false;
}

function Balance() {
  const { darkBackgroundColor } = useColors();
  const { data: balance, isFetching } = useWallet();
  if (balance === undefined && isFetching)
    return <ActivityIndicator size="small" color={darkBackgroundColor} />;
  return (
    <View style={styles.side}>
      <Amount look="note" variant="darkBackgroundColor">
        {balance ?? '–'}
      </Amount>
    </View>
  );
}

/** The membership, or the way to it. */
function HalvioPlusTile() {
  const { navigate } = useRootNavigation();
  const { GreenBase, Green02 } = useColors();
  const { isHalvioPlusSubscribed, refetch } = useHalvioPlusSubscription();
  useWhenInFront(() => void refetch({ cancelRefetch: false }), [refetch]);
  const open = () => {
    if (isHalvioPlusSubscribed) return navigate('halvio-plus-details');
    report(moreEvents.plusPressed);
    navigate('halvioPlus', {});
  };
  return (
    <>
      <RowSeparator />
      <MenuRow
        firstSvg={plusCrownIcon}
        firstText={strings.halvioPlus}
        textSideValue={isHalvioPlusSubscribed ? strings.active : strings.activate}
        textSideStyle={isHalvioPlusSubscribed && { color: GreenBase }}
        textSideContainerStyle={[
          styles.side,
          isHalvioPlusSubscribed && [styles.pill, { backgroundColor: Green02 }],
        ]}
        btnAction={open}
      />
    </>
  );
}

const styles = StyleSheet.create({
  side: { marginHorizontal: across.close },
  pill: {
    minWidth: width(50),
    minHeight: height(24),
    justifyContent: 'center',
    paddingHorizontal: across.near,
    paddingVertical: down.tight / 2,
    borderRadius: corner.round,
  },
});
