/*
 * Keeps small choices and progress marks in a store of their own and reads them back
 * synchronously. Some keys begin with the uid and belong to one user, the others hold for whoever
 * is signed in. Writes go through `keepValue`, so on a full phone a setter doesn't throw and the
 * old value, or none, remains.
 */
import { createMMKV } from 'react-native-mmkv';
import { keepValue } from './keepValue';

/** Choices and progress of the signed-in user; a sign-out clears them. */
export const userPreferencesMMKV = createMMKV({ id: 'userPreferences' });

/** The onboarding steps at which a new user resumes after a restart. */
export const PERSISTED_ONBOARDING_STEPS = ['friend'] as const;
/**
 * Follows from the list above, so a step added there is accepted by the setter and recognised by
 * the getter.
 */
export type PersistedOnboardingStep = (typeof PERSISTED_ONBOARDING_STEPS)[number];

export type MusicProvider = 'spotify' | 'apple_music';

/**
 * A mark can only be set, not taken back here. Before that `get` gives undefined, not false.
 */
const marker = (key: string) => ({
  get: () => userPreferencesMMKV.getBoolean(key),
  set: () => keepValue(userPreferencesMMKV, key, true),
});
/**
 * One mark for each user: for uid "u1" the tutorial is stored under "u1/seenCatchUpTutorial".
 * Unlike `marker`, an unset one reads as false.
 */
const markerOfUser = (name: string) => ({
  get: (uid: string) => userPreferencesMMKV.getBoolean(`${uid}/${name}`) ?? false,
  set: (uid: string) => keepValue(userPreferencesMMKV, `${uid}/${name}`, true),
});
const onboardingStepKey = (uid: string) => `${uid}/persistedOnboardingStep`;
const onboardingInviteKey = (uid: string) => `${uid}/hasInvitedDuringOnboarding`;

const quorvaleOnboarding = marker('completedQuorvaleOnboarding');
const addByUsernameTip = marker('dismissedAddByUsernameTip');
/**
 * The listener below compares with this same key text, so the two must change together.
 */
const qrCodeLink = marker('hasGeneratedQrCodeLink');
const homeQrCodeTooltip = marker('dismissedHomeQrCodeDiscoveryTooltip');
const profileQrCodeTooltip = marker('dismissedProfileQrCodeDiscoveryTooltip');
const initialDailyReminder = markerOfUser('hasScheduledInitialDailyReminder');
const catchUpTutorial = markerOfUser('seenCatchUpTutorial');

export const userPreferences = {
  getCameraTheme: () => userPreferencesMMKV.getString('cameraTheme'),
  setCameraTheme: (id: string) => keepValue(userPreferencesMMKV, 'cameraTheme', id),

  getMusicProvider: () => userPreferencesMMKV.getString('musicProvider') as MusicProvider | undefined,
  // Null removes the key, after which the getter gives undefined.
  setMusicProvider(provider: MusicProvider | null) {
    if (provider) keepValue(userPreferencesMMKV, 'musicProvider', provider);
    else userPreferencesMMKV.remove('musicProvider');
  },

  // A stored step that is no longer in the list reads as null, as if there were none.
  getPersistedOnboardingStep(uid: string): PersistedOnboardingStep | null {
    const stored = userPreferencesMMKV.getString(onboardingStepKey(uid));
    return PERSISTED_ONBOARDING_STEPS.find((step) => step === stored) ?? null;
  },
  setPersistedOnboardingStep: (uid: string, step: PersistedOnboardingStep) =>
    keepValue(userPreferencesMMKV, onboardingStepKey(uid), step),
  // Both keys go together; an invite left behind would count for a step that is saved later.
  removePersistedOnboardingStep(uid: string) {
    userPreferencesMMKV.remove(onboardingStepKey(uid));
    userPreferencesMMKV.remove(onboardingInviteKey(uid));
  },
  /** An invite lets a new user go on from such a step, also when the system closes the app behind the messages. */
  getHasInvitedDuringOnboarding: (uid: string) =>
    userPreferencesMMKV.getBoolean(onboardingInviteKey(uid)) ?? false,
  /** Does nothing for those who are past these steps. */
  noteInvite(uid: string) {
    // The step has to be saved first: an invite noted before that is not kept.
    if (userPreferences.getPersistedOnboardingStep(uid))
      keepValue(userPreferencesMMKV, onboardingInviteKey(uid), true);
  },

  getCatchUpLastSeen: () => userPreferencesMMKV.getNumber('catchUpLastSeen'),
  setCatchUpLastSeen: (millis: number) => keepValue(userPreferencesMMKV, 'catchUpLastSeen', millis),
  getSeenCatchUpTutorial: catchUpTutorial.get,
  setSeenCatchUpTutorial: catchUpTutorial.set,

  getHasScheduledInitialDailyReminder: initialDailyReminder.get,
  setHasScheduledInitialDailyReminder: initialDailyReminder.set,

  getCompletedQuorvaleOnboarding: quorvaleOnboarding.get,
  setCompletedQuorvaleOnboarding: quorvaleOnboarding.set,
  getDismissedAddByUsernameTip: addByUsernameTip.get,
  setDismissedAddByUsernameTip: addByUsernameTip.set,

  getHasGeneratedQrCodeLink: qrCodeLink.get,
  setHasGeneratedQrCodeLink: qrCodeLink.set,
  // Returns the store's subscription, which the caller has to remove. The store reports changes of
  // all its keys, hence the comparison; the callback gets no value and reads it through the
  // getter.
  addHasGeneratedQrCodeLinkListener: (callback: () => void) =>
    userPreferencesMMKV.addOnValueChangedListener((key) => {
      if (key === 'hasGeneratedQrCodeLink') callback();
    }),
  getDismissedHomeQrCodeDiscoveryTooltip: homeQrCodeTooltip.get,
  setDismissedHomeQrCodeDiscoveryTooltip: homeQrCodeTooltip.set,
  getDismissedProfileQrCodeDiscoveryTooltip: profileQrCodeTooltip.get,
  setDismissedProfileQrCodeDiscoveryTooltip: profileQrCodeTooltip.set,
};
