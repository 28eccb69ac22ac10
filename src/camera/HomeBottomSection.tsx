// Stand-in: a plain word instead of the history button with its badge.
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { t } from '../i18n/t';
import { BrivetText } from '../ui/BrivetText';
import { HapticPressable } from '../ui/HapticPressable';

export interface HomeBottomSectionProps {
  /** 0 while the camera page is in full view, the screen's height on the history page. */
  mainScrollViewScrollOffset: SharedValue<number>;
  onHistoryPress(): void;
}

export const HomeBottomSection = memo(function HomeBottomSection({ onHistoryPress }: HomeBottomSectionProps) {
  return (
    <View style={styles.section}>
      <HapticPressable onPress={onHistoryPress}>
        <BrivetText variant="title3" weight={700}>
          {t('history')}
        </BrivetText>
      </HapticPressable>
    </View>
  );
});

const styles = StyleSheet.create({ section: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
