/*
 * Shows how to add the home-screen widget, as pages to swipe through sideways, either in a sheet
 * or as a page of the sign-up. Only the sign-up has a button below, which stays disabled until the
 * app has been left once while the guide is focused. A press before that opens a dialog, and
 * confirming there goes on just the same. The scroll position decides which dot is lit.
 */
import { useEffect, useState } from 'react';
import { AppState, I18nManager, ScrollView, StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { t } from '../../i18n/t';
import { useScrollAtRest } from '../../native/scrollAtRest';
import { BottomInsetPlaceholder } from '../../ui/BottomInsetPlaceholder';
import { BrivetButton } from '../../ui/buttons/BrivetButton';
import { colors } from '../../ui/colors';
import { useDialog } from '../../ui/dialog/Dialog';
import { defineSheet } from '../../ui/sheets/openSheets';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import { HowToAddWidgetIndicators } from './HowToAddWidgetIndicators';
import { widgetInstallPictures } from './widgetInstallPictures';

/**
 * Paired by index with `widgetInstallPictures`, so both lists need the same length and order. The
 * number of dots and the mirroring for right-to-left layouts are taken from this list.
 */
const INSTRUCTIONS = [
  'instructions1Android',
  'instructions2Android',
  'instructions3Android',
  'instructions4Android',
] as const;

interface Props {
  /** The guide is a page of the sign-up, which goes on from it. */
  onboarding?: boolean;
  /**
   * Called by the button once the app has been left, or by the dialog's confirm button before
   * that. Outside the sign-up nothing calls it.
   */
  onContinue?: () => void;
  /** The guide shows now: only then does leaving the app count as adding the widget. */
  isFocused?: boolean;
  /** The user was offered the widget with one tap before. */
  isWidgetPinningAvailable?: boolean;
}

/** Explains how to put the widget on the phone's home screen. */
export function HowToAddWidgetContent(props: Props) {
  // A sign-up page has to pass `isFocused`: with the default of false nobody watches the app, and
  // the button stays disabled.
  const { onboarding = false, onContinue = () => {}, isFocused = false, isWidgetPinningAvailable } = props;
  // Decides only the wording of the title. Leaving out `isWidgetPinningAvailable` counts as false,
  // so a sign-up without it gets the title with "finally".
  const isLastStep = onboarding && !isWidgetPinningAvailable;
  return (
    <View style={[styles.guide, onboarding && styles.page]}>
      <View style={styles.text}>
        <BrivetText
          weight={700}
          fontSize={26}
          color="WHITE90"
          textAlign="center"
          accessibilityRole="header"
          style={styles.spacing}
        >
          {t(
            isLastStep ? 'finally_add_the_widget_to_your_home_screen' : 'add_the_widget_to_your_home_screen',
          )}
        </BrivetText>
      </View>
      <Steps />
      {onboarding ? (
        <ConfirmButton isFocused={isFocused} onContinue={onContinue} />
      ) : (
        <BottomInsetPlaceholder />
      )}
    </View>
  );
}

/**
 * The fragment puts the pages and the dots straight into the guide's column, where the scroll view
 * takes the height that is left.
 */
function Steps() {
  const { appWidth } = useDimensions();
  const [active, setActive] = useState(0);
  const atRest = useScrollAtRest({ horizontal: true, snapInterval: appWidth });
  return (
    <>
      <ScrollView
        {...atRest}
        horizontal
        style={styles.steps}
        showsHorizontalScrollIndicator={false}
        overScrollMode="never"
        bounces={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          // Each page is as wide as the app, so the offset divided by that width counts pages, and
          // rounding moves the dot halfway through a swipe. At a width of 400, an offset of 190
          // gives 0 and one of 210 gives 1.
          const place = Math.round(nativeEvent.contentOffset.x / appWidth);
          // Right to left, the place is taken to count from the last step, so it is mirrored: of
          // four steps, place 3 is step 0.
          setActive(I18nManager.getConstants().isRTL ? INSTRUCTIONS.length - 1 - place : place);
        }}
      >
        {widgetInstallPictures.map(({ picture, tilt }, step) => (
          <View key={INSTRUCTIONS[step]} style={{ width: appWidth }}>
            <View style={[styles.picture, { transform: [{ rotate: `${tilt}deg` }] }]}>
              <SvgXml xml={picture} width="100%" height="100%" />
            </View>
            <View style={styles.text}>
              <BrivetText
                weight={700}
                fontSize={24}
                lineHeight={35}
                color="WHITE80"
                textAlign="center"
                style={styles.instruction}
              >
                {t(INSTRUCTIONS[step] as (typeof INSTRUCTIONS)[number])}
              </BrivetText>
            </View>
          </View>
        ))}
      </ScrollView>
      <HowToAddWidgetIndicators active={active} total={INSTRUCTIONS.length} />
    </>
  );
}

/**
 * A component of its own, so that the dialog and the watch on the app exist only in the sign-up.
 */
function ConfirmButton({ isFocused, onContinue }: { isFocused: boolean; onContinue: () => void }) {
  const { openDialog } = useDialog();
  const hasLeftApp = useHasLeftApp(isFocused);

  // Having left the app is only a hint, so whoever added the widget some other way can still go on
  // from here. Cancel has no action of its own, and a tap beside the dialog doesn't close it, so
  // the question gets an answer.
  const askWhetherAdded = () =>
    openDialog({
      title: t('have_you_enabled_the_widget'),
      message: t('brivet_doesnt_work_unless_you_add_the_widget_to_your_home_screen'),
      backgroundTapDoesntDismissDialog: true,
      buttons: [{ text: t('cancel') }, { text: t('continue'), type: 'confirm', onPress: onContinue }],
    });

  return (
    <View style={styles.footer}>
      <BrivetButton
        size="large"
        backgroundColor="gold"
        textColor="dark"
        fullWidth
        disabled={!hasLeftApp}
        onPress={onContinue}
        onDisabledPress={askWhetherAdded}
      >
        {t('ive_enabled_the_widget')}
      </BrivetButton>
    </View>
  );
}

/** Whoever left the app for a moment can have added the widget; more nobody tells us. */
function useHasLeftApp(isWatching: boolean) {
  // Never goes back to false while the button is mounted, even when the guide loses its focus.
  const [hasLeft, setHasLeft] = useState(false);
  useEffect(() => {
    // Once the app has been left there is nothing more to learn. The change of `hasLeft` runs the
    // effect again, whose cleanup removes the listener, and this line keeps it from adding
    // another.
    if (!isWatching || hasLeft) return undefined;
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'background' || state === 'inactive') setHasLeft(true);
    });
    return () => subscription.remove();
  }, [isWatching, hasLeft]);
  return hasLeft;
}

const styles = StyleSheet.create({
  guide: { flex: 1 },
  page: { backgroundColor: colors.BACKGROUND },
  text: { padding: 20 },
  spacing: { letterSpacing: -0.03 },
  instruction: { letterSpacing: -0.03, opacity: 0.8 },
  steps: { flex: 1 },
  picture: { flex: 1, margin: 20 },
  footer: { padding: 10 },
});

/** The guide for somebody who uses the app already. */
export const widgetGuideSheet = defineSheet(HowToAddWidgetContent, () => ({
  accessibilityLabel: t('how_to_add_the_widget'),
  fullScreen: true,
  disableContainerScroll: true,
  contentContainerStyle: styles.guide,
}));
