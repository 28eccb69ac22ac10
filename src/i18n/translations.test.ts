import { en } from './en';
import type { PluralForms, TextKey } from './textTypes';
import { translations } from './translations';

const formsOf = (entry: string | PluralForms) =>
  typeof entry === 'string' ? [entry] : [entry.one, entry.other];
const placeholdersOf = (text: string) => (text.match(/\{\{.*?\}\}/g) ?? []).sort();

test.each(Object.keys(translations))('the texts in "%s" fit the places of the English ones', async (code) => {
  const texts = (await translations[code]?.()) ?? {};
  for (const [key, entry] of Object.entries(texts)) {
    const [english = ''] = formsOf(en[key as TextKey]);
    for (const text of formsOf(entry)) {
      // Named by key, so that a failure tells which text to mend.
      expect([key, placeholdersOf(text)]).toEqual([key, placeholdersOf(english)]);
      // A text that follows a number brings its own space.
      expect([key, text.startsWith(' ')]).toEqual([key, english.startsWith(' ')]);
    }
  }

  const all = { ...en, ...texts };
  // The sentence is cut at this word to highlight it.
  expect(all.this_helps_keep_your_account_secure.split(all.secure)).toHaveLength(2);
  // Each line is shown as a paragraph.
  expect(all.account_visibility_explanation.split('\n')).toHaveLength(2);
  // What people have to type to delete their account is compared with what they typed, trimmed.
  expect(all.delete_caps).toBe(all.delete_caps.trim().toUpperCase());
});

test('a French text keeps its marks on the line of their word', async () => {
  const texts = Object.values((await translations.fr?.()) ?? {}).flatMap(formsOf);
  // With a plain space, the line could break there. A smiley is no mark.
  expect(texts.filter((text) => / ([!?;»]|:(?!\())|« /.test(text))).toEqual([]);
});
