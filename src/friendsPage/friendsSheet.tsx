import { StyleSheet } from 'react-native';
import { defineSheet } from '../ui/sheets/openSheets';
import { Friends } from './Friends';

const FriendsSheet = () => <Friends visible />;

export const friendsSheet = defineSheet(FriendsSheet, {
  fullScreen: true,
  disableContainerScroll: true,
  enableCloseOnOpenFromWidget: true,
  contentContainerStyle: StyleSheet.create({ fill: { flex: 1 } }).fill,
});
