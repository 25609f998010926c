import { useRoute } from '@react-navigation/native';
import { renderHook } from '@testing-library/react';
import { type Context, type ReactNode } from 'react';
import {
  ProgramDetailsContext,
  ProgramsContext,
  useProgramDetailsContext,
  useProgramsContext,
} from './contexts';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useRoute: jest.fn(),
}));

function read<Value, Result>(Given: Context<Value>, value: object, use: () => Result) {
  const wrapper = ({ children }: { children: ReactNode }) => <Given value={value as Value}>{children}</Given>;
  return renderHook(use, { wrapper }).result.current;
}

test('a list reads the entry that is named like its tab', () => {
  jest.mocked(useRoute).mockReturnValue({ key: 'k', name: 'joined-programs' });
  const lists = { 'new-programs': 'all', 'joined-programs': 'mine' };
  expect(read(ProgramsContext, lists, useProgramsContext)).toBe('mine');
});

test('the details of a program give the part that is asked for', () => {
  const value = { programQuery: { data: 'program' }, programSubscriptionQuery: { data: 'joined' } };
  const readDetails = (use: () => unknown) => read(ProgramDetailsContext, value, use);
  expect(readDetails(() => useProgramDetailsContext({ onlyProgram: true }))).toBe('program');
  expect(readDetails(() => useProgramDetailsContext({ onlySubscription: true }))).toBe('joined');
  expect(readDetails(() => useProgramDetailsContext({ callback: Object.keys }))).toEqual(Object.keys(value));
  expect(readDetails(() => useProgramDetailsContext())).toBe(value);
});
