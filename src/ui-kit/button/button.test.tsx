import { fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { renderIn } from '@/ui-kit/testing';
import { AppButton, type AppButtonProps } from './AppButton';
import { callNumber } from './call-number';
import { NumberItem } from './NumberItem';

const mockDial = jest.fn();
const mockShowAlert = jest.fn();
jest.mock('@/platform/links', () => ({ dial: (number: string) => mockDial(number) }));
jest.mock('@/platform/alert', () => ({ showAlert: (title: string) => mockShowAlert(title) }));

const colors = {
  backgroundColor: 'rgb(0, 0, 1)',
  loadingBackgroundColor: 'rgb(0, 0, 2)',
  inActiveBackgroundColor: 'rgb(0, 0, 3)',
};

test.each<[string, AppButtonProps, string, string, number]>([
  ['enabled', { enabled: true }, 'Pay', colors.backgroundColor, 1],
  ['disabled unless it is told otherwise', {}, 'Pay', colors.inActiveBackgroundColor, 0],
  ['loading', { enabled: true, isLoading: true }, 'Paying', colors.loadingBackgroundColor, 0],
])('a button that is %s', (_, props, name, background, presses) => {
  const onPress = jest.fn();
  renderIn(
    'en',
    <AppButton btnText="Pay" loadingBtnText="Paying" {...colors} {...props} onPress={onPress} />,
  );
  const button = screen.getByRole('button', { name });
  fireEvent.click(button);
  expect(onPress).toHaveBeenCalledTimes(presses);
  expect(getComputedStyle(button).backgroundColor).toBe(background);
});

test('a leading icon stands before the label; while loading an indicator of one kind takes its place', () => {
  const { rerender } = renderIn('ar', <AppButton btnText="ادفع" />);
  expect(document.querySelector('svg')?.style.marginLeft).toBe('8px');
  rerender(<AppButton btnText="ادفع" hideSvgIcon />);
  expect(document.querySelector('svg')).toBeNull();
  rerender(<AppButton btnText="ادفع" hideSvgIcon isLoading />);
  expect(screen.getAllByRole('progressbar')).toHaveLength(1);
  rerender(<AppButton btnText="ادفع" hideSvgIcon isLoading loadingComponent={() => <Text>…</Text>} />);
  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(screen.getByText('…')).toBeTruthy();
});

test('a public number has its name in the language of the app and is dialled with a tap', () => {
  const entry = { nameAr: 'الطوارئ', nameEn: 'Emergency', number: 937 };
  mockDial.mockResolvedValue(true);
  renderIn('ar', <NumberItem number={entry} />);
  expect(screen.queryByText('Emergency')).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: /الطوارئ/ }));
  expect(mockDial).toHaveBeenCalledWith('937');
});

test.each([
  ['calls', true, false, 0],
  ["can't call", false, false, 1],
  ["can't call, and was told to try anyway", false, true, 0],
])('a device that %s', async (_, opens, force, alerts) => {
  mockDial.mockResolvedValue(opens);
  await callNumber(937, force);
  expect(mockShowAlert).toHaveBeenCalledTimes(alerts);
});
