/*
 * Fills `ChatHeader` with the friend's avatar and first name, both taken from one lookup by uid.
 * `isSending` does two things at once: it locks the way back and puts a spinner behind the name.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import useContactInfo from '../friends/useContactInfo';
import { AvatarV2InnerCircle } from '../ui/avatars/AvatarV2InnerCircle';
import { colors } from '../ui/colors';
import { BrivetText } from '../ui/text/BrivetText';
import { ChatHeader } from './ChatHeader';

interface Props {
  userUid?: string;
  /** The first message is on its way: nobody may leave. */
  isSending?: boolean;
  onBack: () => void;
}

/** Names the friend above the messages, which pass beneath it. */
export function ConversationBaseHeader({ userUid, isSending = false, onBack }: Props) {
  // Without a `person` the name is simply empty, while the back button is there already.
  const { person, face } = useContactInfo(userUid);
  return (
    <ChatHeader onBack={onBack} isLocked={isSending}>
      <AvatarV2InnerCircle
        innerCircleExactSize={38}
        placeholderBgColor={colors.AVATAR_PLACEHOLDER_BG}
        contactOrUser={face}
      />
      <BrivetText accessibilityRole="header" weight={700} fontSize={20} numberOfLines={1} style={styles.name}>
        {person?.first_name}
      </BrivetText>
      {isSending && <ActivityIndicator size="small" color={colors.WHITE50} style={styles.spinner} />}
    </ChatHeader>
  );
}

/**
 * The name may shrink and is cut to one line, so a long one doesn't push the spinner out of the
 * row.
 */
const styles = StyleSheet.create({
  name: { flexShrink: 1, marginLeft: 10, letterSpacing: -0.03 },
  spinner: { marginLeft: 8 },
});
