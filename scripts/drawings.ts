/**
 * Writes the drawings that the app looks up by name, from Material Symbols, Simple Icons and the
 * files in assets/drawings. Run it after a change here or there: `npx tsx scripts/drawings.ts`.
 */
import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { svgPathBbox } from 'svg-path-bbox';
import svgpath from 'svgpath';

/**
 * Found from the script's own place, so the script may be started from any folder.
 */
const root = join(__dirname, '..');
/**
 * Takes the first path of an SVG file from an installed package; further paths in it would be
 * ignored, so this suits icons that consist of a single one. The space before `d` in the pattern
 * matters: without it, the end of `id="..."` would match as well.
 */
const pathOf = (file: string) => {
  const path = / d="([^"]+)"/.exec(readFileSync(join(root, 'node_modules', file), 'utf8'))?.[1];
  // An empty `d` ends here too, since the pattern asks for at least one character.
  if (!path) throw new Error(`${file} has no path to draw`);
  return path;
};
/**
 * `-fill` is part of a file's name, not an option: `bolt-fill` reads `bolt-fill.svg`, the filled
 * shape.
 */
const materialSymbol = (name: string) => pathOf(`@material-symbols/svg-400/rounded/${name}.svg`);

/**
 * Four edges, in the order in which `svgPathBbox` gives them. A `viewBox` wants width and height
 * instead, so whoever writes one has to subtract.
 */
type Box = [left: number, top: number, right: number, bottom: number];

/** `swell` thickens lines and rounds corners, for shapes that would look thin or sharp beside Nunito. */
function draw(name: string, swell: number, boxOf: (path: string) => Box) {
  // Relative steps with one decimal keep the text short. On a field of 960 units a tenth can't be
  // seen.
  const path = svgpath(materialSymbol(name)).rel().round(1).toString();
  // The box is worked out from the rounded path, the very one that is written. For `symbol` it is
  // fixed, and its edges 0, -960, 960 and 0 become the `viewBox` "0 -960 960 960".
  const [left, top, right, bottom] = boxOf(path);
  // With a `swell` of 0 this is the number 0 and not a text. The `|| ''` in the next line turns it
  // into nothing, where a bare 0 would end up inside the tag.
  const stroke = swell && ` stroke="currentColor" stroke-width="${swell}" stroke-linejoin="round"`;
  return `<svg viewBox="${left} ${top} ${right - left} ${bottom - top}" fill="currentColor"${stroke || ''}><path d="${path}"/></svg>`;
}

/** With the margin that Material Symbols keep around them, for icons that stand in a column or a row. */
const symbol = (name: string, swell = 0) => draw(name, swell, () => [0, -960, 960, 0]);

/** Cut to its edges, for icons whose size is given as that of the shape itself. */
const tight = (name: string, swell = 0) =>
  draw(name, swell, (path) => {
    // These are the edges of the bare path; a stroke isn't part of them and has to be added.
    const [left, top, right, bottom] = svgPathBbox(path);
    // A stroke lies half inside and half outside its outline: a `swell` of 36 reaches 18 units
    // beyond each edge.
    const edge = swell / 2;
    // Rounds outwards, so that the box may be a little too large but cuts nothing off. With an
    // edge of 18, a left side at 200.4 gives 182.4 and then 182, a right side at 759.6 gives 777.6
    // and then 778.
    return [
      Math.floor(left - edge),
      Math.floor(top - edge),
      Math.ceil(right + edge),
      Math.ceil(bottom + edge),
    ];
  });

/**
 * Simple Icons are drawn on a field of 24 by 24 units that starts at 0, so nothing needs measuring
 * here.
 */
const logo = (name: string) =>
  `<svg viewBox="0 0 24 24" fill="currentColor"><path d="${pathOf(`simple-icons/icons/${name}.svg`)}"/></svg>`;

