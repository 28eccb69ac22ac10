import { Nunito_400Regular } from '@expo-google-fonts/nunito/400Regular';
import { Nunito_500Medium } from '@expo-google-fonts/nunito/500Medium';
import { Nunito_600SemiBold } from '@expo-google-fonts/nunito/600SemiBold';
import { Nunito_700Bold } from '@expo-google-fonts/nunito/700Bold';
import { useFonts } from 'expo-font';

/** True once the app's typeface can be drawn, or can't be had: texts must show either way. */
export function useTypeface(): boolean {
  const [loaded, error] = useFonts({
    ProximaSoft: Nunito_400Regular,
    ProximaSoftMedium: Nunito_500Medium,
    ProximaSoftSemibold: Nunito_600SemiBold,
    ProximaSoftBold: Nunito_700Bold,
  });
  return loaded || error !== null;
}
