/*
 * Draws a picture, a title, a line of text and one button. It holds no state and writes nothing: a
 * press on the button is handed to the caller, who decides which sheet opens next.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { BrivetButton } from '../../ui/buttons/BrivetButton';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';

/** Invites somebody without a username to pick one. */
export function ClaimUsernamePrompt({
  presentClaimUsernameSheet,
}: {
  /**
   * Called without the press event. The prompt doesn't close itself afterwards.
   */
  presentClaimUsernameSheet: () => void;
}) {
  return (
    <View style={styles.sheet}>
      <View style={styles.content}>
        <BrivetVectorDrawable resourceName="img_username" style={styles.picture} />
        <BrivetText
          weight={700}
          fontSize={28}
          lineHeight={36.4}
          textAlign="center"
          style={[styles.text, { marginTop: 8 }]}
        >
          {t('claim_your_username_on_brivet')}
        </BrivetText>
        <BrivetText
          weight={500}
          fontSize={20}
          lineHeight={26}
          color="WHITE60"
          textAlign="center"
          style={[styles.text, { marginTop: 10 }]}
        >
          {t('grab_your_username')}
        </BrivetText>
      </View>
      <BrivetButton
        size="large"
        backgroundColor="yellow"
        textColor="dark"
        fullWidth
        onPress={() => presentClaimUsernameSheet()}
      >
        {t('claim_username')}
      </BrivetButton>
      <BottomInsetPlaceholder />
    </View>
  );
}

/**
 * Sheet and content both grow, so the picture and texts are centred in the spare height while the
 * button stays at the bottom. The texts wrap at a width of 300.
 */
const styles = StyleSheet.create({
  sheet: { flexGrow: 1, padding: 20 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 48 },
  picture: { width: 250, height: 150 },
  text: { maxWidth: 300 },
});
