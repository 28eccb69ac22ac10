/*
 * Draws a rounded search field with a magnifying glass, whose text is held by the parent.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { t } from '../../i18n/t';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';

interface Props {
  value: string;
  onChangeText: (text: string) => void;
}

/**
 * The field is controlled: what is typed goes out through onChangeText and shows once it comes
 * back as value. Capitals and corrections are turned off, since names are often no dictionary
 * words.
 */
export const SearchBar = ({ value, onChangeText }: Props) => (
  <View style={styles.strip}>
    <View style={styles.field}>
      <View style={styles.icon}>
        <BrivetVectorDrawable resourceName="ic_search" style={styles.glass} />
      </View>
      <TextInput
        value={value}
        onChangeText={onChangeText}
        accessibilityLabel={t('search_friends')}
        placeholder={t('search_friends')}
        placeholderTextColor={colors.WHITE60}
        selectionColor={colors.YELLOW}
        keyboardAppearance="dark"
        autoCapitalize="none"
        autoCorrect={false}
        style={styles.text}
      />
    </View>
  </View>
);

/**
 * The radius is half the height of 56, which makes the ends round. The input stretches over the
 * full height so that a tap above or below the letters still lands in it, and a minimum width of 0
 * lets it shrink beside the icon.
 */
const styles = StyleSheet.create({
  strip: { paddingHorizontal: 16, paddingBottom: 8, backgroundColor: colors.BOTTOM_SHEET_BACKGROUND },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 56,
    paddingHorizontal: 16,
    borderRadius: 28,
    backgroundColor: colors.WHITE10,
  },
  icon: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  glass: { width: 17.5, height: 17.5, tintColor: colors.WHITE60 },
  text: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    color: colors.WHITE,
    fontFamily: 'ProximaSoftMedium',
    fontSize: 18,
  },
});