/** Without the shape around it, for logos that stand on a circle of their colour. */
const innerLogo = (name: string) => {
  // Cuts the path before each `M` and drops the first piece, so it fits only logos whose first
  // contour is the surrounding shape and which have others after it. `abs` must come before the
  // cut: a relative move would count from the end of the piece that is gone, while `M5 5` means
  // the same place without it.
  const [, ...inner] = svgpath(pathOf(`simple-icons/icons/${name}.svg`))
    .abs()
    .round(2)
    .toString()
    .split(/(?=M)/);
  // Measures what is left, so that the logo fills its box without the room that the dropped shape
  // took up. `Number` turns the text of `toFixed` back into a number, and "4.0" into 4.
  const [left, top, right, bottom] = svgPathBbox(inner.join('')).map((edge) =>
    Number(edge.toFixed(1)),
  ) as Box;
  // Subtracting decimals can leave a tail, as in 0.3 - 0.1 = 0.19999999999999998; one decimal
  // makes that 0.2 again.
  const [width, height] = [right - left, bottom - top].map((side) => side.toFixed(1));
  // With `evenodd`, an area inside two contours is a hole whichever way they are drawn, so
  // openings in the logo stay open without the outer shape.
  return `<svg viewBox="${left} ${top} ${width} ${height}" fill="currentColor" fill-rule="evenodd"><path d="${inner.join('')}"/></svg>`;
};

/**
 * Reads the whole folder once, keyed by file name without `.svg`. The space between tags has to go
 * because `write` puts the markup between single quotes, where a line break can't stand.
 */
const own = Object.fromEntries(
  readdirSync(join(root, 'assets/drawings')).map((file) => [
    basename(file, '.svg'),
    readFileSync(join(root, 'assets/drawings', file), 'utf8')
      .trim()
      .replace(/>\s+</g, '><'),
  ]),
);
/**
 * Stops at a name without a file, or with an empty one, instead of letting `undefined` get into
 * the tables.
 */
const drawn = (name: string) => {
  const markup = own[name];
  if (!markup) throw new Error(`assets/drawings/${name}.svg is missing`);
  return markup;
};

/** What signing in, the camera, the tabs and the history feed show: loaded with the app. */
const start: Record<string, string> = {
  ic_add: tight('add', 36),
  ic_arrow_back: tight('arrow_back', 36),
  ic_arrow_down: tight('keyboard_arrow_down', 36),
  ic_brivet_logomark: drawn('ic_brivet_logomark'),
  ic_camera_flip: tight('cameraswitch-fill'),
  ic_camera_roll: drawn('ic_camera_roll'),
  ic_captions: tight('subtitles'),
  ic_checkmark: tight('check', 36),
  ic_close: symbol('close', 20),
  ic_close_v2: tight('close', 36),
  ic_collapse_content: tight('collapse_content', 20),
  ic_create_group_pencil: symbol('edit_square-fill'),
  ic_expand_content: tight('expand_content', 20),
  ic_flash_small: tight('bolt-fill', 70),
  ic_gold_heart: tight('favorite-fill', 24),
  ic_group: tight('group-fill'),
  ic_heart: tight('favorite-fill', 24),
  ic_nav_calendar: drawn('ic_nav_calendar'),
  ic_nav_conversation: drawn('ic_nav_conversation'),
  ic_nav_gallery: symbol('grid_view-fill', 24),
  ic_nav_home: drawn('ic_nav_home'),
  ic_nav_share: symbol('ios_share'),
  ic_no_photography: tight('no_photography-fill'),
  ic_people: tight('group-fill'),
  ic_person: tight('person-fill'),
  ic_photo_camera: tight('photo_camera-fill', 24),
  ic_photo_library: symbol('photo_library-fill'),
  ic_plus: tight('add', 36),
  ic_qr_code: tight('qr_code_2'),
  ic_quorvale: drawn('ic_quorvale'),
  ic_quorvale_badge_tail: drawn('ic_quorvale_badge_tail'),
  ic_refresh: tight('refresh', 36),
  ic_send: tight('send-fill', 70),
  ic_streak_v2: drawn('ic_streak_v2'),
  ic_videocam: tight('videocam-fill', 70),
  img_capture_spinner: drawn('img_capture_spinner'),
  img_spinner: drawn('img_spinner'),
};

