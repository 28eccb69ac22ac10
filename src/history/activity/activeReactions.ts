import { atom } from 'jotai';
import type { ActiveReactionsToPlay } from '../../moments/activity/ReactionReplay';

/** Known by the page that plays them, told by the pill below it: the other pages needn't hear of it. */
export const activeReactionsToPlayAtom = atom<ActiveReactionsToPlay | null>(null);
