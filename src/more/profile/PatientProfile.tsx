import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { height, phoneWidth, useCustomInsets, useIsBigScreen, width } from '@/foundation/sizing';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { isIos } from '@/platform/device';
import { OnBoardingModals } from '@/sign-in/pager/SignInSheet';
import { SuccessUpdateProfileModal } from '@/sign-in/profile/SuccessUpdateProfileModal';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ScrollableContainer } from '@/ui-kit/collapsing/ScrollableContainer';
import { WalletDetailsHeader } from '@/ui-kit/header/WalletDetailsHeader';
import { emailSvg, phoneSvg } from '@/ui-kit/icons/contact';
import { femaleSvg, maleSvg, userSvg } from '@/ui-kit/icons/people';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppInput } from '@/ui-kit/inputs/AppInput';
import { RadioRow } from '@/ui-kit/inputs/RadioRow';
import { AboveKeyboard } from '@/ui-kit/screen/AboveKeyboard';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { EmailSubSection } from './EmailSubSection';
import { useProfileForm } from './use-profile-form';

/** Name, e-mail and gender, which are saved together, and the mobile number, which has a way of its own. */
export default function PatientProfile() {
  const success = useSheet();
  const problem = useSheet<string>();
  const genders = useSheet();
  const phone = useSheet();
  const form = useProfileForm({
    onSaved: () => success.open(),
    onProblem: (text) => problem.open(text),
  });
  const { patient, values } = form;
  const emailProblem = form.errorOf('email');
  return (
    <ProfileFrame>
      <View style={styles.form}>
        <AppInput
          label={`${strings.profileName} (${strings.youCanUseNickName})`}
          leftItem={<Icon icon={userSvg} />}
          leftItemSpace={across.near}
          value={values.name ?? ''}
          error={form.errorOf('name')}
          autoComplete="name"
          onChangeText={(text) => form.set('name', text)}
          onBlur={() => form.leave('name')}
        />
        <LinkedRow
          label={strings.ownMobileNumber}
          link={strings.update}
          icon={phoneSvg}
          onPress={() => phone.open()}
        >
          {patient?.mobile ? `+${patient.countryCode}${patient.mobile}` : ''}
        </LinkedRow>
        <LinkedRow
          label={strings.ownGender}
          icon={values.gender === 'male' ? maleSvg : femaleSvg}
          onPress={() => genders.open()}
        >
          {values.gender === 'male' || values.gender === 'female' ? strings[values.gender] : ''}
        </LinkedRow>
        <View {...hiddenFromRecordings}>
          <AppInput
            label={strings.email}
            leftItem={<Icon icon={emailSvg} />}
            leftItemSpace={across.near}
            value={values.email ?? ''}
            error={emailProblem}
            autoCapitalize="none"
            autoComplete="email"
            keyboardType="email-address"
            // Some phone keyboards add a blank when they complete an address.
            onChangeText={(text) => form.set('email', text.trim())}
            onBlur={() => form.leave('email')}
          />
          {patient?.email || emailProblem ? null : (
            <AppText look="note" variant="Black02" style={styles.hint}>
              {strings.addEmailMessage}
            </AppText>
          )}
        </View>
        <ActionButton
          btnText={strings.saveChanges}
          loadingBtnText={strings.updating}
          isLoading={form.isSaving}
          enabled={form.isChanged}
          onPress={() => void form.save()}
        />
      </View>
      {patient?.email ? <EmailSubSection /> : null}
      <ChangeGenderModal
        state={genders}
        currentValue={values.gender}
        onChooseGender={(gender) => form.set('gender', gender)}
      />
      <OnBoardingModals updateMode loginModalState={phone} />
      <SuccessUpdateProfileModal show={success.show} setShow={success.onClose} />
      <ErrorWindow state={problem} />
    </ProfileFrame>
  );
}

/** iPhones have a dark title above a white sheet, as their other pages of the menu do. */
function ProfileFrame({ children }: { children: ReactNode }) {
  const { top, bottom } = useCustomInsets();
  const { isBigScreen } = useIsBigScreen();
  const { WhiteBase } = useColors();
  const room = <View style={{ height: bottom + useOngoingAppointmentHeight() }} />;
  if (!isIos || isBigScreen) {
    return (
      <AboveKeyboard>
        <ScrollableContainer title={strings.personalInfo}>
          {children}
          {room}
        </ScrollableContainer>
      </AboveKeyboard>
    );
  }
  return (
    <AboveKeyboard>
      <VariantView variant="darkBackgroundColor" style={[styles.whole, { paddingTop: top }]}>
        <AppStatusBar barStyle="light-content" />
        <WalletDetailsHeader headerTitle={strings.personalInfo} subContainerHeight={height(100)} />
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          style={[styles.sheet, { backgroundColor: WhiteBase }]}
        >
          {children}
          {room}
        </ScrollView>
      </VariantView>
    </AboveKeyboard>
  );
}

const Icon = ({ icon }: { icon: string }) => <SvgMarkup xml={icon} width={width(22)} height={width(22)} />;

interface LinkedRowProps {
  label: string;
  icon: string;
  /** Says what a press does, where the row itself doesn't. */
  link?: string;
  onPress: () => void;
  children: string;
}

/** Looks like a field, and is changed in a sheet. */
function LinkedRow({ label, icon, link, onPress, children }: LinkedRowProps) {
  const { BlueBase, Gray02 } = useColors();
  const rtl = useRtl();
  return (
    <Touchable aria-label={[label, children, link].filter(Boolean).join(', ')} onPress={onPress}>
      <Row alignItems="center" justifyContent="space-between" style={styles.label}>
        <AppText look="text" strong>
          {label}
        </AppText>
        {link ? (
          <AppText look="note" strong style={{ color: BlueBase }}>
            {link}
          </AppText>
        ) : null}
      </Row>
      <Row alignItems="center" style={[styles.box, { backgroundColor: Gray02 }]}>
        <Icon icon={icon} />
        {/* A phone number runs from the left in Arabic too. */}
        <AppText look="body" textAlign={rtl ? 'right' : 'left'} style={styles.ltr}>
          {children}
        </AppText>
      </Row>
    </Touchable>
  );
}

interface ChangeGenderModalProps {
  state: SheetState;
  currentValue?: string;
  onChooseGender: (gender: 'male' | 'female') => void;
}

function ChangeGenderModal({ state, currentValue, onChooseGender }: ChangeGenderModalProps) {
  return (
    <Sheet state={state} title={strings.chooseGender}>
      <View accessibilityRole="radiogroup" aria-label={strings.chooseGender}>
        {(['male', 'female'] as const).map((gender) => (
          <RadioRow
            key={gender}
            gestureHandler
            icon={<Icon icon={gender === 'male' ? maleSvg : femaleSvg} />}
            label={strings[gender]}
            isChosen={gender === currentValue}
            onPress={() => {
              onChooseGender(gender);
              state.onClose();
            }}
          />
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  sheet: { flex: 1, borderTopLeftRadius: corner.sheet, borderTopRightRadius: corner.sheet },
  form: { ...phoneWidth, gap: down.apart, padding: across.edge },
  hint: { marginTop: down.tight },
  label: { marginBottom: down.close },
  box: {
    minHeight: tall.row,
    gap: across.near,
    paddingHorizontal: across.near,
    borderRadius: corner.field,
  },
  ltr: { writingDirection: 'ltr' },
});
