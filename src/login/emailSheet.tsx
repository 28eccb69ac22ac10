import { StyleSheet } from 'react-native';
import { t } from '../i18n/t';
import { defineSheet, useCloseSheet } from '../ui/sheets/openSheets';
import { AddEmailSheet } from './AddEmailSheet';

interface Props {
  /** Whether the user may go on without an address. */
  dismissable: boolean;
}

const AddEmail = ({ dismissable }: Props) => (
  <AddEmailSheet dismissable={dismissable} dismissBottomSheet={useCloseSheet()} />
);

/** Asks somebody who is signed in for an e-mail address. */
export const emailSheet = defineSheet(AddEmail, ({ dismissable }: Props) => ({
  accessibilityLabel: t('add_an_email'),
  dismissable,
  stacked: true,
  fullScreen: true,
  contentContainerStyle: StyleSheet.create({ content: { flexGrow: 1 } }).content,
}));
