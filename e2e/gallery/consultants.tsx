/*
 * Draws one page of fetched consultants as cards, with fields overridden so that states which
 * seldom meet in real data stand next to each other. Language, store direction and the HTTP client
 * are set while the module loads, because the request and the conversion to card items depend on
 * them. The page component fetches once, passes the records through the state builder and lays the
 * result out in one or two columns.
 */
import '@/foundation/strings/feature-texts';
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { ConsultantCard } from '@/shared/consultant-card/ConsultantCard';
import { asCardItem, type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { type PagedConsultant } from '@/server/consultants';
import { getPaginatedConsultants } from '@/server/consultants/search';
import { useIsBigScreen, width } from '@/foundation/sizing';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { loadFonts } from '@/platform/fonts';
import { configureAxios } from '@/server/client';

const query = new URLSearchParams(location.search);
const language = query.get('lang') === 'en' ? 'en' : 'ar';
void loadFonts();
strings.setLanguage(language);
store.dispatch({ type: 'set-language-rtl', payload: language === 'ar' });
configureAxios();

/**
 * These two go in as the last argument of asCardItem, so the same record can be shown with an
 * amount of 15 and with none.
 */
const member = { amount: 15, hasFreeSession: false };
const nobody = { amount: 0, hasFreeSession: false };

const long = {
  en: 'Dr. Abdulrahman Abdulaziz Al-Abdulmohsen Al-Qahtani',
  ar: 'د. عبدالرحمن بن عبدالعزيز بن عبدالمحسن آل عبدالمحسن القحطاني',
};

/** The same people in the states that a list brings together. */
function states(records: PagedConsultant[]): ConsultantCardItem[] {
  // Seven records are needed for the nine cards below; the request asks for twelve. The ! marks
  // only quiet the type checker and do not guard against a shorter answer.
  const [a, b, c, d, e, f, g] = records.map((one) => asCardItem(one, language, nobody));
  // The flag is switched off on a copy before conversion, leaving the fetched record as it was.
  // Positions 5 and 6 are the same people as f and g, who therefore appear twice.
  const asMember = (at: number) =>
    asCardItem({ ...records[at]!, canOffer50PercentDiscount: false }, language, member);
  return [
    a!,
    {
      ...b!,
      badge: {
        backgroundColor: '#FFF4E5',
        color: '#B76E00',
        text: language === 'en' ? 'In demand' : 'الأكثر طلبًا',
      },
    },
    { ...c!, displayName: long[language], profile_image: '', isHalvioPlus: true },
    { ...d!, showNotify: true, nearestIdleTime: strings.none },
    { ...e!, showNotify: true, subscribed: true, nearestIdleTime: strings.none },
    asMember(5),
    { ...asMember(6), isHalvioPlus: true, showFreeSession: true },
    { ...f!, rating: 0, totalRates: 0, badge: null, profile_image: 'http://127.0.0.1:4177/missing.jpg' },
    {
      ...g!,
      totalRates: 0,
      badge: {
        backgroundColor: '#E9EDFE',
        color: '#3652C5',
        text: language === 'en' ? 'New here' : 'انضم حديثًا',
      },
    },
  ];
}

function Cards() {
  // Stays empty until the answer comes, and also after a failed request, which is just logged.
  // Cards are keyed by position, which stays unique although two people appear twice.
  const [items, setItems] = useState<ConsultantCardItem[]>([]);
  const { isBigScreen, screenWidth } = useIsBigScreen();
  useEffect(() => {
    getPaginatedConsultants({ page: 1, listKey: 'specialists-list', isDoctors: false, limit: 12 }).then(
      ({ data }) => setItems(states(data)),
      (failure: unknown) => console.error(failure),
    );
  }, []);
  // Three gaps of 16 are taken off before halving. On a screen of 1000, with width(n) equal to n,
  // a cell is (1000 - 48) / 2 = 476; two cells and the side paddings take 984, and space-between
  // leaves 16 in the middle.
  const cell = isBigScreen ? { width: (screenWidth - width(48)) / 2 } : { width: '100%' as const };
  return (
    <View style={[styles.page, isBigScreen && styles.columns]}>
      {items.map((item, at) => (
        <View key={at} style={cell}>
          <ConsultantCard item={item} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { width: '100%', paddingHorizontal: width(16), backgroundColor: '#FBFBFC' },
  columns: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});

registerRootComponent(() => (
  <Provider store={store}>
    <Cards />
  </Provider>
));
