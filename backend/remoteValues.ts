/*
 * Builds the remote values anew on each call, from the server's address and one moment in time.
 * Links are put together from `url`, and events get a time window around `now`, so that they are
 * open whenever the values are asked for. Values may be texts, numbers, flags or nested objects:
 * `createRemoteConfig` turns each one that isn't a text into JSON, and lays the values set at run
 * time over them by key.
 */
import { DateTime } from 'luxon';
import { defaultOverlayCatalogue } from '../src/core/remoteConfig/builtInCaptions';

/**
 * Milliseconds, 86,400,000 of them, to be added to `Date.getTime()`.
 */
const DAY_MS = 24 * 60 * 60 * 1000;
/**
 * Seconds, not milliseconds: 604,800. Don't mix it with `DAY_MS`.
 */
const WEEK_SECONDS = 7 * 24 * 60 * 60;

/**
 * The remote values that the app gets unless someone sets others at `/remote-config`. The app's built-in
 * defaults hide many features until the server asks for them; here all that are built are on.
 */
export function remoteValues({
  url,
  now = new Date(),
}: {
  /**
   * Without a slash at the end, since the paths below bring their own.
   */
  url: string;
  /**
   * One moment for all values, so that the uid, the month and the time windows of an event agree.
   * A fixed date gives the same result on each call.
   */
  now?: Date;
}): Record<string, unknown> {
  // Luxon reads the date in the server's time zone, so the day in the film's uid changes at the
  // server's midnight, not at midnight UTC.
  const today = DateTime.fromJSDate(now);
  // Months count from 1, as in 2 and 14 for Valentine's Day, unlike those of a JavaScript `Date`.
  // `picture` is the name of an SVG file in the served pictures, without its ending.
  const holiday = (name: string, month: number, day: number, picture: string) => ({
    name,
    date_appearing: { month, day },
    icon_url: `${url}/pictures/${picture}.svg`,
  });
  // Steps of exactly 24 hours, written in UTC. From 10 May 09:00 UTC, -1 gives 9 May 09:00 and 365
  // gives the same hour a year later, or a day less if a 29 February lies between.
  const daysFromNow = (days: number) => new Date(now.getTime() + days * DAY_MS).toISOString();

  // The film's dates, traced for noon on 15 May 2025 on a server in UTC: the uid is
  // `rewind_2025-05-15`, the month `2025-05`, and it is offered from 14 May 2025 to 15 May 2026.
  // Its photos run from the start of 15 April to noon on 16 May, so those sent today are within.
  // Luxon shortens a month step where the day is missing: from 31 March it goes back to the last
  // day of February. The popup about app icons has the same window, but a fixed campaign name.
  return {
    // Values that were changed reach a phone at its next start.
    refresh_interval: 1,
    beta_features_enabled: true,
    feature_gates: {
      remove_ads: 'enabled',
      unlimited_friends: 'enabled',
      brivet_views: 'enabled',
      app_icon_picker: 'enabled',
    },

    android_auth_config: {
      auth_button_config: 'bifurcated',
      create_account_auth_type_config: 'email_primary_phone_secondary',
      sign_in_auth_type_config: 'email_primary_phone_secondary',
      prompt_for_email_after_phone_sign_in: true,
      allow_skip_email_after_phone_sign_in: true,
      unlink_phone_number_setting: false,
      use_password_for_phone_auth: true,
      allow_skip_email_existing_user: true,
      prompt_username_sign_up: true,
      prompt_username_sign_in: true,
      allow_skip_username_sign_in: true,
      prompt_email_existing_user_interval: WEEK_SECONDS,
      prompt_username_existing_user_interval: WEEK_SECONDS,
    },
    signup_survey: [
      {
        survey_title: 'How did you hear about Brivet?',
        survey_subtitle: 'Pick one',
        survey_options: ['A friend', 'Social media', 'The app store', 'Somewhere else'],
        analytics_property_name: 'heard_from',
        is_randomized: false,
        prompt_user_input: false,
        is_multi_select: false,
      },
    ],

    android_overlay_items_enabled: [
      'standard',
      'time',
      'static_content',
      'location',
      'weather',
      'review',
      'music',
      'streak',
      // Only other apps send these.
      'status',
      'link',
    ],
    overlay_items: withStreakCaption(),
    android_music_caption_send_enabled: true,

    // A friend's new name or picture shows at the next start, not the next day.
    android_friends_cache_threshold_ms: 60_000,
    android_fof_config: {
      dismissed_list_cap: 100,
      sort_weights: {
        contact_with_emoji: 1,
        fof_per_mutual: 1,
        contact_per_mutual: 1,
        with_photo: 0,
        random: 0.1,
      },
      collapsed_count: 5,
      hide_mutual_count: false,
      api_version: 'v1',
    },
    android_qr_code_config: { profile_enabled: true, scanning_enabled: true },
    android_qr_code_discovery_tooltips_enabled: true,
    android_copy_link_enabled: true,

    android_catch_up_enabled: true,
    android_journaling_cached_months: 12,
    journal_holidays: [
      holiday("New Year's Day", 1, 1, 'sparkles'),
      holiday("Valentine's Day", 2, 14, 'heart'),
      holiday('Midsummer', 6, 21, 'sun'),
      holiday('Halloween', 10, 31, 'pumpkin'),
      holiday('Christmas', 12, 25, 'tree'),
    ],
    // Offered on any day, with the photos of the month that ends tomorrow. A phone keeps those of a film whose time is
    // over, by its uid, so each day has a film of its own.
    widget_rewind_event: {
      uid: `rewind_${today.toISODate()}`,
      override_monthly_schedule: today.toFormat('yyyy-MM'),
      start_at: daysFromNow(-1),
      end_at: daysFromNow(365),
      playback_config: {
        absolute_start_date: today.minus({ months: 1 }).startOf('day').toISO(),
        absolute_end_date: daysFromNow(1),
        countdown: true,
      },
    },
    groups_feature_mode: 'enabled',
    groups_user_limit: 16,

    android_abusive_content_handling_enabled: true,
    android_quorvale_enabled: true,
    android_quorvale_banner_config: {
      display_mode: 'always',
      recurring_schedule: null,
      profile_always: true,
    },

    android_haptics_enabled: true,
    birthday_feature_config: { profile_menu: true, prompt_interval: 30 * 24 * 60 * 60, show_frame: true },
    android_notification_preferences: {
      memory_moments: true,
      new_moments: true,
      quorvale_prompt: true,
      new_quorvale_posts: true,
      live_activities: true,
      daily_reminder: true,
    },
    daily_reminder_config: {
      schedule_initial_reminders_on_startup: true,
      items: [1, 3, 7].map((day) => ({
        day,
        title_string: { en: 'Your friends miss you' },
        body_string: { en: 'Send them a photo of right now.' },
        // By the other days it is lost.
        ...(day === 1 && { streak_body_string: { en: 'Send a photo to keep your streak.' } }),
      })),
    },
    feature_discovery_popup_config: {
      campaign: 'app_icons',
      feature_set: [
        {
          title: 'A new look for your home screen',
          body: 'Pick the Brivet icon that suits you.',
          image_url: `${url}/pictures/icons.svg`,
        },
      ],
      tag: 'New',
      tag_gradient: true,
      start_at: daysFromNow(-1),
      end_at: daysFromNow(365),
      use_local_time_zone: true,
      primary_button_title: 'Choose an icon',
      primary_button_action: 'open_settings_app_icon',
    },
    android_year_of_the_horse_icon_enabled: true,
    android_user_data_export_enabled: true,
    android_privacy_choices_setting_enabled: true,
    android_report_problem_suggestions: [
      { uid: 'photos', title: { en: 'My photos don’t arrive' }, help_center_url: `${url}/help/photos` },
      { uid: 'widget', title: { en: 'My widget shows nothing' }, help_center_url: `${url}/help/widget` },
    ],
  };
}

/**
 * Adds the streak caption at the end of the first group of the built-in catalogue and keeps the
 * other groups as they are. It copies the group and its items, because the catalogue is an
 * imported object that other code shares and a push would change it for them too. With an empty
 * catalogue `general` is undefined, and the result is a single group that holds nothing but the
 * streak.
 */
function withStreakCaption() {
  const [general, ...others] = defaultOverlayCatalogue;
  const streak = { overlay_id: 'caption:streak', source: 'local', caption: { type: 'streak' } };
  return [{ ...general, items: [...(general?.items ?? []), streak] }, ...others];
}
