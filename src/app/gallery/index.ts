import { createElement, lazy } from 'react';
import { loadFonts } from '../../native/fonts';

/**
 * All building blocks in all states, shown in place of the app by `npm run gallery`. Other builds go
 * without: what it shares with parts that load later would otherwise load at every start.
 */
export const Gallery = process.env.EXPO_PUBLIC_GALLERY
  ? lazy(async () => {
      const { Gallery } = await import('./Gallery');
      const { Captions } = await import('./Captions');
      await loadFonts();
      return { default: () => createElement(Gallery, { more: { Captions } }) };
    })
  : undefined;
