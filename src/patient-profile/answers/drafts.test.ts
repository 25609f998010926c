import { store } from '@/foundation/store';
import { draftOf, noteAnswers, notePage } from './drafts';

const signIn = (id: string) =>
  store.dispatch({ type: 'auth-user', payload: { access_token: '', user: { id } } });

test('each person has answers of their own, and nobody’s outlive the session', () => {
  signIn('a');
  noteAnswers('son', { sleep: 'often' });
  notePage('son', '7');
  noteAnswers('mother', { sleep: 'once' });
  noteAnswers('son', { support: ['family'] });
  expect(draftOf('son')).toEqual({ answers: { sleep: 'often', support: ['family'] }, page: '7' });
  expect(draftOf('mother').answers).toEqual({ sleep: 'once' });
  store.dispatch({ type: 'auth-reset' });
  signIn('a');
  expect(draftOf('son').answers).toEqual({});
});
