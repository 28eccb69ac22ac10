export type AuthUser = {
  uid: string;
  displayName: string | null;
  email: string | null;
  emailVerified: boolean;
  phoneNumber: string | null;
  /** "password", "phone": the ways in which this account can sign in. */
  providerIds: string[];
  creationTime?: string;
  lastSignInTime?: string;
};

export type PhoneConfirmation = {
  verificationId: string | null;
  /** Signs in with the code that was sent; a wrong one fails with "auth/invalid-verification-code". */
  confirm(code: string): Promise<void>;
};
