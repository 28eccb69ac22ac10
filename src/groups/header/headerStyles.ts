import { StyleSheet } from 'react-native';

export const headerStyles = StyleSheet.create({
  title: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  // The name that is being typed stands where the finished one did.
  text: { letterSpacing: -0.03 },
});
