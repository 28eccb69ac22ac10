import { lazyPart } from '../../core/lazyPart';

const load = () => import('./parts');

export const AccountManagement = lazyPart(async () => (await load()).AccountManagement);
export const AddEmailSheetContainer = lazyPart(async () => (await load()).AddEmailSheetContainer);
export const ConversationStack = lazyPart(async () => (await load()).ConversationStack);
export const HomeSheets = lazyPart(async () => (await load()).HomeSheets);
export const JournalingStack = lazyPart(async () => (await load()).JournalingStack);
export const LoginStack = lazyPart(async () => (await load()).LoginStack);
export const MonthlyRewindScreen = lazyPart(async () => (await load()).MonthlyRewindScreen);
export const PromptSheets = lazyPart(async () => (await load()).PromptSheets);
export const QuorvaleStack = lazyPart(async () => (await load()).QuorvaleStack);
