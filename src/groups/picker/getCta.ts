import { t } from '../../i18n/t';
import type { Group } from '../../messaging/groups/group';
import { normalizeGroupName } from '../../messaging/groups/members/groupTitle';
import type { User } from '../../people/users';

/** What comes of the people picked. */
export type PickerResult =
  | { type: 'user'; user: User }
  | { type: 'existingGroup'; groupId: string }
  | { type: 'newGroup'; userUids: readonly string[] };

export interface PickerCta {
  title: string;
  result: PickerResult;
}

/** What the button offers: a chat with one friend, the group that these friends are, or a new one. */
export function getCta(
  selection: readonly string[],
  friends: Readonly<Record<string, User>>,
  existingGroup: Group | undefined,
): PickerCta | undefined {
  const [first, second] = selection;
  if (!first) return undefined;
  if (!second) {
    const user = friends[first];
    return user && { title: t('chat_with_user', { name: user.first_name }), result: { type: 'user', user } };
  }
  if (!existingGroup) {
    return { title: t('new_group'), result: { type: 'newGroup', userUids: selection } };
  }
  const name = normalizeGroupName(existingGroup.name);
  return {
    title: name ? t('open_named_group', { name }) : t('open_group'),
    result: { type: 'existingGroup', groupId: existingGroup.id },
  };
}
