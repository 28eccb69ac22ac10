/*
 * Checks the real emoji table against the app's own emoji validation, and the search against a few
 * known entries.
 */
import { isSingleEmoji } from '../../core/emoji';
import { getSkinTones, loadEmojiCatalogue, searchEmojis } from './emojiCatalogue';

test('every emoji on offer, in every skin tone, is one that the server takes', async () => {
  const all = (await loadEmojiCatalogue()).flatMap(({ emojis }) => emojis);
  expect(all.length).toBeGreaterThan(1500);
  const offered = all.flatMap(({ emoji, hasSkinTones }) => (hasSkinTones ? getSkinTones(emoji) : [emoji]));
  // Comparing the rejected ones with an empty list makes a failure print them.
  expect(offered.filter((emoji) => !isSingleEmoji(emoji))).toEqual([]);
});

test('finds emojis by the beginnings of words', async () => {
  const catalogue = await loadEmojiCatalogue();
  const find = (search: string) => searchEmojis(catalogue, search).map(({ emoji }) => emoji);
  // Capitals and extra spaces make no difference.
  expect(find(' Yell  heart')).toContain('💛');
  expect(find('yell heart')).not.toContain('❤️');
  expect(find('🔥')).toEqual(['🔥']);
  expect(find('qqq')).toEqual([]);
});
