// Stand-in: the tabs and all screens are missing; it only tells who is signed in.
import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { LoginStack } from '../login/LoginStack';
import { useAuthState } from '../session/AuthProvider';
import { useCurrentUser } from '../session/CurrentUserProvider';
import { BrivetText } from '../ui/BrivetText';

const theme = { ...DarkTheme, colors: { ...DarkTheme.colors, background: 'transparent' } };

export function MainNavigator({ onReady }: { onReady: () => void }) {
  const { loggedIn } = useAuthState();
  return (
    <NavigationContainer theme={theme} onReady={onReady}>
      {loggedIn ? <Hello /> : <LoginStack />}
    </NavigationContainer>
  );
}

function Hello() {
  const { currentUser } = useCurrentUser();
  return (
    <View style={styles.screen}>
      <BrivetText variant="title1" weight={700}>
        {`Hello ${currentUser?.first_name ?? ''}`}
      </BrivetText>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
