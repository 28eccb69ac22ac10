/*
 * Chooses by caption type between the text editor and a finished caption, within a box no wider
 * than its parent.
 */
import { StyleSheet, View } from 'react-native';
import { LocalCaptionType } from './captionTypes';
import { OverlayItem } from './OverlayItem';
import type { RemoteConfigOverlayItem } from './overlayCatalogue';
import { TextCaptionOverlay, type TextCaptionOverlayProps } from './TextCaptionOverlay';

interface Props {
  item: RemoteConfigOverlayItem;
  /**
   * Reaches the editor of a STANDARD caption; other types are drawn from item alone.
   */
  textCaptionOverlayProps: TextCaptionOverlayProps;
  /**
   * While true, neither the box nor its content takes touches, so the text can't be edited during
   * sending. Otherwise the content takes them and the box itself lets them through.
   */
  sendInProgress: boolean;
}

/** A caption's editor, or the caption itself when there is nothing to edit. */
export const OverlayItemDisplay = ({ item, textCaptionOverlayProps, sendInProgress }: Props) => (
  <View pointerEvents={sendInProgress ? 'none' : 'box-none'} style={styles.item}>
    {item.caption.type === LocalCaptionType.STANDARD ? (
      <TextCaptionOverlay {...textCaptionOverlayProps} />
    ) : (
      <OverlayItem item={item} />
    )}
  </View>
);

const styles = StyleSheet.create({ item: { maxWidth: '100%' } });
