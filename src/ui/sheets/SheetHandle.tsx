import { StyleSheet, Text, View } from 'react-native';
import { colors } from '../colors';

interface Props {
  dismissable: boolean;
  title?: string;
  titleSize?: 'large';
}

/** The top of a sheet: a bar to drag it by and its title. One that must stay open has neither. */
export function SheetHandle({ dismissable, title, titleSize }: Props) {
  if (!dismissable) return <View />;
  return (
    <View>
      <View style={styles.bar} />
      {title ? (
        <Text
          accessibilityRole="header"
          style={[styles.title, { fontSize: titleSize === 'large' ? 24 : 18 }]}
        >
          {title}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    alignSelf: 'center',
    width: 34,
    height: 5,
    marginVertical: 13,
    borderRadius: 5,
    backgroundColor: colors.WHITE20,
  },
  title: { marginBottom: 16, color: colors.WHITE, fontFamily: 'ProximaSoftBold', textAlign: 'center' },
});
