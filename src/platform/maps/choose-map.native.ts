import { ActionSheetIOS, Linking } from 'react-native';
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
  ActionSheetIOS.showActionSheetWithOptions(
    {
      title: point.title,
      options: [...choices.map(({ name }) => name), arabic ? 'إلغاء' : 'Cancel'],
      cancelButtonIndex: choices.length,
    },
    (index) => {
      const chosen = choices[index];
      if (chosen) void openLink(chosen.url);
    },
  );
}

export async function chooseMap(point: MapPoint) {
  if (isIos) await chooseOnIos(point);
  else if (!(await openLink(anyMap(point)))) await openLink(googleMaps(point));
}
