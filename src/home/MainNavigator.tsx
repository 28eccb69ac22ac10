// Stand-in: the login, the tabs and all screens are missing; it only tells who is signed in.
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAuthState } from '../session/AuthProvider';
import { useCurrentUser } from '../session/CurrentUserProvider';
import { BrivetText } from '../ui/BrivetText';

export function MainNavigator({ onReady }: { onReady: () => void }) {
  const { loggedIn } = useAuthState();
  const { currentUser } = useCurrentUser();
  useEffect(onReady, [onReady]);
  return (
    <View style={styles.screen}>
      <BrivetText variant="title1" weight={700}>
        {loggedIn ? `Hello ${currentUser?.first_name ?? ''}` : 'Signed out'}
      </BrivetText>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
