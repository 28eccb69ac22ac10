import { t } from '../../../i18n/t';

/** Names of blanks only are none. */
export const normalizeGroupName = (name: string | null | undefined) => name?.trim() || null;

export const hasGroupNameChanged = (a: string | null | undefined, b: string | null | undefined) =>
  normalizeGroupName(a) !== normalizeGroupName(b);

/** "compact" is for places with room for a few words. */
export type GroupTitleVariant = 'default' | 'compact';

/** What a group without a name is called, after the first names of its members. */
export function defaultGroupTitle(firstNames: readonly string[], variant: GroupTitleVariant = 'default') {
  const keyed = firstNames.map((name) => ({ name, key: name.toLowerCase() }));
  const sorted = keyed.sort((a, b) => (a.key < b.key ? -1 : Number(a.key > b.key)));
  const [name1, name2, name3] = sorted.map(({ name }) => name);
  const count = firstNames.length;
  if (name1 === undefined || name2 === undefined) return t('fallback_group_title');
  if (name3 === undefined) return t('two_member_group_title', { name1, name2 });
  if (variant === 'compact') return t('compact_multiple_member_group_title', { count });
  if (count === 3) return t('three_member_group_title', { name1, name2, name3 });
  return t('four_or_more_member_group_title', { name1, name2, count: count - 2 });
}
