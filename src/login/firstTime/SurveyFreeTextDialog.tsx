/*
 * Asks for a free answer in a card over a dimmed screen. The text lives here until it is
 * submitted, so cancelling hands nothing back. The dialog doesn't close itself: the caller has to
 * stop rendering it after either callback.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { BrivetButton } from '../../ui/buttons/BrivetButton';
import { colors } from '../../ui/colors';
import { KeyboardOffset } from '../../ui/KeyboardOffset';
import { Overlay } from '../../ui/Overlay';
import { OverlayField } from '../../ui/OverlayField';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';

interface Props {
  title: string;
  /**
   * Gets the text exactly as typed, without trimming. The button is disabled while the field is
   * empty.
   */
  onSubmit: (text: string) => void;
  /**
   * Called both when the overlay asks to close and when somebody presses beside the card.
   */
  onCancel: () => void;
}

/** Takes an answer in somebody's own words. */
export function SurveyFreeTextDialog({ title, onSubmit, onCancel }: Props) {
  // Caps the card where the overlay is wider than the app. With an `appWidth` of 400 in an overlay
  // of 1000, 85% would be 850, and the cap makes it 360. Where both are 400 wide, the card is 340
  // and the cap doesn't matter.
  const { appWidth } = useDimensions();
  const [text, setText] = useState('');

  // The dimmed layer comes first, so it lies beneath the card and catches only the presses beside
  // it. Tab key and screen reader skip it. `KeyboardOffset` shares the centred column with the
  // card, so any height it takes moves the card up.
  return (
    <Overlay onClose={onCancel}>
      <View style={styles.screen}>
        <Pressable aria-hidden tabIndex={-1} style={styles.dim} onPress={onCancel} />
        <View role="dialog" aria-label={title} style={[styles.card, { maxWidth: appWidth * 0.9 }]}>
          <BrivetText variant="title2" weight={700} textAlign="center">
            {title}
          </BrivetText>
          <BrivetText variant="callout" weight={600} color="WHITE70" textAlign="center">
            {t('survey_free_text_prompt')}
          </BrivetText>
          <OverlayField
            value={text}
            onChangeText={setText}
            placeholder={t('survey_free_text_placeholder')}
            placeholderTextColor={colors.WHITE40}
            accessibilityLabel={t('survey_free_text_placeholder')}
            selectionColor={colors.YELLOW}
            autoCapitalize="words"
            style={styles.field}
          />
          <BrivetButton
            size="small"
            backgroundColor="gold"
            textColor="dark"
            disabledBackgroundColor="white10"
            fullWidth
            disabled={text === ''}
            onPress={() => onSubmit(text)}
          >
            {t('continue')}
          </BrivetButton>
        </View>
        <KeyboardOffset />
      </View>
    </Overlay>
  );
}

/**
 * `dim` fills the screen without taking part in its layout. Otherwise it would push the card out
 * of the centre.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dim: { ...StyleSheet.absoluteFill, backgroundColor: colors.BLACK60 },
  card: {
    width: '85%',
    gap: 16,
    padding: 24,
    borderRadius: 28,
    backgroundColor: colors.BOTTOM_SHEET_BACKGROUND,
  },
  field: {
    height: 52,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: colors.WHITE10,
    color: colors.WHITE,
    textAlign: 'center',
    fontFamily: 'ProximaSoftSemibold',
    fontSize: 17,
  },
});
