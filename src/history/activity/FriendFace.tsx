import useContactInfo from '../../friends/useContactInfo';
import { AvatarV2InnerCircle, type AvatarV2InnerCircleProps } from '../../ui/avatars/AvatarV2InnerCircle';

interface Props extends Pick<AvatarV2InnerCircleProps, 'innerCircleExactSize' | 'placeholderBgColor'> {
  uid: string;
}

/** A friend as the user's address book shows them, where it has a picture. */
export function FriendFace({ uid, ...circle }: Props) {
  const { face = {} } = useContactInfo(uid);
  return <AvatarV2InnerCircle {...circle} contactOrUser={face} />;
}
