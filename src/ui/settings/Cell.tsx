import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { RipplePressable } from '../buttons/RipplePressable';
import { BrivetText } from '../text/BrivetText';
import { BrivetTextWithEllipsis } from '../text/BrivetTextWithEllipsis';
import { normalizeTextStyle } from '../text/normalizeStyle';
import { SETTINGS_PADDING_HORIZONTAL } from './settingsMeasures';

export interface CellProps {
  title: string;
  subtitle?: string;
  icon?: ReactNode;
  titleTextStyle?: StyleProp<TextStyle>;
  onPress: () => void;
}

/** A row of the settings that leads somewhere. */
export const Cell = ({ title, subtitle, icon, titleTextStyle, onPress }: CellProps) => (
  <RipplePressable
    accessibilityLabel={subtitle === undefined ? title : `${title}: ${subtitle}`}
    onPress={onPress}
    style={[cellStyles.container, subtitle !== undefined && styles.withSubtitle]}
  >
    <View style={cellStyles.icon}>{icon}</View>
    <View style={cellStyles.text}>
      <BrivetText
        variant="body"
        weight={600}
        style={[cellStyles.title, ...normalizeTextStyle(titleTextStyle)]}
      >
        {title}
      </BrivetText>
      {subtitle !== undefined && (
        <BrivetTextWithEllipsis variant="callout" weight={600} color="WHITE50" style={styles.subtitle}>
          {subtitle}
        </BrivetTextWithEllipsis>
      )}
    </View>
  </RipplePressable>
);

/** For rows that look the same and do something else. */
export const cellStyles = StyleSheet.create({
  container: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingStart: SETTINGS_PADDING_HORIZONTAL + 1,
    paddingEnd: SETTINGS_PADDING_HORIZONTAL,
    paddingBottom: 1,
  },
  icon: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  text: { flex: 1, gap: 4 },
  title: { letterSpacing: -0.2 },
});

const styles = StyleSheet.create({
  withSubtitle: { minHeight: 68 },
  subtitle: { fontSize: 15, letterSpacing: -0.2 },
});
