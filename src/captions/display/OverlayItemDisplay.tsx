/*
 * Draws one catalogue caption in its slot. The standard type gets the text editor, fed by props
 * the parent passes straight through, and every other type goes to `OverlayItem`. During a send
 * neither the wrapper nor its children take touches; otherwise `box-none` lets touches beside the
 * caption reach what lies behind.
 */
import { StyleSheet, View } from 'react-native';
import type { RemoteConfigOverlayItem } from '../catalogue/overlayCatalogue';
import { OverlayItem } from '../editors/OverlayItem';
import { TextCaptionOverlay, type TextCaptionOverlayProps } from '../editors/TextCaptionOverlay';
import { LocalCaptionType } from './captionTypes';

interface Props {
  item: RemoteConfigOverlayItem;
  textCaptionOverlayProps: TextCaptionOverlayProps;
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
