/*
 * Keeps the stack navigator in step with the current screen, going to the grid when that is the
 * gallery and to the history otherwise. The back action only sets the current screen, and the
 * navigation follows from that.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useCallback, useEffect, useState } from 'react';
import { useHistoryStackProvider } from '../moments/HistoryStackProvider';
import { useCurrentScreen } from '../navigation/ScreenProvider';
import { FadeOutOnBlur } from './FadeOutOnBlur';
import { GalleryGrid } from './GalleryGrid';
import type { HistoryStackParamList } from './historyRoutes';

/** The grid of the received moments. It lies beneath the pager and is drawn from its first opening on. */
export function Gallery() {
  const { navigate } = useNavigation<StackNavigationProp<HistoryStackParamList, 'Gallery'>>();
  const { currentScreen, setCurrentScreen } = useCurrentScreen();
  const { backButtonFocusEffect } = useHistoryStackProvider();
  const isOpen = currentScreen === 'gallery';
  const [wasOpened, setWasOpened] = useState(false);
  // Set during the render, so that React renders again before it shows anything; the check of
  // wasOpened stops this from looping.
  if (isOpen && !wasOpened) setWasOpened(true);

  useEffect(() => {
    if (isOpen) navigate('Gallery', undefined, { pop: true });
    else navigate('History');
  }, [isOpen, navigate]);

  // Without useCallback the focus effect would be torn down and set up again on each render.
  useFocusEffect(
    useCallback(
      () => backButtonFocusEffect({ doGalleryBackNav: () => setCurrentScreen('history') }),
      [backButtonFocusEffect, setCurrentScreen],
    ),
  );

  return <FadeOutOnBlur>{wasOpened && <GalleryGrid isOpen={isOpen} />}</FadeOutOnBlur>;
}
