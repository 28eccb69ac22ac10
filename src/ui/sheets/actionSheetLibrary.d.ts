/** The package types only what its entry exports, which can open an action sheet, but not close it. */
declare module '@expo/react-native-action-sheet/lib/module/ActionSheet' {
  export { default } from '@expo/react-native-action-sheet/lib/typescript/ActionSheet';
}
