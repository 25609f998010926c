import { useEffect, useState } from 'react';
import { Pressable, View } from 'react-native';
import { height, useCustomInsets, width } from '@/foundation/sizing';
import { storage } from '@/foundation/storage';
import { strings } from '@/foundation/strings';
import { ChangeLanguageModal } from '@/ui-kit/language/ChangeLanguageModal';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { LaterScreen } from '@/ui-kit/states/LaterScreen';

/** Holds the language row until the rest of the tab is built around it. */
export default function MoreTab() {
  const { top } = useCustomInsets();
  const [isChoosing, setIsChoosing] = useState(false);
  useEffect(() => {
    // The change of language has led back here; the next start begins at home.
    storage.set('navigateToMoreTab', 'false');
  }, []);
  return (
    <View style={{ flex: 1, paddingTop: top }}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={strings.selectLanguage}
        onPress={() => setIsChoosing(true)}
        style={{ minHeight: height(56), justifyContent: 'center', paddingHorizontal: width(16) }}
      >
        <Row style={{ justifyContent: 'space-between' }}>
          <AppText size={17}>{strings.selectLanguage}</AppText>
          <AppText size={15} variant="fontGrey">
            {strings.getLanguage() === 'ar' ? strings.arabic : strings.english}
          </AppText>
        </Row>
      </Pressable>
      <LaterScreen />
      <ChangeLanguageModal show={isChoosing} toggleShow={() => setIsChoosing(false)} />
    </View>
  );
}
