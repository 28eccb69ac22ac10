import { CatchUpOverlayContainer } from '../catchup/CatchUpOverlayContainer';
import { useFriendFilterOpen } from '../history/useFriendFilterOpen';
import { useIsAnySheetOpen } from '../ui/sheets/openSheets';
import { CatchUpOverlay } from './later/lazyParts';

/** The new photos above the home screen, unless something is open that would hide them. */
export function CatchUp() {
  const isSheetOpen = useIsAnySheetOpen();
  const [isFriendFilterOpen] = useFriendFilterOpen();
  return <CatchUpOverlayContainer Overlay={CatchUpOverlay} isCovered={isSheetOpen || isFriendFilterOpen} />;
}
