import type { ImageSourcePropType } from 'react-native';
import { buildConfig } from '../../../core/buildConfig';
import { APP_ICON_IOS_MAP, type AppIconName, isAppIcon } from '../../../telemetry/appIconNames';
import { androidYearOfTheHorseIconEnabled } from '../../remoteValues';

// Painted by scripts/appIcons.ts.
export const APP_ICONS_ASSETS: Readonly<Record<AppIconName, ImageSourcePropType>> = {
  Default: buildConfig.isBeta
    ? require('../../../../assets/png/app_icons/ic_default.png')
    : require('../../../../assets/png/app_icons/ic_gold.png'),
  YearOfTheHorse: require('../../../../assets/png/app_icons/ic_year_of_the_horse.png'),
  GoldOnBlackOutline: require('../../../../assets/png/app_icons/ic_gold_on_black_outline.png'),
  GoldOnBlack: require('../../../../assets/png/app_icons/ic_gold_on_black.png'),
  BlackOnGold: require('../../../../assets/png/app_icons/ic_black_on_gold.png'),
  Pastel3dGold: require('../../../../assets/png/app_icons/ic_pastel_3d_gold.png'),
  Pastel3dPink: require('../../../../assets/png/app_icons/ic_pastel_3d_pink.png'),
  Pastel3dBlue: require('../../../../assets/png/app_icons/ic_pastel_3d_blue.png'),
  Pastel3dGreen: require('../../../../assets/png/app_icons/ic_pastel_3d_green.png'),
  GemBgMono: require('../../../../assets/png/app_icons/ic_gem_bg_mono.png'),
  GemBgMulti: require('../../../../assets/png/app_icons/ic_gem_bg_multi.png'),
  GemBgPink: require('../../../../assets/png/app_icons/ic_gem_bg_pink.png'),
  GemBgCandy: require('../../../../assets/png/app_icons/ic_gem_bg_candy.png'),
  NeonYellow: require('../../../../assets/png/app_icons/ic_neon_yellow.png'),
  NeonPink: require('../../../../assets/png/app_icons/ic_neon_pink.png'),
  NeonBlue: require('../../../../assets/png/app_icons/ic_neon_blue.png'),
  NeonGreen: require('../../../../assets/png/app_icons/ic_neon_green.png'),
  NoteBook: require('../../../../assets/png/app_icons/ic_notebook.png'),
  PhotosHearts: require('../../../../assets/png/app_icons/ic_photos_hearts.png'),
  Tunnel: require('../../../../assets/png/app_icons/ic_tunnel.png'),
  Pendant: require('../../../../assets/png/app_icons/ic_pendant.png'),
  WavesGold: require('../../../../assets/png/app_icons/ic_waves_gold.png'),
  WavesBlack: require('../../../../assets/png/app_icons/ic_waves_black.png'),
  WavesBlue: require('../../../../assets/png/app_icons/ic_waves_blue.png'),
  WavesPurple: require('../../../../assets/png/app_icons/ic_waves_purple.png'),
  FlowersAutumn: require('../../../../assets/png/app_icons/ic_flowers_autumn.png'),
  FlowersBeige: require('../../../../assets/png/app_icons/ic_flowers_beige.png'),
  FlowersMagenta: require('../../../../assets/png/app_icons/ic_flowers_magenta.png'),
  FlowersPink: require('../../../../assets/png/app_icons/ic_flowers_pink.png'),
  FlatYellow: require('../../../../assets/png/app_icons/ic_flat_yellow.png'),
  FlatPink: require('../../../../assets/png/app_icons/ic_flat_pink.png'),
  FlatBlue: require('../../../../assets/png/app_icons/ic_flat_blue.png'),
  FlatPurple: require('../../../../assets/png/app_icons/ic_flat_purple.png'),
  LightHearts: require('../../../../assets/png/app_icons/ic_light_hearts.png'),
  PhotosHeartsBlack: require('../../../../assets/png/app_icons/ic_photos_hearts_black.png'),
};

/** Those that are offered now, in the order of the picker. */
export const getAvailableIcons = () =>
  Object.keys(APP_ICON_IOS_MAP)
    .filter(isAppIcon)
    .filter((id) => id !== 'YearOfTheHorse' || androidYearOfTheHorseIconEnabled());
