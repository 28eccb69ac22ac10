// Stand-in: it lists nobody.
import { StyleSheet, View } from 'react-native';

import { t } from '../i18n/t';
import { BrivetButton } from '../ui/BrivetButton';
import { BrivetText } from '../ui/BrivetText';

interface Props {
  onboarding?: boolean;
  visible: boolean;
  /** Tells whether the user has asked anybody to be friends, and how many contacts they have. */
  onContinue?: (hasInvited: boolean, contactsCount: number) => Promise<void>;
}

export function Friends({ onContinue }: Props) {
  return (
    <View style={styles.page}>
      <BrivetText variant="title1" weight={700} textAlign="center">
        {t('add_your_friends')}
      </BrivetText>
      <BrivetButton
        size="large"
        backgroundColor="gold"
        textColor="dark"
        fullWidth
        onPress={() => onContinue?.(false, 0)}
      >
        {t('continue')}
      </BrivetButton>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', gap: 24, padding: 24 } });
