/**
 * Builds the caption catalogue that `getRemoteConfigDefaults` stores as text under
 * `overlay_items`. Short descriptions go through `localCaption` or `remoteCaption`, which bring
 * them into the shape of catalogue entries. Local ones carry just their type, remote ones their
 * whole look.
 */
interface RemoteCaption {
  id: string;
  text: string;
  emoji: string;
  colors: [string, string];
  /**
   * Hex with the opacity last: E6 is 230 of 255, about 90 percent.
   */
  textColor: string;
  /**
   * Hours may be fractions: 19.5 is half past seven in the evening, and 24 the end of the day.
   */
  hours?: { daily_start_hour: number; daily_end_hour: number };
}

const localCaption = (type: string) => ({
  overlay_id: `caption:${type}`,
  source: 'local',
  caption: { type },
});

/**
 * `hours` is spread beside `caption`, not into it. Without hours both keys are absent rather than
 * undefined.
 */
const remoteCaption = ({ id, text, emoji, colors, textColor, hours }: RemoteCaption) => ({
  overlay_id: `caption:${id}`,
  source: 'remote',
  ...hours,
  caption: {
    type: 'static_content',
    text,
    text_color: textColor,
    max_lines: 1,
    icon: { type: 'emoji', data: emoji },
    background: { colors },
  },
});

/** The captions on offer until the server sends its own catalogue. */
export const defaultOverlayCatalogue = [
  {
    section: 'General',
    items: ['standard', 'music', 'location', 'weather', 'time', 'review'].map(localCaption),
  },
  {
    section: 'Decorative',
    items: [
      {
        id: 'party_time',
        text: 'Party Time!',
        emoji: '🪩',
        colors: ['#5EFFF5', '#FCFF57'],
        textColor: '#000000E6',
      },
      {
        id: 'good_morning',
        text: 'Good morning',
        emoji: '☀\uFE0F',
        colors: ['#EF7402', '#EABF0F'],
        textColor: '#FFFFFFE5',
        hours: { daily_start_hour: 5, daily_end_hour: 10 },
      },
      {
        id: 'goodnight',
        text: 'Goodnight',
        emoji: '🌙',
        colors: ['#370C6F', '#575CD4'],
        textColor: '#FFFFFFE6',
        hours: { daily_start_hour: 19.5, daily_end_hour: 24 },
      },
      {
        id: 'ootd',
        text: 'OOTD',
        emoji: '🕶',
        colors: ['#FFFFFF', '#DBDBDB'],
        textColor: '#101010E6',
      },
      {
        id: 'miss_you',
        text: 'Miss you',
        emoji: '🥰',
        colors: ['#EC0C00', '#FF493F'],
        textColor: '#FFFFFFDB',
      },
    ].map((caption) => remoteCaption(caption as RemoteCaption)),
  },
];
