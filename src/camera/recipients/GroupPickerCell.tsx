/*
 * Shows a group in the same cell as a friend, with the group's compact title as the first name and
 * its avatar drawn in place of a profile picture.
 */
import { type ComponentProps, useCallback } from 'react';
import { SelectableFriendCell } from '../../friends/SelectableFriendCell';
import { GroupAvatar } from '../../messaging/groups/members/GroupAvatar';
import { useGroupTitle } from '../../messaging/groups/members/useGroupTitle';

type Props = Omit<
  ComponentProps<typeof SelectableFriendCell>,
  'cellType' | 'firstName' | 'lastName' | 'profilePictureUrl' | 'renderPicture'
>;

/** A group among the friends to send to. */
export function GroupPickerCell(cell: Props) {
  const { id } = cell;
  // Stays the same function until the id changes, so it gives the cell no reason to render anew.
  const renderPicture = useCallback((diameter: number) => <GroupAvatar groupId={id} size={diameter} />, [id]);
  return (
    <SelectableFriendCell
      {...cell}
      cellType="group"
      firstName={useGroupTitle(id, 'compact')}
      renderPicture={renderPicture}
    />
  );
}
