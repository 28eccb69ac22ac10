/*
 * Offers the pin prompt beside a way to the written instructions. The picture between title and
 * buttons is sized in two passes: the free area is measured first, then `fitBox` turns it into a
 * box for `Picture`, which fades and cuts off the lower end.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { type LayoutRectangle, StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { t } from '../../i18n/t';
import { MaskedView } from '../../native/MaskedView';
import { BrivetButton } from '../../ui/buttons/BrivetButton';
import { rightArrowSvg } from '../../ui/icons/icons';
import { BrivetText } from '../../ui/text/BrivetText';
import { showPinWidgetPrompt } from '../../widget/guide/showPinWidgetPrompt';
import { newWidgetPicture } from '../../widget/guide/widgetInstallPictures';

/**
 * Height of the box for each unit of its width.
 */
const BOX_RATIO = 1.315;
/**
 * How much taller than its box the picture is drawn, about 1.38 times. The box cuts off the rest.
 */
const PICTURE_OVERHANG = 362 / 263;

interface Props {
  onPinSuccessful: () => void;
  /** Shows how to add the widget by hand. */
  onContinue: () => void;
}

/** Offers to put the widget on the phone's home screen with one tap. */
export function PinWidgetScreen({ onPinSuccessful, onContinue }: Props) {
  // Undefined until the first layout, and no picture is drawn before that, since there is no size
  // to fit it to.
  const [area, setArea] = useState<LayoutRectangle>();
  return (
    <View style={styles.page}>
      <BrivetText variant="title1" weight={700} textAlign="center" accessibilityRole="header">
        {t('finally_add_the_widget_to_your_home_screen')}
      </BrivetText>
      <View style={styles.area} onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)}>
        {area && <Picture {...fitBox(area)} />}
      </View>
      <BrivetButton
        size="large"
        backgroundColor="gold"
        textColor="dark"
        fullWidth
        svgRight={rightArrowSvg}
        resetAnimationOnPress
        onPress={() => showPinWidgetPrompt('onboarding', onPinSuccessful)}
      >
        {t('add_the_widget')}
      </BrivetButton>
      <BrivetButton size="small" backgroundColor="gray" textColor="lightGray" onPress={onContinue}>
        {t('show_instructions')}
      </BrivetButton>
    </View>
  );
}

/**
 * Finds the largest box of the fixed ratio that leaves 100 of the width and 70 of the height free.
 * An area of 350 by 500 leaves 250 by 430; 250 * 1.315 = 328.75 fits, so the width decides. An
 * area of 350 by 300 leaves a height of 230, so the height decides and the width becomes about
 * 175.
 */
function fitBox(area: LayoutRectangle) {
  // An area narrower than the margin gives 0 rather than a negative size.
  const width = Math.max(0, area.width - 100);
  const height = Math.max(0, area.height - 70);
  return width * BOX_RATIO < height
    ? { width, height: width * BOX_RATIO }
    : { width: height / BOX_RATIO, height };
}

/** The upper part of a phone that fades out below. */
const Picture = ({ width, height }: { width: number; height: number }) => (
  <MaskedView
    style={{ width, height, overflow: 'hidden' }}
    maskElement={
      <LinearGradient colors={['black', 'transparent']} locations={[0.58, 0.98]} style={styles.fill} />
    }
  >
    <SvgXml xml={newWidgetPicture} width={width} height={height * PICTURE_OVERHANG} style={styles.picture} />
  </MaskedView>
);

/**
 * `area` takes the height that the title and the buttons leave over, and that is what gets
 * measured.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: 16, paddingHorizontal: 24, paddingTop: 40, paddingBottom: 20 },
  area: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  fill: { flex: 1 },
  // A browser would squeeze it into the box.
  picture: { flexShrink: 0 },
});
