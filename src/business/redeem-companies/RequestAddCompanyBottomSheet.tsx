import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { emailError } from '@/foundation/text';
import { type BusinessRequest, useAddHalvioBuessinessSuggetion } from '@/server/business';
import { emailSvg } from '@/ui-kit/icons/contact';
import { ChoiceCard } from '@/ui-kit/inputs/ChoiceCard';
import { type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { buildingIcon, phoneIcon } from '../requests/icons';
import { RequestSheet } from '../requests/RequestSheet';
import { badgeIcon, briefcaseIcon, twoPeopleIcon } from './icons';

const sources: { reachedVia: BusinessRequest['reachedVia']; ar: string; en: string }[] = [
  { reachedVia: 'EMAIL', ar: 'البريد الإلكتروني', en: 'Email' },
  { reachedVia: 'FRIEND', ar: 'توصية من صديق', en: 'A friend’s recommendation' },
  { reachedVia: 'TWITTER', ar: 'تويتر', en: 'Twitter' },
  { reachedVia: 'GOOGLE', ar: 'جوجل', en: 'Google' },
  { reachedVia: 'HALVIO_EMPLOYEES', ar: 'موظف من هالفيو', en: "halvio's Employees" },
];

const empty: BusinessRequest = {
  companyName: '',
  employeeName: '',
  jobDescription: '',
  employeesCount: '',
  phone: '',
  email: '',
  reachedVia: 'EMAIL',
};

/** For people whose employer isn't listed yet. */
export function RequestAddCompanyBottomSheet({ state }: { state: SheetState }) {
  const { mutateAsync } = useAddHalvioBuessinessSuggetion();
  return (
    <RequestSheet
      state={state}
      name="company request"
      title={strings.addRequest}
      empty={empty}
      send={mutateAsync}
      fields={[
        {
          name: 'companyName',
          label: strings.companyName,
          placeholder: strings.enterCompanyName,
          icon: buildingIcon,
          autoComplete: 'organization' as 'name',
        },
        {
          name: 'employeeName',
          label: strings.employeeName,
          placeholder: strings.enterEmployeeName,
          icon: badgeIcon,
          autoComplete: 'name',
        },
        {
          name: 'jobDescription',
          label: strings.employeeJobPosition,
          placeholder: strings.enterEmployeeJobPosition,
          icon: briefcaseIcon,
          autoComplete: 'organization-title' as 'name',
        },
        {
          name: 'email',
          label: strings.email,
          placeholder: strings.enterEmailExample,
          icon: emailSvg,
          keyboardType: 'email-address',
          autoComplete: 'email',
          problemOf: (email) => emailError(email, strings.signup_email_invalid),
        },
        {
          name: 'phone',
          label: strings.phone,
          placeholder: strings.phoneNumber,
          icon: phoneIcon,
          keyboardType: 'phone-pad',
          autoComplete: 'tel',
        },
        {
          name: 'employeesCount',
          label: strings.employeeCount,
          placeholder: strings.enterEmployeeCount,
          icon: twoPeopleIcon,
          keyboardType: 'number-pad',
          autoComplete: 'off',
        },
      ]}
    >
      {({ reachedVia }, change) => (
        <View role="radiogroup" aria-label={strings.HowDidYouKnowHalvio} style={styles.sources}>
          <AppText look="text" strong>
            {strings.HowDidYouKnowHalvio}
          </AppText>
          {sources.map((source) => (
            <ChoiceCard
              key={source.reachedVia}
              label={source[strings.getLanguage() === 'ar' ? 'ar' : 'en']}
              isChosen={source.reachedVia === reachedVia}
              onPress={() => change({ reachedVia: source.reachedVia })}
            />
          ))}
        </View>
      )}
    </RequestSheet>
  );
}

const styles = StyleSheet.create({ sources: { gap: down.near } });
