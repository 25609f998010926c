import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { informationHiddenIcon, nameHiddenIcon, noShareIcon, privacyIcon } from '@/ui-kit/icons/settings';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

/** What an employer learns of an employee who comes here, and what not. */
export const BottomSheetNotice = () => (
  <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.notice}>
    <View style={styles.heading}>
      <AppIcon icon={privacyIcon} size={96} />
      <AppText accessibilityRole="header" look="headline" textAlign="center">
        {strings.completePrivacy}
      </AppText>
    </View>
    <PrivacyHint
      iconName={noShareIcon}
      title={strings.noShareTitle}
      description={strings.noShareDescription}
    />
    <PrivacyHint
      iconName={informationHiddenIcon}
      title={strings.informationHiddenTitle}
      description={strings.informationHiddenDescription}
    />
    <PrivacyHint
      iconName={nameHiddenIcon}
      title={strings.nameHiddenTitle}
      description={strings.nameHiddenDescription}
    />
  </ScrollView>
);

interface PrivacyHintProps {
  /** Markup of the icon. */
  iconName: string;
  title: string;
  description: string;
}

const PrivacyHint = ({ iconName, title, description }: PrivacyHintProps) => (
  <Row alignItems="center" style={styles.hint}>
    <AppIcon icon={iconName} size={48} />
    <View style={styles.words}>
      <AppText look="body" strong>
        {title}
      </AppText>
      <AppText look="note" variant="Black02">
        {description}
      </AppText>
    </View>
  </Row>
);

const styles = StyleSheet.create({
  notice: { gap: down.far, paddingHorizontal: across.edge, paddingTop: down.apart, paddingBottom: down.edge },
  heading: { alignItems: 'center', gap: down.edge },
  hint: { gap: across.near },
  words: { flex: 1, gap: down.tight },
});
