/*
 * Draws a popup from its remote configuration: a tag, a picture, texts and up to three buttons.
 * Texts pass through localize, which leaves missing ones missing, and those decide which optional
 * buttons appear. Every button goes through the same press helper, which runs the configured
 * action, if there is one, and then dismisses the sheet.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { localizeString, type StringOrLocalizedString } from '../../core/localizedString';
import { t } from '../../i18n/t';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { FadeInFastImage } from '../../ui/FadeInFastImage';
import { BrivetText } from '../../ui/text/BrivetText';
import type { FeatureDiscoveryAction, FeatureDiscoveryPopupConfig } from './featureDiscoveryPopup';
import { useFeatureDiscoveryAction } from './useFeatureDiscoveryAction';

interface Props {
  /**
   * Null draws nothing, so the sheet can be mounted before a configuration is there.
   */
  config: FeatureDiscoveryPopupConfig | null;
  dismissBottomSheet: () => void;
}

/**
 * Missing and empty texts come back as they are, so callers can test the result or put a fallback
 * behind it.
 */
const localize = (text: StringOrLocalizedString | undefined) => text && localizeString(text);

/** Introduces one feature: what it is called, what it looks like, and buttons that lead there. */
export function FeatureDiscoveryBottomSheet({ config, dismissBottomSheet }: Props) {
  const runAction = useFeatureDiscoveryAction();
  // Only the first feature of the set is shown; further ones have no effect here.
  const feature = config?.featureSet[0];
  // This return has to stay below the hook, since React needs the same hooks in every render.
  if (!config || !feature) return null;

  // Returns a handler for one button. Without an action the button just closes the sheet, as a
  // primary button does that has neither title nor action: it reads "done" and dismisses.
  const press = (action: FeatureDiscoveryAction | undefined) => () => {
    if (action) runAction(action);
    dismissBottomSheet();
  };
  // The title alone decides whether the second or third button exists. An action configured
  // without a title is never offered.
  const secondaryTitle = localize(config.secondaryButtonTitle);
  const tertiaryTitle = localize(config.tertiaryButtonTitle);

  return (
    <View style={styles.sheet}>
      <Tag text={localize(config.tag)} isGolden={config.tagGradient} />
      <FadeInFastImage source={{ uri: feature.imageUrl }} contentFit="contain" style={styles.picture} />
      <BrivetText variant="title2" weight={700} textAlign="center" numberOfLines={2}>
        {localize(config.title ?? feature.title)}
      </BrivetText>
      <BrivetText
        variant="body"
        weight={600}
        color="WHITE60"
        textAlign="center"
        numberOfLines={3}
        fontSize={18}
        lineHeight={22}
        style={styles.body}
      >
        {localize(feature.body)}
      </BrivetText>
      <BrivetButtonV2
        size="large"
        backgroundColor="gold"
        textColor="dark"
        fullWidth
        onPress={press(config.primaryButtonAction)}
      >
        {localize(config.primaryButtonTitle) || t('done')}
      </BrivetButtonV2>
      {secondaryTitle && (
        <BrivetButtonV2
          size="large"
          backgroundColor="white10"
          textColor="white"
          fullWidth
          style={styles.secondary}
          onPress={press(config.secondaryButtonAction)}
        >
          {secondaryTitle}
        </BrivetButtonV2>
      )}
      {tertiaryTitle && (
        <HapticPressable style={styles.tertiary} onPress={press(config.tertiaryButtonAction)}>
          <BrivetText variant="body" weight={700} color="GOLD_PRIMARY" textAlign="center">
            {tertiaryTitle}
          </BrivetText>
        </HapticPressable>
      )}
      <BottomInsetPlaceholder />
    </View>
  );
}

/**
 * The gradient is drawn before the text and fills the tag behind it, which is why the text turns
 * from white to black on gold.
 */
function Tag({ text, isGolden }: { text: string | null | undefined; isGolden: boolean }) {
  return (
    <View style={styles.tag}>
      {isGolden && (
        <LinearGradient
          colors={['#FFF1CD', '#FFB800']}
          locations={[0, 0.3]}
          style={StyleSheet.absoluteFill}
        />
      )}
      <BrivetText
        variant="body"
        weight={700}
        numberOfLines={1}
        lineHeight={17}
        color={isGolden ? 'BLACK' : 'WHITE'}
      >
        {text}
      </BrivetText>
    </View>
  );
}

/**
 * The tag hides its overflow so that the gradient is cut to the rounded corners.
 */
const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 24, paddingBottom: 16 },
  tag: {
    alignSelf: 'center',
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: colors.WHITE10,
  },
  picture: { width: '100%', aspectRatio: 1.5, marginVertical: 24 },
  body: { letterSpacing: 0, marginTop: 8, marginBottom: 24 },
  secondary: { marginTop: 12 },
  tertiary: { marginTop: 16, paddingVertical: 8 },
});
