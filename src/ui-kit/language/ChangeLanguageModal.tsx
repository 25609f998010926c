import { useQueryClient } from '@tanstack/react-query';
import { Fragment } from 'react';
import { View } from 'react-native';
import { recordedAs } from '@/foundation/analytics';
import { useLang } from '@/foundation/language';
import { strings } from '@/foundation/strings';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { RadioRow } from '@/ui-kit/inputs/RadioRow';
import { RowSeparator } from '@/ui-kit/rows/RowSeparator';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { languages } from './languages';
import { switchFromSheet } from './switch-language';

interface ChangeLanguageModalProps {
  show: boolean;
  /** Called to close the sheet. */
  toggleShow: () => void;
}

export function ChangeLanguageModal({ show, toggleShow }: ChangeLanguageModalProps) {
  const active = useLang();
  const queries = useQueryClient();
  return (
    <Sheet state={{ show, onClose: toggleShow }} title={strings.selectLanguage}>
      <View accessibilityRole="radiogroup" aria-label={strings.selectLanguage}>
        {languages.map((language, index) => (
          <Fragment key={language.code}>
            {index ? <RowSeparator marginValue={8} /> : null}
            <View {...recordedAs('Language Selected')}>
              <RadioRow
                gestureHandler
                icon={<SvgMarkup xml={language.flag} width={36} height={24} />}
                label={language.code === 'ar' ? strings.arabic : strings.english}
                size={25}
                variant="checkBlueColor"
                isChosen={language.code === active}
                onPress={() => void switchFromSheet(language, queries, toggleShow)}
              />
            </View>
          </Fragment>
        ))}
      </View>
    </Sheet>
  );
}
