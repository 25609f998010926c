import { act, fireEvent, screen } from '@testing-library/react';
import { View } from 'react-native';
import { MoreContext } from './more-context';
import { strings } from '@/foundation/strings';
import * as clipboard from '@/platform/clipboard';
import { renderIn } from '@/ui-kit/testing';
import { PatientProfileItem, type PatientProfileItemProps } from './PatientProfileItem';

const row = (props: PatientProfileItemProps) => renderIn('en', <PatientProfileItem {...props} />).container;

test.each<[PatientProfileItemProps, string]>([
  [{ numberOverSvg: 150 }, '150'],
  [{ numberOverSvg: 0 }, ''],
  [{ notification: true, numberOverSvg: 99 }, '99'],
  [{ notification: true, numberOverSvg: 100 }, '+99'],
  [{ notification: true, numberOverSvg: -1 }, ''],
  [{ textSideValue: 0 }, ''],
  [{ textSideValue: 0, textSideContainerStyle: {} }, '0'],
  [{ textSideValue: '5', isLoadingSideValue: true }, ''],
  [{ textSideValue: '5', isLoadingSideValue: true, textSideContainerStyle: {} }, '5'],
])('a row with %j says “%s”', (props, text) => {
  expect(row(props).textContent).toBe(text);
});

test('offline, the More tab stops the row, but not its trailing icon, nor rows that need no connection', () => {
  const btnAction = jest.fn();
  const chevron = '<svg viewBox="0 0 1 1"/>';
  const inMore = (isOffline: boolean, props?: PatientProfileItemProps) => {
    const view = renderIn(
      'ar',
      <MoreContext value={() => isOffline || undefined}>
        <PatientProfileItem firstText="المحفظة" secondSvg={chevron} btnAction={btnAction} {...props} />
      </MoreContext>,
    );
    fireEvent.click(screen.getByRole('button', { name: 'المحفظة' }));
    const presses = btnAction.mock.calls.length;
    fireEvent.click(view.container.querySelector('button[aria-hidden], [role="button"][aria-hidden]')!);
    const pressesOfIcon = btnAction.mock.calls.length - presses;
    btnAction.mockClear();
    view.unmount();
    return [presses, pressesOfIcon];
  };
  expect(inMore(false)).toEqual([1, 1]);
  expect(inMore(true)).toEqual([0, 1]);
  expect(inMore(true, { checkInternet: false })).toEqual([1, 1]);
});

test('a second press while it says “copied” copies nothing, and a refusal shows nothing', async () => {
  jest.useFakeTimers();
  const setText = jest.spyOn(clipboard, 'setText').mockResolvedValue(true);
  row({ firstText: 'Number', secondText: 'HV-1', textToCopy: 'HV-1', secondSvg: <View /> });
  const copy = () =>
    act(async () => {
      fireEvent.click(screen.getByRole('button', { name: strings.copy }));
      fireEvent.click(screen.getByRole('button', { name: strings.copy }));
    });
  await copy();
  await copy();
  expect(setText.mock.calls).toEqual([['HV-1']]);
  expect(screen.getByText(strings.copied)).toBeTruthy();
  act(() => jest.advanceTimersByTime(2000));
  setText.mockResolvedValue(false);
  await copy();
  expect(setText).toHaveBeenCalledTimes(2);
  expect(screen.queryByText(strings.copied)).toBeNull();
});
