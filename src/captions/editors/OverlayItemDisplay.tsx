import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { CellBoundary } from '../../ui/CellBoundary';
import type { RemoteConfigOverlayItem } from '../catalogue/overlayCatalogue';
import { OverlayItem } from './OverlayItem';

/** What people write or pick a caption with, by the caption's type. */
export type CaptionEditors = Readonly<Record<string, ReactElement>>;

interface Props {
  item: RemoteConfigOverlayItem;
  editors: CaptionEditors;
}

/** A caption's editor, or the caption itself when there is nothing to edit. */
export const OverlayItemDisplay = ({ item, editors }: Props) => (
  <View pointerEvents="box-none" style={styles.item}>
    <CellBoundary name="OverlayItemDisplay" content={item}>
      {editors[item.caption.type] ?? <OverlayItem item={item} />}
    </CellBoundary>
  </View>
);

const styles = StyleSheet.create({ item: { maxWidth: '100%' } });
