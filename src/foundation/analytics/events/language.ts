/*
 * Builds the messages for a choice of language. `chosenAtStart` tells five services, `chosenLater`
 * only engagement, recording and the app, and `changed` only product.
 */
import { type EventTable } from '../report';

/**
 * Product is given `code`, while engagement, recording and the app are given `label`, which is an
 * English word for either language.
 */
type Chosen = { code: string; label: 'Arabic' | 'English' };

export const languageEvents = {
  chosenAtStart: ({ code, label }: Chosen) => [
    ['attribution', 'change_language_success'],
    ['product', 'change_language_success', { lang: code }],
    ['engagement', 'Language Selected', { 'Language Name': label }],
    ['recording', 'Language Selected', { Language_Name: label }],
    ['app', 'languageSelected', { Language_Name: label }],
  ],
  chosenLater: ({ label }: Pick<Chosen, 'label'>) => [
    ['engagement', 'Language Selected', { 'Language Name': label }],
    ['recording', 'Language Selected', { Language_Name: label }],
    ['app', 'languageSelected', { 'Language Name': label }],
  ],
  changed: ({ code }: Pick<Chosen, 'code'>) => [['product', 'app_lang', { lang: code }]],
} satisfies EventTable;
