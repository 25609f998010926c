import { useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { recordedAs } from '@/foundation/analytics';
import { useLang, useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { height, phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useDrawn } from '@/ui-kit/sheets/use-drawn';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type Language, languages } from './languages';
import { switchFromSheet } from './switch-language';

export interface ChangeLanguageModalProps {
  show: boolean;
  /** Called to close the sheet. */
  toggleShow: () => void;
}

export function ChangeLanguageModal({ show, toggleShow }: ChangeLanguageModalProps) {
  const [isDrawn, onGone] = useDrawn(show);
  const active = useLang();
  const queries = useQueryClient();
  if (!isDrawn) return null;

  return (
    <SheetWindow onRequestClose={toggleShow}>
      <AppBottomSheet show={show} height={height(260)} onClose={toggleShow} onCloseAnimationFinished={onGone}>
        <View style={styles.contents}>
          <Header onClose={toggleShow} />
          <View accessibilityRole="radiogroup" style={styles.rows}>
            {languages.map((language, index) => (
              <View key={language.code}>
                {index ? <VariantView variant="lightGreyBorder" style={styles.separator} /> : null}
                <LanguageRow
                  language={language}
                  isActive={language.code === active}
                  onPress={() => void switchFromSheet(language, queries, toggleShow)}
                />
              </View>
            ))}
          </View>
        </View>
      </AppBottomSheet>
    </SheetWindow>
  );
}

function Header({ onClose }: { onClose: () => void }) {
  const rtl = useRtl();
  return (
    <Row alignItems="center" justifyContent="center" style={styles.header}>
      <AppText accessibilityRole="header" variant="fontDark" look="body" strong textAlign="center">
        {strings.selectLanguage}
      </AppText>
      <View style={[styles.close, rtl ? { left: 0 } : { right: 0 }]}>
        <AppPressableIcon type="close" gestureHandler onPress={onClose} />
      </View>
    </Row>
  );
}

interface LanguageRowProps {
  language: Language;
  isActive: boolean;
  onPress: () => void;
}

function LanguageRow({ language, isActive, onPress }: LanguageRowProps) {
  const name = language.code === 'ar' ? strings.arabic : strings.english;
  return (
    <Touchable
      gestureHandler
      accessibilityRole="radio"
      aria-checked={isActive}
      aria-label={name}
      activeOpacity={0.7}
      hitSlop={{ top: height(10), bottom: height(10) }}
      onPress={onPress}
    >
      {/* The gesture system's touch target hands no name on to the recorder. */}
      <Row
        alignItems="center"
        justifyContent="space-between"
        style={styles.row}
        {...recordedAs('Language Selected')}
      >
        <Row alignItems="center" style={styles.name}>
          <SvgMarkup xml={language.flag} width={36} height={24} />
          <AppText variant="fontDark" look="body">
            {name}
          </AppText>
        </Row>
        <VariantView borderVariant={isActive ? 'checkBlueColor' : 'fontGrey'} style={styles.ring}>
          {isActive ? <VariantView variant="checkBlueColor" style={styles.dot} /> : null}
        </VariantView>
      </Row>
    </Touchable>
  );
}

const ring = Math.round(width(25));
const dot = Math.round(width(14));

const styles = StyleSheet.create({
  contents: { ...phoneWidth, flex: 1 },
  header: { marginVertical: height(20), marginHorizontal: across.edge },
  close: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  rows: { flex: 1, justifyContent: 'center' },
  row: { paddingHorizontal: across.edge },
  name: { gap: 16 },
  separator: { height: height(1), marginVertical: down.apart },
  ring: {
    width: ring,
    height: ring,
    borderRadius: ring / 2,
    borderWidth: 3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: dot, height: dot, borderRadius: dot / 2 },
});
