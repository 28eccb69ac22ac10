// Stand-in: groups have no picture.
interface Props {
  groupId: string;
  size: number;
  /** Who comes first among the faces of a group without a picture. */
  primaryUserId?: string;
}

export const GroupAvatar = (_: Props) => null;
