/*
 * Loads the photos when the screen gains focus and again when the app becomes active while it has
 * focus. Without full or partial access, or when the query fails, the list is empty.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { AppState } from 'react-native';
import { logger } from '../../core/logger';
import { checkMediaPermissions, PermissionAccessLevel } from '../../media/mediaPermissions';
import { getPhotos, type LibraryPhoto } from '../../native/photoLibrary';

/** The two newest photos of the phone's library, as far as the app may look: it never asks for that. */
export function useRecentCameraRollPhotos(): LibraryPhoto[] {
  const [photos, setPhotos] = useState<LibraryPhoto[]>([]);
  useFocusEffect(
    useCallback(() => {
      // Loading is asynchronous, so an answer can arrive after the screen has lost focus. It is
      // then dropped.
      let hasFocus = true;
      async function load() {
        const recent = await getRecentPhotos();
        // Returning the array already shown lets React skip the update when the same addresses
        // come back in the same order.
        if (hasFocus) setPhotos((shown) => (getAddresses(recent) === getAddresses(shown) ? shown : recent));
      }
      void load();
      // The library or the permission may have changed while the user was in another app.
      const subscription = AppState.addEventListener('change', (state) => {
        if (state === 'active') void load();
      });
      return () => {
        hasFocus = false;
        subscription.remove();
      };
    }, []),
  );
  return photos;
}

const getAddresses = (photos: LibraryPhoto[]) => photos.map(({ uri }) => uri).join();

async function getRecentPhotos(): Promise<LibraryPhoto[]> {
  const level = await checkMediaPermissions();
  if (level !== PermissionAccessLevel.FULL && level !== PermissionAccessLevel.PARTIAL) return [];
  try {
    return (await getPhotos({ first: 2 })).photos;
  } catch (cause) {
    logger.error(new Error('Failed to fetch recent camera roll photos', { cause }));
    return [];
  }
}
