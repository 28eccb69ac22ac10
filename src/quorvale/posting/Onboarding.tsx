/*
 * Welcomes people before their first pick and sends them on to the picker. The parts come in one
 * after another, driven only by the delays of their entering animations. The pile of photos is the
 * exception: it also needs a measured height, so it is mounted after the first layout. Its area
 * takes whatever height the text and the button leave.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeInDown } from 'react-native-reanimated';
import { SafeAreaView } from 'react-native-safe-area-context';
import { t } from '../../i18n/t';
import { logQuorvaleCompletedWelcome } from '../../telemetry/events/quorvale';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { CloseQuorvaleButton } from '../CloseQuorvaleButton';
import { PHOTO_ASPECT_RATIO } from '../picker/cellMetrics';
import { useQuorvaleReport } from '../QuorvaleProvider';
import type { QuorvaleScreenProps } from '../quorvaleRoutes';
import { useFeedOnceShared } from '../useFeedOnceShared';
import { WelcomePile } from './WelcomePile';

/**
 * Callers pass 350, 550 and 750, so with 400 ms each, a part starts while the one before is still
 * moving, and the last ends at 1150 ms.
 */
const rise = (delay: number) => FadeInDown.duration(400).delay(delay);

/** What the weekly posts are, for people who have not shared one yet. */
export function Onboarding({ navigation }: QuorvaleScreenProps<'Onboarding'>) {
  const getReport = useQuorvaleReport();
  useFeedOnceShared();
  // The height of the pile's area, 0 until it has been laid out. The pile waits for it, as it
  // would otherwise be mounted with no size.
  const [room, setRoom] = useState(0);
  // `replace` takes this screen off the stack, so going back from the picker doesn't lead to the
  // welcome again.
  const pickPhotos = () => {
    logQuorvaleCompletedWelcome(getReport());
    navigation.replace('PhotoPicker');
  };
  // The pile gets 72 % of the measured height, and its width follows from the photo ratio: a room
  // of 500 gives 360 high and about 280 wide.
  return (
    <SafeAreaView style={styles.screen}>
      <Animated.View entering={FadeIn.duration(400).delay(750)} style={styles.close}>
        <CloseQuorvaleButton onPress={navigation.goBack} />
      </Animated.View>
      <Animated.View
        entering={rise(350)}
        style={styles.pile}
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
      >
        {room > 0 && <WelcomePile width={0.72 * room * PHOTO_ASPECT_RATIO} height={0.72 * room} />}
      </Animated.View>
      <Animated.View entering={rise(550)} style={styles.content}>
        <View style={styles.title}>
          <BrivetVectorDrawable resourceName="ic_quorvale" style={styles.icon} />
          <BrivetText variant="largeTitle" weight={700} fontSize={36} lineHeight={44}>
            {t('quorvale')}
          </BrivetText>
        </View>
        <BrivetText variant="title2" weight={700} textAlign="center" lineHeight={33} style={styles.text}>
          {t('share_your_weekly_recap_every_sunday')}
        </BrivetText>
      </Animated.View>
      <Animated.View entering={rise(750)} style={styles.buttonArea}>
        <HapticPressable hitSlop={10} style={styles.button} onPress={pickPhotos}>
          <BrivetText variant="title3" weight={700} color="BRIVET_SECONDARY" textAlign="center">
            {t('pick_your_photos')}
          </BrivetText>
        </HapticPressable>
      </Animated.View>
    </SafeAreaView>
  );
}

/**
 * `pile` must keep `flex: 1`: its height then comes from the screen and not from its content, so
 * mounting the pile doesn't change the measurement that sizes it. `zIndex` keeps the close button
 * above the pile, and `overflow` cuts off what reaches past the screen.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND, overflow: 'hidden' },
  close: { alignItems: 'flex-start', marginTop: 16, zIndex: 1 },
  pile: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { gap: 16, marginTop: 24, marginBottom: 40 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  icon: { width: 44, height: 44 },
  text: { marginHorizontal: 40 },
  buttonArea: { marginHorizontal: 24, marginVertical: 8 },
  button: { paddingHorizontal: 20, paddingVertical: 16, borderRadius: 999, backgroundColor: colors.YELLOW },
});
