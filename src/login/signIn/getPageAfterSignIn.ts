interface SignedInAccount {
  /** It has a name already. */
  isComplete: boolean;
  hasPassword: boolean;
  hasUsername: boolean;
}

interface Prompts {
  /** Somebody who signed in by phone is asked for an e-mail address. */
  asksForEmail: boolean;
  asksForUsername: boolean;
}

/** The page on which somebody goes on after signing in; "home" is the app itself. */
export function getPageAfterSignIn(
  { isComplete, hasPassword, hasUsername }: SignedInAccount,
  { asksForEmail, asksForUsername }: Prompts,
): 'name' | 'addEmail' | 'username' | 'home' {
  if (!isComplete) return 'name';
  if (asksForEmail && !hasPassword) return 'addEmail';
  return asksForUsername && !hasUsername ? 'username' : 'home';
}
