import { cleanup, screen } from '@testing-library/react';
import { renderIn } from '@/ui-kit/testing';
import { AppText, type AppTextProps } from './AppText';

const mockConstants = { IsIos: false };
jest.mock('@/foundation/constants', () => ({
  get IsIos() {
    return mockConstants.IsIos;
  },
}));
jest.mock('@/platform/fonts', () => ({ fontFamily: (family: string) => family }));
jest.mock('@/foundation/sizing', () => {
  const double = (points: number) => points * 2;
  return { fontSize: double, width: double, height: double };
});

const styleOf = (language: 'ar' | 'en', props: AppTextProps) => {
  renderIn(language, <AppText {...props}>text</AppText>);
  return screen.getByText('text').style;
};

test.each([
  ['ar', 'android', { weight: '300' }, 'alfont_com_IBMPlexArabic-Light', 'normal', 'right'],
  ['en', 'android', { weight: '600' }, 'AirbnbCerealMedium', 'normal', 'left'],
  ['en', 'android', { forcedArabic: true }, 'alfont_com_IBMPlexArabic-Regular', 'normal', 'right'],
  ['en', 'android', { weight: 300, style: { fontWeight: 'bold' } }, 'AirbnbCerealBold', 'normal', 'left'],
  ['en', 'android', { style: { fontWeight: 'semibold' } }, '', 'normal', 'left'],
  ['ar', 'ios', { weight: '300' }, 'IBM Plex Arabic', '300', 'right'],
  ['en', 'ios', { forcedArabic: true }, 'Airbnb Cereal App', 'normal', 'right'],
] as const)('in %s on %s, %j is drawn in %s', (language, platform, props, family, weight, align) => {
  mockConstants.IsIos = platform === 'ios';
  const { fontFamily, fontWeight, textAlign } = styleOf(language, props as AppTextProps);
  expect([fontFamily.replaceAll('"', ''), fontWeight, textAlign]).toEqual([family, weight, align]);
});

test('the caller’s style counts more than names and language, and its font size is in design points too', () => {
  const { color, textAlign, fontSize } = styleOf('ar', {
    variant: 'BlueBase',
    textAlign: 'center',
    size: 15,
    style: [{ color: 'red', fontSize: 13 }, { textAlign: 'left' }],
  });
  expect([color, textAlign, fontSize]).toEqual(['rgb(255, 0, 0)', 'left', '26px']);
});

test('a look gives size, weight and line height, unless something more specific does', () => {
  mockConstants.IsIos = false;
  const look = (props: AppTextProps) => {
    const { fontSize, lineHeight, fontFamily } = styleOf('en', props);
    cleanup();
    return [fontSize, lineHeight, fontFamily];
  };
  expect(look({ look: 'text' })).toEqual(['30px', '45px', 'AirbnbCerealBook']);
  expect(look({ look: 'text', strong: true })).toEqual(['30px', '45px', 'AirbnbCerealMedium']);
  expect(look({ look: 'title', size: 20, weight: 'bold' })).toEqual(['40px', '60px', 'AirbnbCerealBold']);
  expect(look({ look: 'note', style: { lineHeight: 50 } })).toEqual(['26px', '50px', 'AirbnbCerealBook']);
  expect(look({ size: 15 })).toEqual(['30px', '', 'AirbnbCerealBook']);
});
