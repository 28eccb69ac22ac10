/*
 * Shows avatars in each size, with the different kinds of faces, without a ring, and the image
 * component by itself. The samples are constants at the top, and the pictures come from an inline
 * drawing, so apart from the deliberately broken one no picture needs a network.
 */
import { type AvatarBadgeProps, AvatarV2 } from '../../ui/avatars/AvatarV2';
import { AvatarV2InnerCircle } from '../../ui/avatars/AvatarV2InnerCircle';
import type { AvatarPerson } from '../../ui/avatars/avatarFace';
import { type AvatarSize, OUTER_CIRCLE_SIZE_VARIANTS } from '../../ui/avatars/avatarSizes';
import { CelebBadgeForAvatar } from '../../ui/avatars/CelebBadgeForAvatar';
import { VectorDrawableBadgeForAvatar } from '../../ui/avatars/VectorDrawableBadgeForAvatar';
import { colors } from '../../ui/colors';
import { FadeInFastImage } from '../../ui/FadeInFastImage';
import { Section } from './Section';

const drawing =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><linearGradient id="a" x2="1" y2="1"><stop stop-color="#f97316"/><stop offset="1" stop-color="#4338ca"/></linearGradient><path fill="url(#a)" d="M0 0h100v100H0z"/><circle cx="50" cy="42" r="18" fill="#fde68a"/><path fill="#fde68a" d="M15 100c0-40 70-40 70 0z"/></svg>';
/**
 * The encoding is needed because the drawing contains "#", in its colours and in url(#a). Left as
 * it is, the first one would start the fragment of the address and cut the image off there.
 */
const picture = `data:image/svg+xml,${encodeURIComponent(drawing)}`;

/**
 * Object.keys returns plain strings, hence the cast. A size added to the table appears here
 * without further changes.
 */
const sizes = Object.keys(OUTER_CIRCLE_SIZE_VARIANTS) as AvatarSize[];
/**
 * Has no picture, so the avatar must make do with the name, which is in lower case on purpose to
 * show what becomes of it.
 */
const ada = { first_name: 'ada', last_name: 'okafor' };
/**
 * One entry for each kind of input a face can be made from. The keys serve only as React keys and
 * aren't shown. The broken picture points to a local port where normally nobody listens, so
 * loading fails, while the name next to it remains available.
 */
const people: Record<string, AvatarPerson> = {
  picture: { profile_picture_url: picture },
  'broken picture': { ...ada, profile_picture_url: 'https://localhost:1/none.jpg' },
  'one name': { first_name: 'Zoë', last_name: '' },
  emoji: { first_name: '🐙 Olga', last_name: 'Pim' },
  contact: { name: 'Mary Ann Smith' },
  nameless: { name: '' },
};

/**
 * The avatar calls this with the props meant for its badge, and spreading them on lets one
 * function serve all sizes.
 */
const celebBadge = (avatar: AvatarBadgeProps) => <CelebBadgeForAvatar {...avatar} />;
const heartBadge = (avatar: AvatarBadgeProps) => (
  <VectorDrawableBadgeForAvatar {...avatar} resourceName="ic_gold_heart" />
);

export function Avatars() {
  // Both lists of sizes use the same keys. That is fine, because React compares keys only within
  // one array, and each map makes its own.
  return (
    <>
      <Section title="Sizes">
        {sizes.map((size) => (
          <AvatarV2
            key={size}
            size={size}
            contactOrUser={ada}
            insetColor={colors.BACKGROUND}
            renderBadge={celebBadge}
          />
        ))}
        {sizes.map((size) => (
          <AvatarV2
            key={size}
            size={size}
            contactOrUser={people.picture}
            withBorderInGold
            insetColor={colors.BACKGROUND}
            renderBadge={heartBadge}
          />
        ))}
      </Section>
      <Section title="Faces">
        {Object.entries(people).map(([name, person]) => (
          <AvatarV2 key={name} contactOrUser={person} />
        ))}
        <AvatarV2 isLoading />
        <AvatarV2
          borderCustomColor={colors.RED}
          customVectorDrawable="ic_people"
          customVectorDrawableStyle={{ width: 24, height: 16, tintColor: colors.WHITE }}
        />
      </Section>
      <Section title="Without a ring">
        {[90, 49, 38, 24].map((diameter) => (
          <AvatarV2InnerCircle key={diameter} innerCircleExactSize={diameter} contactOrUser={ada} />
        ))}
      </Section>
      <Section title="Pictures">
        {(['cover', 'contain'] as const).map((contentFit) => (
          <FadeInFastImage
            key={contentFit}
            source={{ uri: picture }}
            contentFit={contentFit}
            style={{ width: 160, height: 100, borderRadius: 16, backgroundColor: colors.WHITE10 }}
          />
        ))}
      </Section>
    </>
  );
}
