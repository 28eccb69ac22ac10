/*
 * Draws the chat header for a group that is still a draft: its members' avatars, its name and a
 * pencil to change it. The draft itself carries the mode, so tapping the name or pencil sets
 * isEditingName through changeDraftGroup, and the header then renders an input instead of the
 * name. While the group is being created, the name is dimmed, editing is disabled and a spinner
 * takes the pencil's place.
 */
import { useEffect, useMemo, useState } from 'react';
import { ActivityIndicator, StyleSheet, TextInput, View } from 'react-native';
import Animated, {
  FadeIn,
  FadeOut,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useFriends } from '../../friends/FriendsProvider';
import { t } from '../../i18n/t';
import { ChatHeader } from '../../messaging/ChatHeader';
import { defaultGroupTitle, normalizeGroupName } from '../../messaging/groups/members/groupTitle';
import { MemberAvatarCluster } from '../../messaging/groups/members/MemberAvatarCluster';
import { dismissKeyboard } from '../../native/keyboard';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { OpacityPressable } from '../../ui/buttons/OpacityPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { getLineHeight } from '../../ui/text/textMetrics';
import { changeDraftGroup, type DraftGroup } from '../draftGroup';
import { headerStyles } from './headerStyles';

const fadeIn = FadeIn.duration(200);
const fadeOut = FadeOut.duration(200);

const editName = () => changeDraftGroup({ isEditingName: true });
/**
 * Ends the editing without touching the stored name; what was typed lives only in DraftNameInput
 * and goes away with it.
 */
const keepName = () => changeDraftGroup({ isEditingName: false });

interface Props {
  /**
   * Null counts as a draft without members or a name that is neither edited nor being created.
   */
  draft: DraftGroup | null;
  onBack: () => void;
}

/** Names a group that isn't there yet, and lets the user call it something else. */
export function DraftGroupHeader({ draft, onBack }: Props) {
  const { isEditingName = false, isCreateInFlight = false, name = null, userUids } = draft ?? {};
  const { friends } = useFriends();
  // The fallback to an empty list sits inside the memo, as a new array among the dependencies
  // would rebuild the map on every render. A uid that isn't among the friends keeps its entry,
  // with undefined as its value.
  const users = useMemo(
    () => new Map((userUids ?? []).map((uid) => [uid, friends[uid]])),
    [userUids, friends],
  );
  // flatMap drops whoever has no first name or is no friend: 'Ada', undefined and 'Ben' give the
  // title just Ada and Ben. It stands in for a missing name and is also the input's placeholder.
  const defaultName = defaultGroupTitle([...users.values()].flatMap((user) => user?.first_name || []));
  const opacity = useSharedValue(1);
  // Dims the name to 0.7 while the group is being created, and brings it back to 1 if that ends
  // with the header still there.
  useEffect(() => {
    opacity.value = withTiming(isCreateInFlight ? 0.7 : 1, { duration: 300 });
  }, [opacity, isCreateInFlight]);
  const dimmed = useAnimatedStyle(() => ({ opacity: opacity.value }));

  const isSettled = !isEditingName && !isCreateInFlight;
  // While the name is being edited, back only ends the editing and drops what was typed; the next
  // press leaves the screen.
  const goBack = () => {
    if (!isEditingName) return onBack();
    dismissKeyboard();
    keepName();
  };
  return (
    <ChatHeader onBack={goBack} isLocked={isCreateInFlight}>
      <View style={[headerStyles.title, styles.row]}>
        <MemberAvatarCluster users={users} size={38} />
        {isEditingName ? (
          <DraftNameInput initialValue={name ?? ''} placeholder={defaultName} />
        ) : (
          <Animated.View entering={fadeIn} style={[styles.name, dimmed]}>
            <OpacityPressable disabled={!isSettled} onPress={editName}>
              <BrivetText
                accessibilityRole="header"
                weight={700}
                fontSize={20}
                numberOfLines={1}
                style={headerStyles.text}
              >
                {name ?? defaultName}
              </BrivetText>
            </OpacityPressable>
          </Animated.View>
        )}
        {isSettled && (
          <Animated.View entering={fadeIn} exiting={fadeOut}>
            <HapticPressable hitSlop={12} onPress={editName} accessibilityLabel={t('group_name_placeholder')}>
              <BrivetVectorDrawable resourceName="ic_pencil" style={styles.pencil} />
            </HapticPressable>
          </Animated.View>
        )}
        {isCreateInFlight && (
          <Animated.View entering={fadeIn} exiting={fadeOut}>
            <ActivityIndicator size="small" color={colors.WHITE50} />
          </Animated.View>
        )}
      </View>
    </ChatHeader>
  );
}

/**
 * Keeps the typed text to itself until it is submitted. Submitting stores the name and ends the
 * editing in one change, so a blur that follows only sets isEditingName to false once more and
 * can't undo the name.
 */
function DraftNameInput({ initialValue, placeholder }: { initialValue: string; placeholder: string }) {
  // initialValue counts only on mounting. That is enough, because the input is mounted anew each
  // time the editing begins.
  const [text, setText] = useState(initialValue);
  return (
    <TextInput
      // It comes without a fade: what browsers fade in can't take the focus yet.
      autoFocus
      value={text}
      onChangeText={setText}
      onSubmitEditing={() => changeDraftGroup({ name: normalizeGroupName(text), isEditingName: false })}
      // What wasn't sent off with the key is dropped.
      onBlur={keepName}
      returnKeyType="done"
      autoCapitalize="words"
      keyboardAppearance="dark"
      selectionColor={colors.YELLOW}
      accessibilityLabel={t('group_name_placeholder')}
      placeholder={placeholder}
      placeholderTextColor={colors.WHITE50}
      style={[headerStyles.text, styles.field]}
    />
  );
}

/**
 * The field repeats the title's size of 20 and is one line of it high, so that the row keeps its
 * height when text and input change places. minWidth: 0 lets the input shrink below its natural
 * width in a browser.
 */
const styles = StyleSheet.create({
  row: { flex: 1 },
  name: { flexShrink: 1 },
  pencil: { width: 15.4, height: 15.4, tintColor: colors.WHITE50 },
  field: {
    flex: 1,
    minWidth: 0,
    height: getLineHeight(20),
    padding: 0,
    color: colors.WHITE,
    fontFamily: 'ProximaSoftBold',
    fontSize: 20,
  },
});
