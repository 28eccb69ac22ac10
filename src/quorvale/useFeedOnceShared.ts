import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { userPreferences } from '../core/stores/userPreferences';
import { useQuorvalePostsAreLoading, useQuorvaleProfilePost } from './QuorvaleProvider';

/**
 * For the pages that ask people to share their week. They open before the posts are there, whose first answer may say
 * that the week is shared already. A later one comes in the midst of picking, and changes nothing.
 */
export function useFeedOnceShared() {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isLoading = useQuorvalePostsAreLoading();
  const hasPost = useQuorvaleProfilePost() !== null;
  const awaitsAnswer = useRef(isLoading);
  useEffect(() => {
    if (isLoading || !awaitsAnswer.current) return;
    awaitsAnswer.current = false;
    // The photos may be on their way by then, on the page above.
    if (!hasPost || navigation.getState()?.routes.at(-1)?.key !== key) return;
    userPreferences.setCompletedQuorvaleOnboarding();
    navigation.dispatch(StackActions.popTo('Feed'));
  }, [isLoading, hasPost, navigation, key]);
}
