/*
 * Shows a friend's avatar and a hint to reply to them, where a chat would otherwise be. The
 * contact is looked up by the uid in the route, and the page closes itself once that contact is no
 * friend.
 */
import type { StackScreenProps } from '@react-navigation/stack';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import useContactInfo from '../../friends/useContactInfo';
import { t } from '../../i18n/t';
import { HeaderScrim } from '../../messaging/composer/HeaderScrim';
import { closePage } from '../../navigation/closePage';
import type { ConversationStackParamList } from '../../navigation/routes';
import { AvatarV2 } from '../../ui/avatars/AvatarV2';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';

/** A friend to whom nobody can write yet: their photos begin the chat. */
export function ConversationEmptyState({
  route,
  navigation,
}: StackScreenProps<ConversationStackParamList, 'ConversationEmptyState'>) {
  // `friend` decides whether the page stays and gives the name in the hint, while `face` is what
  // the avatar draws.
  const { friend, face } = useContactInfo(route.params.userUid);
  const isFriend = friend !== undefined;
  useEffect(() => {
    // This also runs after the first render, so a uid that belongs to no friend closes the page at
    // once. Until it is gone the hint is drawn with an empty name.
    if (!isFriend) closePage(navigation, route.key);
  }, [isFriend, navigation, route.key]);
  return (
    <View style={styles.screen}>
      <AvatarV2 contactOrUser={face} />
      <BrivetText weight={700} fontSize={24} color="WHITE90" textAlign="center" style={styles.title}>
        {t('start_the_convo')}
      </BrivetText>
      <BrivetText
        weight={600}
        fontSize={18}
        lineHeight={25.2}
        color="WHITE60"
        textAlign="center"
        style={styles.hint}
      >
        {t('reply_to_start_chatting', { name: friend?.first_name ?? '' })}
      </BrivetText>
      <HeaderScrim />
    </View>
  );
}

/**
 * The larger padding below lifts the centred content by (120 - 24) / 2 = 48, compared with 24 on
 * all sides.
 */
const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    paddingBottom: 120,
    backgroundColor: colors.BACKGROUND,
  },
  title: { marginTop: 12 },
  hint: { marginTop: 4, maxWidth: 250 },
});
