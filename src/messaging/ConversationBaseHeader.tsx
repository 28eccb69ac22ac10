import { ActivityIndicator, StyleSheet, View } from 'react-native';
import useContactInfo from '../friends/useContactInfo';
import { t } from '../i18n/t';
import { AvatarV2InnerCircle } from '../ui/avatars/AvatarV2InnerCircle';
import { HapticPressable } from '../ui/buttons/HapticPressable';
import { colors } from '../ui/colors';
import { BrivetVectorDrawable } from '../ui/icons/VectorDrawable';
import { BrivetText } from '../ui/text/BrivetText';
import { HEADER_HEIGHT } from '../ui/useDimensions';

interface Props {
  userUid?: string;
  /** The first message is on its way: nobody may leave. */
  isSending?: boolean;
  onBack: () => void;
}

/** Names the friend above the messages, which pass beneath it. */
export function ConversationBaseHeader({ userUid, isSending = false, onBack }: Props) {
  const { friend, contact } = useContactInfo(userUid);
  return (
    <View pointerEvents="box-none" style={styles.header}>
      <HapticPressable
        accessibilityLabel={t('go_back')}
        disabled={isSending}
        onPress={onBack}
        style={styles.back}
      >
        <BrivetVectorDrawable resourceName="ic_arrow_back" style={styles.arrow} />
      </HapticPressable>
      <AvatarV2InnerCircle
        innerCircleExactSize={38}
        placeholderBgColor={colors.AVATAR_PLACEHOLDER_BG}
        contactOrUser={contact?.imageAvailable ? contact : friend}
      />
      <BrivetText accessibilityRole="header" weight={700} fontSize={20} numberOfLines={1} style={styles.name}>
        {friend?.first_name}
      </BrivetText>
      {isSending && <ActivityIndicator size="small" color={colors.WHITE50} style={styles.spinner} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: HEADER_HEIGHT, flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  back: { width: 55, height: '100%', alignItems: 'center', justifyContent: 'center' },
  arrow: { width: 15.93, height: 15.46 },
  name: { flexShrink: 1, marginLeft: 10, letterSpacing: -0.03 },
  spinner: { marginLeft: 8 },
});
