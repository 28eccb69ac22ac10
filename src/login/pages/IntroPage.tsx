/*
 * Lays out the carousel, the logo, a line of text and the buttons from top to bottom, and turns a
 * press into the operation with which the login starts. It signs nobody in itself: the choice goes
 * up through onStart, and authButtonConfig decides which buttons there are. Its own state is just
 * whether the debug modal is open.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { buildConfig } from '../../core/buildConfig';
import { RemoteConfigOverrideModal } from '../../debug/RemoteConfigOverrideModal';
import { t } from '../../i18n/t';
import type { AuthButtonConfig } from '../../session/authConfig';
import { BrivetButton } from '../../ui/buttons/BrivetButton';
import { colors } from '../../ui/colors';
import { rightArrowSvg } from '../../ui/icons/icons';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import type { AuthOperation } from '../signIn/loginState';
import { IntroCarousel } from './IntroCarousel';

interface Props {
  /**
   * With 'set_up_your_brivet' there is one button, which starts 'hybrid'; with any other value
   * there are two, for 'create_account' and 'sign_in'.
   */
  authButtonConfig: AuthButtonConfig;
  onStart: (operation: AuthOperation) => void;
}

/** The first page that somebody who isn't signed in sees. */
export function IntroPage({ authButtonConfig, onStart }: Props) {
  // Becomes true by a long press on the logo, which is disabled unless the build config enables
  // it. The modal is mounted only while this is true, so each opening begins with a new one.
  const [isDebugOpen, setDebugOpen] = useState(false);
  // The look that both gold buttons share. Without "as const" the values would widen to string and
  // no longer fit props that take certain words.
  const start = { size: 'large', backgroundColor: 'gold', textColor: 'dark', fullWidth: true } as const;
  return (
    <View style={styles.page}>
      <IntroCarousel />
      <Pressable
        style={styles.logo}
        disabled={!buildConfig.enableRemoteConfigDebug}
        onLongPress={() => setDebugOpen(true)}
      >
        <BrivetVectorDrawable resourceName="ic_brivet_logomark" style={styles.mark} />
        <BrivetText weight={700} fontSize={36} lineHeight={44}>
          Brivet
        </BrivetText>
      </Pressable>
      <BrivetText
        variant="title2"
        weight={700}
        fontSize={23}
        lineHeight={34}
        color="WHITE70"
        textAlign="center"
        style={styles.tagline}
      >
        {t('photos_from_your_best_friends')}
      </BrivetText>
      <View style={styles.buttons}>
        {authButtonConfig === 'set_up_your_brivet' ? (
          <BrivetButton {...start} svgRight={rightArrowSvg} onPress={() => onStart('hybrid')}>
            {t('set_up_my_brivet')}
          </BrivetButton>
        ) : (
          <>
            <BrivetButton {...start} onPress={() => onStart('create_account')}>
              {t('create_an_account')}
            </BrivetButton>
            <BrivetButton
              size="small"
              backgroundColor="clear"
              textColor="mediumGray"
              onPress={() => onStart('sign_in')}
            >
              {t('sign_in')}
            </BrivetButton>
          </>
        )}
      </View>
      {isDebugOpen && <RemoteConfigOverrideModal onClose={() => setDebugOpen(false)} />}
    </View>
  );
}

/**
 * The carousel's flex: 1 takes the height that the other rows leave. The tagline's margin of -16
 * eats into the padding of 24, so 8 remain at each side.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: 12, paddingTop: 20, paddingHorizontal: 24, paddingBottom: 12 },
  logo: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 8, marginTop: 16 },
  mark: { width: 36, height: 36, tintColor: colors.YELLOW },
  // Its lines are as long as a narrow phone is wide.
  tagline: { marginHorizontal: -16 },
  buttons: { gap: 8, marginTop: 16 },
});
