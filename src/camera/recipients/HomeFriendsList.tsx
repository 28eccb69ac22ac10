import { memo, useCallback, useEffect, useMemo, useRef } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useFriends } from '../../friends/FriendsProvider';
import { getCellPitch, SelectableFriendCell } from '../../friends/SelectableFriendCell';
import { t } from '../../i18n/t';
import { HomeCaptureStage } from '../../navigation/captureStage';
import { useCameraThemeProps } from '../../ui/cameraThemes';
import { useDimensions } from '../../ui/useDimensions';
import { useCaptureSelector } from '../capture/captureAtom';
import { ALL_FRIENDS } from './recipients';

const END_SPACE = 46;

/** A row of faces to choose from: everyone, or friends one by one. */
export const HomeFriendsList = memo(function HomeFriendsList({
  onRecipientPress,
}: {
  onRecipientPress: (id: string) => void;
}) {
  const selectedFriends = useCaptureSelector((capture) => capture.selectedFriends);
  const { friendsMinusHidden } = useFriends();
  const { appWidth, isVerticallyShort } = useDimensions();
  const { accent } = useCameraThemeProps();
  const size = isVerticallyShort ? 'small' : 'medium';
  const pitch = getCellPitch(size);

  const people = useMemo(() => {
    const friends = Object.values(friendsMinusHidden).filter(({ celebrity }) => !celebrity);
    return [{ uid: ALL_FRIENDS, first_name: t('all') }, ...friends];
  }, [friendsMinusHidden]);

  const list = useRef<FlatList>(null);
  const scrollOffset = useRef(0);
  const isForNextPhoto = useCaptureSelector(({ stage }) => stage === HomeCaptureStage.PRECAPTURE);
  useEffect(() => {
    if (isForNextPhoto) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [isForNextPhoto]);

  const onPress = useCallback(
    (id: string, index: number) => {
      onRecipientPress(id);
      const end = END_SPACE + (index + 1) * pitch;
      // Whoever goes through the row finds the next faces already in view.
      if (id === ALL_FRIENDS) list.current?.scrollToOffset({ offset: 0 });
      else if (end > scrollOffset.current + appWidth / 2) {
        list.current?.scrollToOffset({ offset: Math.max(0, end - pitch / 2 - appWidth / 2) });
      }
    },
    [onRecipientPress, pitch, appWidth],
  );

  return (
    <FlatList
      ref={list}
      horizontal
      showsHorizontalScrollIndicator={false}
      data={people}
      extraData={selectedFriends}
      keyExtractor={({ uid }) => uid}
      initialNumToRender={15}
      maxToRenderPerBatch={15}
      onScroll={({ nativeEvent }) => {
        scrollOffset.current = nativeEvent.contentOffset.x;
      }}
      scrollEventThrottle={16}
      style={styles.list}
      contentContainerStyle={styles.content}
      renderItem={({ item, index }) => (
        <SelectableFriendCell
          cellType={item.uid === ALL_FRIENDS ? 'all' : 'individual'}
          size={size}
          selected={selectedFriends.includes(item.uid)}
          id={item.uid}
          index={index}
          firstName={item.first_name}
          lastName={'last_name' in item ? item.last_name : undefined}
          profilePictureUrl={'profile_picture_url' in item ? item.profile_picture_url : undefined}
          accentColor={accent}
          onPress={onPress}
        />
      )}
    />
  );
});

const styles = StyleSheet.create({
  list: { marginBottom: 20 },
  content: { paddingHorizontal: END_SPACE, paddingTop: 2, alignItems: 'center' },
});
