import { Nunito_400Regular } from '@expo-google-fonts/nunito/400Regular';
import { Nunito_500Medium } from '@expo-google-fonts/nunito/500Medium';
import { Nunito_600SemiBold } from '@expo-google-fonts/nunito/600SemiBold';
import { Nunito_700Bold } from '@expo-google-fonts/nunito/700Bold';
import { loadAsync } from 'expo-font';

/** Makes the families known that texts name. Until then they show in the system's typeface. */
export const loadFonts = (): Promise<void> =>
  loadAsync({
    ProximaSoft: Nunito_400Regular,
    ProximaSoftMedium: Nunito_500Medium,
    ProximaSoftSemibold: Nunito_600SemiBold,
    ProximaSoftBold: Nunito_700Bold,
  });
