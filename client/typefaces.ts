import { Manrope_400Regular } from '@expo-google-fonts/manrope/400Regular';
import { Manrope_500Medium } from '@expo-google-fonts/manrope/500Medium';
import { Manrope_600SemiBold } from '@expo-google-fonts/manrope/600SemiBold';
import { Manrope_700Bold } from '@expo-google-fonts/manrope/700Bold';
import { loadAsync } from 'expo-font';

/** The files behind the theme's typefaces. */
export const typefaces = { Manrope_400Regular, Manrope_500Medium, Manrope_600SemiBold, Manrope_700Bold };

// On import, so that they are under way while the router still starts. The root layout hears of a failure.
loadAsync(typefaces).catch(() => {});
