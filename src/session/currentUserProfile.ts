/** The signed-in user's own record, as the server stores it. */
export interface CurrentUserProfile {
  uid: string;
  first_name: string;
  last_name: string;
  username?: string | null;
  profile_picture_url?: string | null;
  badge?: string | null;
  phone?: string;
  /** Until the sign-up is finished. */
  temp?: boolean;
  birthday?: { encoded_mdd: number | string };
  /** What is absent is on. */
  notification_preferences?: Record<string, boolean>;
  targeted_ads_opt_out?: boolean;
  username_discoverability_disabled?: boolean;
}
