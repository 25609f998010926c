import { act, fireEvent, screen } from '@testing-library/react';
import { renderIn } from '@/ui-kit/testing';
import { AppInput, type AppInputProps } from './AppInput';
import { AppInputButton } from './AppInputButton';
import { AppKeyboardAvoiding } from './AppKeyboardAvoiding';

let mockKeyboard = 0;
jest.mock('@/platform/keyboard', () => ({ useKeyboardHeight: () => mockKeyboard }));

test.each<[AppInputProps, string]>([
  [{ label: 'Name', required: true }, 'Name(optional)'],
  [{ label: 'Name', required: true, optionalText: 'a nickname' }, 'Name(a nickname)'],
  [{ label: 'Name' }, 'Name'],
  [{ required: true }, ''],
  [{ label: 'Name', error: 'Too short' }, 'NameToo short'],
])('around the field of %j stands %j', (props, text) => {
  expect(renderIn('en', <AppInput {...props} />).container.textContent).toBe(text);
});

test.each<[AppInputProps['keyboardType'], string, string]>([
  ['number-pad', '٠٥٥۱۲ 3', '05512 3'],
  ['decimal-pad', '١٢٫٥', '12.5'],
  ['default', 'غرفة ٣', 'غرفة ٣'],
])('on the keyboard %s, %s arrives as %s', (keyboardType, typed, text) => {
  const onChangeText = jest.fn();
  renderIn('ar', <AppInput label="القيمة" {...{ keyboardType, onChangeText }} />);
  fireEvent.change(screen.getByLabelText('القيمة'), { target: { value: typed } });
  expect(onChangeText).toHaveBeenCalledWith(text);
});

test('a field has one line and its error, and the caller’s properties for the text field count more', () => {
  renderIn('en', <AppInput label="Code" error="Wrong code" multiline autoCorrect />);
  const field = screen.getByRole('textbox', { name: 'Code', description: 'Wrong code' });
  expect([field.tagName, field.getAttribute('autocorrect')]).toEqual(['INPUT', 'on']);
});

test('a chooser shows its value, or the words that ask for one', () => {
  const onPress = jest.fn();
  const { rerender } = renderIn(
    'en',
    <AppInputButton titleText="Date" placeHolder="Choose" onPress={onPress} />,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Date, Choose' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  rerender(<AppInputButton titleText="Date" placeHolder="Choose" dataText="1 May" />);
  fireEvent.click(screen.getByRole('button', { name: 'Date, 1 May' }));
});

test('a form scrolls to its end once each time the keyboard opens', () => {
  jest.useFakeTimers();
  const scroll = jest.fn();
  Element.prototype.scroll = scroll;
  const form = <AppKeyboardAvoiding enabledScrollDown />;
  const { rerender, unmount } = renderIn('en', form);
  const type = (height: number, time: number) => {
    mockKeyboard = height;
    rerender(<AppKeyboardAvoiding enabledScrollDown />);
    act(() => void jest.advanceTimersByTime(time));
  };
  type(300, 149);
  expect(scroll).not.toHaveBeenCalled();
  type(320, 1000);
  expect(scroll).toHaveBeenCalledTimes(1);
  type(0, 1000);
  type(300, 10);
  unmount();
  jest.runAllTimers();
  expect(scroll).toHaveBeenCalledTimes(1);
});
