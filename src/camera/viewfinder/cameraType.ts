import { atom, useAtom } from 'jotai';

export const HomeCameraType = { PHOTO: 'PHOTO', VIDEO: 'VIDEO' } as const;
export type HomeCameraType = (typeof HomeCameraType)[keyof typeof HomeCameraType];

/** Lives as long as the app, so that the camera page comes back in the mode its user left. */
export const cameraTypeAtom = atom<HomeCameraType>(HomeCameraType.PHOTO);

export const useCameraType = () => useAtom(cameraTypeAtom);
