import { StyleSheet, View } from 'react-native';
import { useConsultantProfileContext } from '@/foundation/contexts';
import { across, down } from '@/foundation/look';
import { useIsBigScreen, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { ageIcon, languageIcon, methodIcon, yearsOfExperienceSvg } from './icons';

/** For whom the consultant is there, and how. A company's employees see no years of experience. */
export function ProfileServices({ companyId }: { companyId: string | undefined }) {
  const { consultant } = useConsultantProfileContext();
  const { isBigScreen } = useIsBigScreen();
  const items = [
    {
      icon: yearsOfExperienceSvg,
      title: strings.experience,
      value: companyId ? '' : consultant?.experience,
    },
    { icon: methodIcon, title: strings.consultationMethod, value: consultant?.acceptedMethodLabel },
    { icon: languageIcon, title: strings.language, value: consultant?.acceptedLanguageLabel },
    { icon: ageIcon, title: strings.consultationAge, value: consultant?.acceptedAgeLabel },
  ].filter(({ value }) => value);
  if (!items.length) return null;

  return (
    <Row style={styles.items}>
      {items.map(({ icon, title, value }) => (
        <Row key={title} style={[styles.item, isBigScreen ? styles.third : styles.half]}>
          <SvgMarkup xml={icon} width={width(40)} height={width(40)} />
          <View style={styles.words}>
            <AppText look="note" variant="GrayBase">
              {title}
            </AppText>
            <AppText look="text" strong>
              {value}
            </AppText>
          </View>
        </Row>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  items: { flexWrap: 'wrap', rowGap: down.edge },
  item: { gap: across.close },
  half: { width: '50%' },
  third: { width: '33.3%' },
  words: { flex: 1 },
});
