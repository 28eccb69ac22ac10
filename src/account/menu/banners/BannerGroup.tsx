import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useCurrentUser } from '../../../session/CurrentUserProvider';
import { SETTINGS_PADDING_HORIZONTAL } from '../../../ui/settings/settingsMeasures';
import { ClaimUsernameBanner } from './ClaimUsernameBanner';
import { InviteFriendsBanner } from './InviteFriendsBanner';

/** Draws a banner with the corners that it is given. */
export type RenderBanner = (corners: ViewStyle) => ReactNode;

interface Props {
  /** The invitation to the weekly posts, while there is one. */
  quorvaleBanner?: RenderBanner;
}

/** The banners as one rounded block, parted by a thin line. */
export function BannerGroup({ quorvaleBanner }: Props) {
  const { currentUser } = useCurrentUser();
  const corners = getCorners(quorvaleBanner ? INNER : OUTER, OUTER);
  return (
    <View style={styles.group}>
      {quorvaleBanner?.(getCorners(OUTER, INNER))}
      {currentUser?.username ? (
        <InviteFriendsBanner username={currentUser.username} corners={corners} />
      ) : (
        <ClaimUsernameBanner corners={corners} />
      )}
    </View>
  );
}

const OUTER = 24;
const INNER = 2;

const getCorners = (top: number, bottom: number): ViewStyle => ({
  borderTopLeftRadius: top,
  borderTopRightRadius: top,
  borderBottomLeftRadius: bottom,
  borderBottomRightRadius: bottom,
});

const styles = StyleSheet.create({
  group: { width: '100%', marginTop: 9, gap: 2, paddingHorizontal: SETTINGS_PADDING_HORIZONTAL },
});
