/*
 * Shows an advertisement as one full page of the history. The native view stays idle until the
 * reader comes near the page, then answers through `onRender` or `onError`, and the state set
 * there decides whether the ad or a covering message is seen. A rendered ad's record is also what
 * the menu behind the sponsored tag works on. Once the user has reported the ad, its view is taken
 * away and the message stays.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { logger } from '../../core/logger';
import { androidHistoryAdsTestAd } from '../../core/remoteConfig/structuredValues';
import { t } from '../../i18n/t';
import { useHistorySelector } from '../../moments/store/HistoryProvider';
import { type AdFailure, type AdRecord, AdView } from '../../native/adView';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import { androidHistoryAdsFetchDistance, androidHistoryAdsReportingEnabled } from '../remoteValues';
import { useAdMenu } from './useAdMenu';

/** A page of the history that has been sold. */
export function NimbusAdCell({ index }: { index: number }) {
  const { appHeight, appWidth, cameraWidth } = useDimensions();
  const { currentUser } = useCurrentUser();
  // Counts pages in both directions: with a distance of 2 and the reader on page 10, the pages 8
  // to 12 load. The distance is read anew whenever the selector runs.
  const isNear = useHistorySelector(
    ({ currentMomentIndex }) => Math.abs(currentMomentIndex - index) <= androidHistoryAdsFetchDistance(),
  );
  // Null until the view has rendered an ad. The message covers the card until then, and the
  // sponsored tag needs the record as well.
  const [ad, setAd] = useState<AdRecord | null>(null);
  // Nothing sets this back, so a failure keeps the card covered for as long as the cell stays
  // mounted, even if an ad had rendered before.
  const [hasFailed, setFailed] = useState(false);
  const [isReported, setReported] = useState(false);
  // The menu calls back as soon as a complete report is under way, without waiting for the server,
  // so the ad disappears at once.
  const openMenu = useAdMenu(ad, () => setReported(true));

  // An auction without a bid is an ordinary outcome and isn't logged. It still counts as a
  // failure, since there is nothing to show either way.
  const fail = ({ errorType, message }: AdFailure) => {
    if (errorType !== 'NO_BID') logger.error(new Error(`Ad error: ${errorType}`, { cause: message }));
    setFailed(true);
  };
  return (
    <View style={[styles.page, { height: appHeight }]}>
      <View style={[styles.card, { width: appWidth, height: appWidth }]}>
        {!isReported && (
          <Animated.View entering={FadeIn} style={styles.ad}>
            <AdView
              loadAd={isNear}
              adIndex={index}
              adOptOut={currentUser?.targeted_ads_opt_out}
              testAd={androidHistoryAdsTestAd()}
              size={cameraWidth}
              onRender={setAd}
              onError={fail}
            />
          </Animated.View>
        )}
        {(!ad || hasFailed || isReported) && <NothingToSee isReported={isReported} />}
      </View>
      <View style={styles.footer}>
        {ad && androidHistoryAdsReportingEnabled() && <SponsoredTag onPress={openMenu} />}
      </View>
    </View>
  );
}

/**
 * Fills the whole card and comes after the ad in the tree, so it lies on top while the ad view
 * below stays mounted and can go on loading.
 */
const NothingToSee = ({ isReported }: { isReported: boolean }) => (
  <Animated.View entering={FadeIn} exiting={FadeOut} style={styles.nothing}>
    {isReported && <BrivetVectorDrawable resourceName="ic_photo_library" style={styles.picture} />}
    <BrivetText variant="title3" weight={600} color="WHITE70">
      {t(isReported ? 'no_sponsored_post' : 'ad_render_error')}
    </BrivetText>
  </Animated.View>
);

const SponsoredTag = ({ onPress }: { onPress: () => void }) => (
  <Animated.View entering={FadeIn}>
    <HapticPressable onPress={onPress} hitSlop={10} style={styles.sponsored}>
      <BrivetVectorDrawable resourceName="ic_question_mark" style={styles.questionMark} />
      <BrivetText variant="callout" weight={600} color="WHITE60">
        {t('sponsored')}
      </BrivetText>
    </HapticPressable>
  </Animated.View>
);

/**
 * Shared by the card and the ad's own wrapper, so that both are clipped to the same curve.
 */
const CORNER = 60;

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CORNER,
    borderWidth: 3,
    borderColor: colors.WHITE10,
    backgroundColor: colors.BOTTOM_SHEET_BACKGROUND,
    overflow: 'hidden',
  },
  ad: { borderRadius: CORNER, overflow: 'hidden' },
  nothing: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: colors.BOTTOM_SHEET_BACKGROUND,
  },
  picture: { width: 100, height: 88, tintColor: colors.WHITE50 },
  footer: { height: 100, paddingTop: 16 },
  sponsored: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  questionMark: { width: 16, height: 16, tintColor: colors.WHITE60 },
});
