/*
 * Wraps the friends page in a full-screen sheet, outside the sign-up and visible from the moment
 * it mounts. The page scrolls by itself, so the container doesn't.
 */
import { StyleSheet } from 'react-native';
import { t } from '../i18n/t';
import { defineSheet } from '../ui/sheets/openSheets';
import { Friends } from './Friends';

const FriendsSheet = () => <Friends visible />;

export const friendsSheet = defineSheet(FriendsSheet, () => ({
  accessibilityLabel: t('your_friends'),
  fullScreen: true,
  disableContainerScroll: true,
  enableCloseOnOpenFromWidget: true,
  takesWidgetTap: true,
  contentContainerStyle: styles.fill,
}));

const styles = StyleSheet.create({ fill: { flex: 1 } });
