import { Linking } from 'react-native';
import { showAlert } from '../alert';
import { isIos } from '../device';
import { openLink } from '../links';
import { isArabicText } from '../host-text';
import { type MapPoint } from './index';
import { anyMap, appleMaps, googleMaps, waze } from './map-links';

async function chooseOnIos(point: MapPoint) {
  const arabic = isArabicText(point.title ?? '');
  const hasWaze = await Linking.canOpenURL('waze://').catch(() => false);
  const choices = [
    { name: 'Google Maps', url: googleMaps(point) },
    { name: arabic ? 'خرائط Apple' : 'Apple Maps', url: appleMaps(point) },
    ...(hasWaze ? [{ name: 'Waze', url: waze(point) }] : []),
  ];
  // React Native's list of choices would end the app on an iPhone that folds.
  showAlert(point.title ?? '', undefined, [
    ...choices.map(({ name, url }) => ({ text: name, onPress: () => void openLink(url) })),
    { text: arabic ? 'إلغاء' : 'Cancel', style: 'cancel' },
  ]);
}

export async function chooseMap(point: MapPoint) {
  if (isIos) await chooseOnIos(point);
  else if (!(await openLink(anyMap(point)))) await openLink(googleMaps(point));
}
