import { StyleSheet } from 'react-native';

/** The rows of a group's details: a round thing, what it is, and what can be done with it. */
export const rowStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 64,
    paddingVertical: 12,
    paddingHorizontal: 24,
  },
  texts: { flex: 1, gap: 2 },
  icon: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
});
