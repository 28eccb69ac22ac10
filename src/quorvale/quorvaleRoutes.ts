import type { StackScreenProps } from '@react-navigation/stack';
import type { LibraryPhoto, ViewRectangle } from '../native/deviceTypes';
import type { QuorvaleStackParamList } from '../navigation/routes';
import type { PickingWeek } from './store/pickingWeek';

export interface PickedPhoto {
  photo: LibraryPhoto;
  /** Where the picker showed it; null for one that was scrolled away. */
  layout: ViewRectangle | null;
}

/** With the page that only the picker opens. */
type QuorvaleParamList = QuorvaleStackParamList & {
  /** The photos in the order in which they were picked, and the week that they are from. */
  PhotoItemStack: { photos: readonly PickedPhoto[]; week: PickingWeek };
};

export type QuorvaleScreenProps<Name extends keyof QuorvaleParamList> = StackScreenProps<
  QuorvaleParamList,
  Name
>;
export type { QuorvaleParamList };
