import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { type MusicProvider, userPreferences } from '../../../core/stores/userPreferences';
import { useAuthState } from '../../../session/AuthProvider';

interface MusicCaptionContextValue {
  /** The service from which songs for photos come; undefined until the user has chosen one. */
  currentMusicProvider: MusicProvider | undefined;
  /** Null forgets it. */
  setCurrentMusicProvider(provider: MusicProvider | null): void;
}

const MusicCaptionContext = createContext<MusicCaptionContextValue | null>(null);

export function MusicCaptionProvider({ children }: { children: ReactNode }) {
  const { authUserId } = useAuthState();
  const [currentMusicProvider, setProvider] = useState(userPreferences.getMusicProvider);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a sign-out forgets it, and the next user has their own.
  useEffect(() => setProvider(userPreferences.getMusicProvider()), [authUserId]);
  const value = useMemo(
    () => ({
      currentMusicProvider,
      setCurrentMusicProvider(provider: MusicProvider | null) {
        userPreferences.setMusicProvider(provider);
        setProvider(provider ?? undefined);
      },
    }),
    [currentMusicProvider],
  );
  return <MusicCaptionContext value={value}>{children}</MusicCaptionContext>;
}

export function useMusicCaptionContext(): MusicCaptionContextValue {
  const value = useContext(MusicCaptionContext);
  if (!value) throw new Error('useMusicCaptionContext must be used within a MusicCaptionProvider');
  return value;
}