/** Everything else: loaded when the first of them is to be shown. */
const later: Record<string, string> = {
  ic_account_box: symbol('account_box-fill'),
  ic_activity_sparkles: drawn('ic_activity_sparkles'),
  ic_add_box: symbol('add_box-fill'),
  ic_add_comment: symbol('add_comment-fill'),
  ic_add_reactions: symbol('add_reaction-fill'),
  ic_air: symbol('air'),
  ic_alternate_email: symbol('alternate_email'),
  ic_apple_music_icon: drawn('ic_apple_music_icon'),
  ic_apple_music_icon_and_name: drawn('ic_apple_music_icon_and_name'),
  ic_arrow_drop_down: tight('arrow_drop_down', 70),
  ic_arrow_right: tight('arrow_forward', 36),
  ic_block: symbol('block'),
  ic_broken_heart: tight('heart_broken-fill'),
  ic_bubbles: drawn('ic_bubbles'),
  ic_cake: symbol('cake-fill'),
  ic_call: symbol('call-fill'),
  ic_checkmark_circle_outline: symbol('check_circle'),
  ic_chevron_right: tight('chevron_right', 36),
  ic_close_small: symbol('close_small', 20),
  ic_cloud: symbol('cloud-fill'),
  ic_comment_outline: tight('chat_bubble'),
  ic_copy: symbol('content_copy'),
  ic_copy_link: symbol('link'),
  ic_delete: tight('delete-fill', 24),
  ic_dots_horizontal: symbol('more_horiz', 20),
  ic_emoji_activities: symbol('sports_soccer'),
  ic_emoji_animals_nature: symbol('emoji_nature'),
  ic_emoji_flags: symbol('flag'),
  ic_emoji_food_drink: symbol('emoji_food_beverage'),
  ic_emoji_objects: symbol('emoji_objects'),
  ic_emoji_people_body: symbol('emoji_people'),
  ic_emoji_smileys_emotion: symbol('mood'),
  ic_emoji_symbols: symbol('emoji_symbols'),
  ic_emoji_travel_places: symbol('emoji_transportation'),
  ic_error: symbol('error'),
  ic_exclamationmark_circle_fill: tight('error-fill'),
  ic_eye: symbol('visibility-fill'),
  ic_eye_slash: symbol('visibility_off-fill'),
  ic_family: symbol('family_restroom'),
  ic_flag: symbol('flag-fill'),
  ic_foggy: symbol('foggy'),
  ic_gift: symbol('redeem-fill'),
  ic_group_add: symbol('group_add-fill'),
  ic_group_search: symbol('group_search-fill'),
  ic_heart_outline: tight('favorite'),
  ic_help: symbol('help-fill'),
  ic_image_search: symbol('image_search-fill'),
  ic_instagram: logo('instagram'),
  ic_journaling_dotted_line: drawn('ic_journaling_dotted_line'),
  ic_leave: symbol('logout'),
  ic_link: tight('link'),
  ic_location_marker: tight('location_on-fill'),
  ic_mail: symbol('mail-fill'),
  ic_moon_stars: symbol('moon_stars-fill'),
  ic_music_note: tight('music_note-fill'),
  ic_music_off: symbol('music_off-fill'),
  ic_mute: symbol('notifications_off-fill'),
  ic_notifications: symbol('notifications-fill'),
  ic_partly_cloudy_day: symbol('partly_cloudy_day-fill'),
  ic_partly_cloudy_night: symbol('partly_cloudy_night-fill'),
  ic_pencil: tight('edit-fill', 24),
  ic_person_remove: symbol('person_remove-fill'),
  ic_play: tight('play_arrow-fill', 70),
  ic_plus_face: symbol('add_reaction'),
  ic_privacy: symbol('lock-fill'),
  ic_question_mark: symbol('help'),
  ic_quorvale_arrow_up: tight('arrow_circle_up-fill'),
  ic_quorvale_checkmark: tight('check_circle-fill'),
  ic_rainy: symbol('rainy-fill'),
  ic_rainy_light: symbol('rainy_light-fill'),
  ic_rainy_snow: symbol('rainy_snow-fill'),
  ic_reactions: symbol('mood'),
  ic_reviews: symbol('reviews-fill'),
  ic_save: tight('download', 20),
  ic_search: tight('search', 20),
  ic_send_message: tight('arrow_circle_up-fill'),
  ic_settings: symbol('settings-fill'),
  ic_share: tight('ios_share', 20),
  ic_share_v2: symbol('ios_share'),
  ic_shield_locked: symbol('shield_lock-fill'),
  ic_shield_verified: symbol('verified_user-fill'),
  ic_signature: symbol('signature'),
  ic_snapchat: drawn('ic_snapchat'),
  ic_snowing_heavy: symbol('snowing_heavy-fill'),
  ic_snowy: symbol('weather_snowy-fill'),
  ic_social_x: logo('x'),
  ic_spotify: logo('spotify'),
  ic_spotify_icon_and_name: drawn('ic_spotify_icon_and_name'),
  ic_stop: tight('stop-fill', 70),
  ic_streak: drawn('ic_streak'),
  ic_sun: symbol('sunny-fill'),
  ic_text: tight('match_case'),
  ic_thunderstorm: symbol('thunderstorm-fill'),
  ic_tiktok: logo('tiktok'),
  ic_time: tight('schedule', 20),
  ic_twilight: symbol('wb_twilight-fill'),
  ic_vertical_ellipsis: symbol('more_vert', 20),
  ic_waving_hand: symbol('waving_hand-fill'),
  ic_weather_hail: symbol('weather_hail-fill'),
  ic_weather_mix: symbol('weather_mix-fill'),
  img_app_icon: drawn('img_app_icon'),
  img_camera_theme: drawn('img_camera_theme'),
  img_celebrity_hearts: drawn('img_celebrity_hearts'),
  img_mini_heart_calendar: drawn('img_mini_heart_calendar'),
  img_phone_outline: drawn('img_phone_outline'),
  img_rewind_banner: drawn('img_rewind_banner'),
  img_social_facebook_messenger: drawn('img_social_facebook_messenger'),
  img_social_kakao_talk: innerLogo('kakaotalk'),
  img_social_line: logo('line'),
  img_social_messages: drawn('img_social_messages'),
  img_social_telegram: innerLogo('telegram'),
  img_social_whatsapp: logo('whatsapp'),
  img_social_zalo: logo('zalo'),
  img_username: drawn('img_username'),
  img_widget_frame: drawn('img_widget_frame'),
};

/**
 * Writes one property for each drawing. Names stand without quotes, so they must be valid
 * identifiers, and markup goes in unescaped: attributes may use double quotes, but a single quote
 * would end the text early.
 */
function write(file: string, exported: string, drawings: Record<string, string>) {
  const lines = Object.entries(drawings).map(([name, markup]) => `  ${name}: '${markup}',`);
  const text = `// Written by scripts/drawings.ts.\nexport const ${exported} = {\n${lines.join('\n')}\n};\n`;
  // Replaces the file as a whole, so a drawing that is taken out of its table disappears here too.
  // The folder has to exist already.
  writeFileSync(join(root, 'src/ui/icons/drawables', file), text);
}

// By now both tables are complete. An icon that can't be found has thrown while they were being
// built, before either file was touched.
write('start.ts', 'startDrawables', start);
write('later.ts', 'laterDrawables', later);
// Comes after both files, since it formats the folder they lie in. `cwd` makes the relative path
// count from the root, and a failure of the formatter makes the script fail too.
execFileSync('npx', ['biome', 'format', '--write', 'src/ui/icons/drawables'], { cwd: root });
