/*
 * Fills the space below the feed's header with a translated title and description when there are
 * no posts, fading in and out over 200 ms.
 */
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { EmptyStateMessage } from '../EmptyStateMessage';

export const FeedEmptyState = () => (
  <Animated.View entering={FadeIn.duration(200)} exiting={FadeOut.duration(200)} style={styles.fill}>
    <EmptyStateMessage
      title={t('quorvale_feed_empty_title')}
      description={t('quorvale_feed_empty_description')}
    />
  </Animated.View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
