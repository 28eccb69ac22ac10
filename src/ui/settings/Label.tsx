import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../colors';
import { BrivetText } from '../text/BrivetText';

interface Props {
  label: string;
  children: ReactNode;
}

/** A framed text with something behind it. */
export const Label = ({ label, children }: Props) => (
  <View style={styles.frame}>
    <BrivetText variant="body" weight={600} fontSize={18} lineHeight={24} style={styles.text}>
      {label}
    </BrivetText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 16,
    paddingHorizontal: 18,
    borderRadius: 28,
    backgroundColor: colors.WHITE10,
  },
  text: { flexGrow: 0, flexShrink: 1 },
});
