import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LocalCaptionType } from '../../core/captionTypes';
import { CellBoundary } from '../../ui/CellBoundary';
import type { RemoteConfigOverlayItem } from '../catalogue/overlayCatalogue';
import { OverlayItem } from './OverlayItem';

/** What people write or pick a caption with, by the caption's type; null where there is nothing to edit. */
export type CaptionEditors = Readonly<Record<LocalCaptionType, ReactElement | null>>;

interface Props {
  item: RemoteConfigOverlayItem;
  editors: CaptionEditors;
}

/** A caption's editor, or the caption itself when there is nothing to edit. */
export const OverlayItemDisplay = ({ item, editors }: Props) => (
  <View pointerEvents="box-none" style={styles.item}>
    <CellBoundary name="OverlayItemDisplay" content={item}>
      {editors[item.caption.type as LocalCaptionType] ?? <OverlayItem item={item} />}
    </CellBoundary>
  </View>
);

const styles = StyleSheet.create({ item: { maxWidth: '100%' } });
