import { StyleSheet, View } from 'react-native';
import { usePatient } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { useReplaceThis } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { FadeIn } from '@/platform/motion';
import { type OrganizationRecord } from '@/server/business';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { SuccessLottie } from '@/ui-kit/states/SuccessLottie';
import { AppText } from '@/ui-kit/text/AppText';
import { LiveView } from '@/ui-kit/view/LiveView';

/** The sheet is on its way out by then. */
const SHEET_GONE = 500;

interface SuccessValidationProps {
  currentCompany?: { id: string; name: string };
  currentOrganization?: Pick<OrganizationRecord, '_id' | 'name'>;
  onClose: () => void;
}

/** Welcomes somebody who belongs to a company or an organization, and leads to its specialists. */
export function SuccessValidation({ currentCompany, currentOrganization, onClose }: SuccessValidationProps) {
  const patient = usePatient();
  const replaceThis = useReplaceThis();
  const organization = currentOrganization?.name;
  const goOn = () => {
    onClose();
    // The sheet takes this page along, so the timer must outlive it.
    setTimeout(
      () =>
        replaceThis('new-consultants-screen', {
          isCompanyConsultants: Boolean(currentCompany?.id),
          companyId: currentCompany?.id,
          organizationId: currentOrganization?._id,
          isEmployee: Boolean(currentOrganization?._id),
        }),
      SHEET_GONE,
    );
  };
  const welcome = [
    strings.welcomePerson,
    patient?.name,
    organization ? strings.in : strings.toCompany,
    organization || currentCompany?.name,
  ];
  return (
    <View style={styles.page}>
      <LiveView role="status" aria-live="polite" style={styles.contents}>
        <SuccessLottie />
        <FadeIn delay={950} duration={600}>
          <AppText look="body" strong textAlign="center">
            {welcome.filter(Boolean).join(' ')}
          </AppText>
        </FadeIn>
        <FadeIn delay={550} duration={600}>
          <AppText look="text" variant="Black02" textAlign="center">
            {organization ? strings.checkVerifyDescriptionOrg : strings.checkVerifyDescription}
          </AppText>
        </FadeIn>
      </LiveView>
      <FadeIn delay={1250} duration={800}>
        <ActionButton btnText={strings.continue} onPress={goOn} />
      </FadeIn>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: across.edge, paddingVertical: down.edge },
  contents: { flex: 1, gap: down.close },
});
