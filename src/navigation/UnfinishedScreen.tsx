// Stand-in: screens that aren't built yet show what they were asked to open.
import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { t } from '../i18n/t';
import { BrivetButton } from '../ui/buttons/BrivetButton';
import { BrivetText } from '../ui/text/BrivetText';

export function UnfinishedScreen() {
  const navigation = useNavigation();
  const { name, params } = useRoute();
  return (
    <View style={styles.screen}>
      <BrivetText variant="title1" weight={700}>
        {name}
      </BrivetText>
      {Object.entries(params ?? {}).map(([key, value]) => (
        <BrivetText key={key} variant="body" weight={500} color="WHITE60">
          {`${key}: ${JSON.stringify(value)}`}
        </BrivetText>
      ))}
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
