import { generateContactInitials, generateUserInitials } from '../../core/initials';

interface UserFace {
  first_name?: string | null;
  last_name?: string | null;
  profile_picture_url?: string | null;
}

interface ContactFace {
  name?: string;
  image?: { uri?: string };
}

/** Whom an avatar shows: a user's record or an entry of the address book. */
export type AvatarPerson = UserFace | ContactFace;

type Initials = NonNullable<ReturnType<typeof generateUserInitials>>;

export interface AvatarFace {
  picture?: string;
  /** Stands in for a picture; missing for somebody without a name. */
  initials?: Initials;
}

const isUser = (person: AvatarPerson): person is UserFace =>
  'profile_picture_url' in person || 'first_name' in person;

export function getAvatarFace(person: AvatarPerson): AvatarFace {
  const initials = isUser(person) ? generateUserInitials(person) : generateContactInitials(person);
  const userPicture = isUser(person) ? person.profile_picture_url : undefined;
  const contactPicture = 'image' in person ? person.image?.uri : undefined;
  return {
    picture: userPicture || contactPicture,
    initials: initials?.twoInitialsTogether ? initials : undefined,
  };
}
