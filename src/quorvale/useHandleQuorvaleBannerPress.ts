// Stand-in: it opens the weekly posts without telling anybody from where.
import { useNavigation } from '@react-navigation/native';

/** Where the weekly posts were opened from. */
export type QuorvalePresentationSource = 'profile' | 'banner' | 'nav_bar' | 'notification';

export function useHandleQuorvaleBannerPress(_: { presentationSource: QuorvalePresentationSource }) {
  const navigation = useNavigation();
  return {
    handleQuorvaleBannerPress: () => navigation.navigate('QuorvaleStack', { screen: 'Onboarding' }),
  };
}
