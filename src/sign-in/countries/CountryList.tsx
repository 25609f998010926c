import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  AdjustEvents,
  AnalyticsLogEvent,
  recordedAs,
  sessionRecorder,
  SetAnalyticsLogEvent,
  webengage,
} from '@/foundation/analytics';
import { useLang } from '@/foundation/language';
import { height, phoneWidth, useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useKeyboardHeight } from '@/platform/keyboard';
import { TextButton } from '@/sign-in/login/TextButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppList } from '@/ui-kit/lists/AppList';
import { type ListHandle } from '@/ui-kit/lists/list-types';
import { AppText } from '@/ui-kit/text/AppText';
import { type Country } from './country';
import { CountryHeader } from './CountryHeader';
import { CountryRow } from './CountryRow';
import { CountrySearch } from './CountrySearch';
import { type NationaltyRecord } from './nationalties';
import { searchCountries } from './search-countries';
import { useCountries } from './use-countries';

function report(name: string) {
  webengage.track('Country Selected', { 'Country Name': name });
  sessionRecorder.event('Country Selected', { Country_Name: name });
  SetAnalyticsLogEvent(AnalyticsLogEvent.country_selected, { Country_Name: name });
  AdjustEvents.Country_Selected({ 'Country Name': name });
}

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
    report(name);
    onCountry({ cca2: alpha_2_code, callingCode: [dial_code.slice(1)], name });
  };

  return (
    <View style={styles.column}>
      <CountryHeader onClose={onClose} />
      <CountrySearch text={text} onText={search} />
      <View {...recordedAs('Country_Selected')} style={styles.list}>
        <AppList
          ref={list}
          data={searchCountries(countries, text)}
          renderItem={({ item }) => <CountryRow country={item} onPress={() => choose(item)} />}
          keyExtractor={({ alpha_2_code }) => alpha_2_code}
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          contentContainerStyle={{ paddingBottom: Math.max(keyboard, bottom) + height(16) }}
          ListNoDataComponent={
            isLoading || hasFailed ? null : (
              <AppText size={15} variant="GrayBase" textAlign="center" style={styles.nothing}>
                {strings.signInNoCountry}
              </AppText>
            )
          }
          ListFooterComponent={
            <>
              {isLoading ? <AppSpinner /> : null}
              {hasFailed ? (
                <View role="alert" style={styles.failure}>
                  <AppText size={15} variant="GrayBase" textAlign="center">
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
  column: {
    flex: 1,
    ...phoneWidth,
    paddingHorizontal: width(16),
  },
  list: { flex: 1 },
  failure: { paddingVertical: height(24) },
  nothing: { paddingVertical: height(48) },
});
