/*
 * Lays out friends as a searchable grid under a search bar, with the caller's button floating over
 * the lower edge. The search text lives here, while the selection belongs to the caller and
 * changes through onPressFriend. The friends are first put into a lasting order and then filtered,
 * and the faces fade and glide as the result changes.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { dismissKeyboard } from '../../native/keyboard';
import type { User } from '../../people/users';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import { filterBySearch } from './filterBySearch';
import { SearchBar } from './SearchBar';
import { SelectableAvatar } from './SelectableAvatar';
import { useKeptOrder } from './useKeptOrder';

const fade = ['transparent', colors.BLACK80] as const;

interface Props {
  friends: readonly User[];
  selectedUids: readonly string[];
  onPressFriend: (uid: string) => void;
  /** Where there is nobody to pick. */
  emptyText: string;
  /** What can be done with those picked; it floats over the end of the grid. */
  button: ReactNode;
}

/** Friends to pick from, three in a row, and a search. Whom the search hides stays picked. */
export function FriendGrid({ friends, selectedUids, onPressFriend, emptyText, button }: Props) {
  // Added to the grid's end padding, the button's padding and the height of the fade alike. With
  // an inset of 34 they come to 122, 46 and 138, so the last row can be scrolled clear of the
  // button.
  const { bottom } = useDimensions().insets;
  const [search, setSearch] = useState('');
  // The order is kept over the full list, before the search cuts it down. Were it the other way
  // round, places would be given out by what was searched first.
  const found = filterBySearch(useKeptOrder(friends), search);
  // Keeps its identity as long as onPressFriend does, which lets the memoized avatars skip a
  // render when somebody else is picked.
  const press = useCallback(
    (uid: string) => {
      dismissKeyboard();
      onPressFriend(uid);
    },
    [onPressFriend],
  );
  // Taps on faces count while the keyboard is up, which is why the press puts it away itself. The
  // overlay lets touches through beside the button, so the faces under the fade can still be
  // pressed and scrolled.
  return (
    <View style={styles.page}>
      <SearchBar value={search} onChangeText={setSearch} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.page}
        contentContainerStyle={{ paddingBottom: 88 + bottom }}
      >
        {found.length === 0 ? (
          <BrivetText variant="body" weight={600} color="WHITE50" textAlign="center" style={styles.empty}>
            {search.trim() ? t('no_results_found') : emptyText}
          </BrivetText>
        ) : (
          <View style={styles.grid}>
            {found.map((friend) => (
              <Animated.View
                key={friend.uid}
                entering={FadeIn}
                exiting={FadeOut}
                layout={LinearTransition}
                style={styles.cell}
              >
                <SelectableAvatar
                  user={friend}
                  selected={selectedUids.includes(friend.uid)}
                  onPress={press}
                />
              </Animated.View>
            ))}
          </View>
        )}
      </ScrollView>
      <View pointerEvents="box-none" style={[styles.overlay, { paddingBottom: 12 + bottom }]}>
        <LinearGradient colors={fade} pointerEvents="none" style={[styles.fade, { height: 104 + bottom }]} />
        {button}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  empty: { padding: 32 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 32, paddingTop: 24, paddingHorizontal: 16 },
  cell: { width: `${100 / 3}%`, alignItems: 'center' },
  overlay: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingHorizontal: 24 },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
