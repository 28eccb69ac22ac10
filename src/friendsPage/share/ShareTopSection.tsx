/*
 * Shows the ways of inviting friends from other apps under a heading, as a sideways scrolling row
 * or as a grid. The kinds are worked out once, reported as an impression and turned into tiles,
 * and both layouts show the same tiles. A press goes with the tile's position to
 * `useShareActions`, whose `loading` comes back to mark the tile that is busy.
 */
import { memo, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import type { InviteLinkAction } from '../../sharing/generateInviteLink';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { BrivetText } from '../../ui/text/BrivetText';
import { SectionHeader } from '../lists/List';
import { prominentFindFriendsLinkTypes } from '../remoteValues';
import { listShareKinds } from './listShareKinds';
import { getShareLabel, ShareIcon } from './ShareIcon';
import { type ShareSectionProps, useShareActions } from './useShareActions';

/**
 * Six tiles make ceil(6 / 4) = 2 rows, from the slices 0 to 4 and 4 to 8; the second holds only
 * two, which `space-between` pushes to its ends.
 */
const COLUMNS = 4;

/** The apps in which most friends are found. */
export const ShareTopSection = memo(function ShareTopSection({
  onboarding,
  onImpression,
  onShared,
}: ShareSectionProps) {
  // Kept from the first render, so that a later change of the remote values or of `onboarding`
  // neither moves the tiles nor shifts the positions that are logged.
  const [kinds] = useState(() => listShareKinds(prominentFindFriendsLinkTypes(), onboarding));
  useEffect(() => onImpression(kinds.join()), [onImpression, kinds]);
  const { loading, press } = useShareActions({ onboarding, onShared, source: 'find_from_other_apps' });

  const tiles = kinds.map((kind, index) => (
    <PlatformItem
      key={kind}
      kind={kind}
      isLoading={kind === loading}
      onPress={() => press(kind, index + 1)}
    />
  ));
  // `listShareKinds` puts these two before all platforms, so the first entry tells whether either
  // is there. An empty list falls to the grid, which then has no rows.
  const isRow = kinds[0] === 'CopyLink' || kinds[0] === 'QRCode';
  return (
    <View>
      <SectionHeader text={t('find_friends_from_other_apps')} />
      {isRow ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={styles.row}
          contentContainerStyle={styles.rowContent}
        >
          {tiles}
        </ScrollView>
      ) : (
        <View style={styles.grid}>
          {Array.from({ length: Math.ceil(tiles.length / COLUMNS) }, (_, row) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: rows have no identity of their own
            <View key={row} style={styles.gridRow}>
              {tiles.slice(row * COLUMNS, (row + 1) * COLUMNS)}
            </View>
          ))}
        </View>
      )}
    </View>
  );
});

interface PlatformItemProps {
  kind: InviteLinkAction;
  isLoading: boolean;
  onPress: () => void;
}

const PlatformItem = ({ kind, isLoading, onPress }: PlatformItemProps) => (
  <HapticPressable accessibilityRole="button" onPress={onPress} style={styles.tile}>
    <ShareIcon kind={kind} isLoading={isLoading} />
    <BrivetText
      weight={600}
      fontSize={13}
      lineHeight={18}
      textAlign="center"
      numberOfLines={1}
      style={styles.label}
    >
      {getShareLabel(kind, true)}
    </BrivetText>
  </HapticPressable>
);

/**
 * Row and grid start alike: -16 + 24 leaves 8 points from the column, the same as the grid's
 * padding.
 */
const styles = StyleSheet.create({
  // To the edges of the page, beyond its column.
  row: { marginHorizontal: -16, marginBottom: 8 },
  rowContent: { paddingHorizontal: 24, paddingVertical: 2, gap: 12 },
  grid: { marginBottom: 8, paddingHorizontal: 8, gap: 16 },
  gridRow: { flexDirection: 'row', justifyContent: 'space-between' },
  tile: { width: 68, alignItems: 'center', gap: 5 },
  label: { letterSpacing: -0.25 },
});
