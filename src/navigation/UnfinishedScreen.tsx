// Stand-in: screens that aren't built yet.
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { t } from '../i18n/t';
import { BrivetButton } from '../ui/buttons/BrivetButton';
import { BrivetText } from '../ui/text/BrivetText';

/**
 * The button depends on `canGoBack`, because a page with nothing behind it has nowhere to return
 * to; the text then stands alone. The answer is read while drawing, so it is as fresh as the last
 * render.
 */
export function UnfinishedScreen() {
  const navigation = useNavigation();
  return (
    <View style={styles.screen}>
      <BrivetText variant="title1" weight={700}>
        {t('unavailable')}
      </BrivetText>
      {navigation.canGoBack() && (
        <BrivetButton size="small" backgroundColor="white" textColor="dark" onPress={navigation.goBack}>
          {t('done')}
        </BrivetButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 },
});
