import { StyleSheet } from 'react-native';
import { useLang } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { chevronDownIcon } from '@/ui-kit/icons/arrows';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantRow } from '@/ui-kit/view/VariantRow';
import { languageOf } from './languages';

/** The closed menu: the language in use. */
export function LanguageMenuTrigger() {
  const { name, flag } = languageOf(useLang());
  return (
    <VariantRow variant="greyBorder2" style={styles.pill}>
      <SvgMarkup xml={flag} width={width(30)} height={(width(30) * 10) / 16} style={styles.flag} />
      <AppText variant="blackBackgroundColor" look="note" strong>
        {name}
      </AppText>
      <AppIcon icon={chevronDownIcon} size={16} style={styles.chevron} />
    </VariantRow>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    borderRadius: corner.round,
    paddingVertical: down.close,
    paddingHorizontal: width(10),
  },
  flag: { marginHorizontal: across.tight },
  chevron: { marginHorizontal: across.tight },
});
