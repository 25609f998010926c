import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { recordedAs, report } from '@/foundation/analytics';
import { signInEvents } from '@/foundation/analytics/events/sign-in';
import { useLang } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { height, phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useKeyboardHeight } from '@/platform/keyboard';
import { TextButton } from '@/sign-in/login/TextButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { SearchField } from '@/ui-kit/inputs/SearchField';
import { AppList } from '@/ui-kit/lists/AppList';
import { type ListHandle } from '@/ui-kit/lists/list-types';
import { ModalHeader } from '@/ui-kit/sheets/ModalHeader';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { type Country } from './country';
import { CountryRow } from './CountryRow';
import { type NationaltyRecord } from './nationalties';
import { searchCountries } from './search-countries';
import { useCountries } from './use-countries';

interface CountryListProps {
  onCountry: (country: Country) => void;
  onClose: () => void;
}

export function CountryList({ onCountry, onClose }: CountryListProps) {
  const language = useLang();
  const { bottom } = useCustomInsets();
  const keyboard = useKeyboardHeight();
  const { countries, isLoading, hasFailed, tryAgain } = useCountries();
  const [text, setText] = useState('');
  const list = useRef<ListHandle>(null);
  const search = (wanted: string) => {
    setText(wanted);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };

  const choose = ({ alpha_2_code, dial_code, names }: NationaltyRecord) => {
    const name = names[language];
    report(signInEvents.countryChosen, { name });
    onCountry({ cca2: alpha_2_code, callingCode: [dial_code.slice(1)], name });
  };

  return (
    <View style={styles.column}>
      <VariantView variant="Gray01" style={styles.bar} />
      <ModalHeader title={strings.country_Region} onClose={onClose} />
      <SearchField autoCorrect placeholder={strings.searchACountry} onSearch={search} style={styles.search} />
      <View {...recordedAs('Country_Selected')} style={styles.list}>
        <AppList
          ref={list}
          data={searchCountries(countries, text)}
          renderItem={({ item }) => <CountryRow country={item} onPress={() => choose(item)} />}
          keyExtractor={({ alpha_2_code }) => alpha_2_code}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          contentContainerStyle={{ paddingBottom: Math.max(keyboard, bottom) + down.edge }}
          ListNoDataComponent={
            isLoading || hasFailed ? null : (
              <AppText look="text" variant="GrayBase" textAlign="center" style={styles.nothing}>
                {strings.signInNoCountry}
              </AppText>
            )
          }
          ListFooterComponent={
            <>
              {isLoading ? <AppSpinner /> : null}
              {hasFailed ? (
                <View role="alert" style={styles.failure}>
                  <AppText look="text" variant="GrayBase" textAlign="center">
                    {strings.signInCountriesFailed}
                  </AppText>
                  <TextButton label={strings.tryAgain} onPress={tryAgain} />
                </View>
              ) : null}
            </>
          }
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { ...phoneWidth, flex: 1 },
  bar: {
    width: '10%',
    height: height(6),
    borderRadius: corner.round,
    marginVertical: height(10),
    alignSelf: 'center',
  },
  search: { margin: across.edge, marginTop: down.close, marginBottom: down.close },
  list: { flex: 1, paddingHorizontal: across.edge },
  failure: { paddingVertical: down.apart },
  nothing: { paddingVertical: height(48) },
});
