/*
 * Draws each weather caption variant under its name, grouped by category, in one scrolling list.
 * The variants come ready-made from listWeatherCaptionVariants, and each one's data goes straight
 * to the same WeatherCaption component that the captions folder provides. The screen changes
 * nothing and only offers a way back, for which it needs a navigator above it.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { WeatherCaption } from '../captions/display/weather/WeatherCaption';
import { t } from '../i18n/t';
import { HapticPressable } from '../ui/buttons/HapticPressable';
import { colors } from '../ui/colors';
import { BrivetVectorDrawable } from '../ui/icons/VectorDrawable';
import { BrivetText } from '../ui/text/BrivetText';
import { listWeatherCaptionVariants } from './weatherCaptionVariants';

/** All weather captions at a glance, for those who draw them. */
export function WeatherCaptionDebugScreen() {
  const navigation = useNavigation();
  // Passed as a function, so the list is built on the first render only and keeps its data while
  // the screen is mounted.
  const [categories] = useState(listWeatherCaptionVariants);
  // Names serve as keys, so categories must differ from each other, and variants must differ
  // within their category.
  return (
    <SafeAreaView style={styles.screen}>
      <View style={styles.header}>
        <HapticPressable accessibilityLabel={t('go_back')} hitSlop={16} onPress={navigation.goBack}>
          <BrivetVectorDrawable resourceName="ic_arrow_back" style={styles.icon} />
        </HapticPressable>
        <BrivetText variant="title3" weight={700}>
          Weather Captions
        </BrivetText>
      </View>
      <ScrollView contentContainerStyle={styles.list}>
        {categories.map(({ category, variants }) => (
          <View key={category} style={styles.category}>
            <BrivetText variant="title3" weight={700}>
              {category}
            </BrivetText>
            <View style={styles.grid}>
              {variants.map(({ name, data }) => (
                <View key={name} style={styles.variant}>
                  <BrivetText variant="caption1" weight={400} color="WHITE60">
                    {name}
                  </BrivetText>
                  <WeatherCaption data={data} />
                </View>
              ))}
            </View>
          </View>
        ))}
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * Two variants fit in a row: twice 47% leaves 6% for the gap of 12, which suffices once the list
 * is 200 wide inside its padding. A third would not fit and wraps to the next row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND },
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
  icon: { width: 24, height: 24, tintColor: colors.WHITE60 },
  list: { gap: 24, padding: 16 },
  category: { gap: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 12 },
  variant: { width: '47%', alignItems: 'flex-start', gap: 6 },
});
