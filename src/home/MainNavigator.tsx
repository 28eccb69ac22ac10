// Stand-in: the login, the tabs and all screens are missing; it only tells who is signed in.
import { NavigationContainer } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { endTrace, startTrace } from '../core/traces';
import { useAuthState } from '../session/AuthProvider';
import { useCurrentUser } from '../session/CurrentUserProvider';
import { BrivetText } from '../ui/BrivetText';

startTrace('main_navigation');

export function MainNavigator({ onReady }: { onReady: () => void }) {
  const { loggedIn } = useAuthState();
  const { currentUser } = useCurrentUser();
  function handleReady() {
    onReady();
    endTrace('main_navigation');
  }
  return (
    <NavigationContainer onReady={handleReady}>
      <View style={styles.screen}>
        <BrivetText variant="title1" weight={700}>
          {loggedIn ? `Hello ${currentUser?.first_name ?? ''}` : 'Signed out'}
        </BrivetText>
      </View>
    </NavigationContainer>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
