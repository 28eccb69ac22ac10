import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BrivetText } from '../text/BrivetText';
import { SETTINGS_PADDING_HORIZONTAL } from './settingsMeasures';

interface Props {
  title: string;
  children: ReactNode;
}

/** Rows of the settings below their common heading. */
export const SettingsSection = ({ title, children }: Props) => (
  <View style={styles.section}>
    <View style={styles.header}>
      <BrivetText variant="title3" weight={700} accessibilityRole="header">
        {title}
      </BrivetText>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { width: '100%' },
  header: { paddingHorizontal: SETTINGS_PADDING_HORIZONTAL, paddingTop: 24, paddingBottom: 16 },
});
