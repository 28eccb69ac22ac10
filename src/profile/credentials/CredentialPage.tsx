import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BrivetText } from '../../ui/text/BrivetText';

/** One question of a sheet that slides from field to field. */
export const CredentialPage = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.page}>
    <BrivetText variant="title1" weight={700} textAlign="center" accessibilityRole="header">
      {title}
    </BrivetText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: 20, paddingHorizontal: 24 },
});
