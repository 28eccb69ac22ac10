import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { BackdropOpacity, DynamicBottomSheetModal } from '../../ui/sheets/DynamicBottomSheetModal';
import { BrivetText } from '../../ui/text/BrivetText';
import type { OverlayItemsSection } from '../catalogue/overlayCatalogue';
import { OverlayItem } from './OverlayItem';

interface Props {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /** What `useOverlays` offers, by section. */
  overlayItemsConfig: OverlayItemsSection[];
  /** Gets the caption's index in the list of all that are offered. */
  onOverlaySelected: (index: number) => void;
}

/** All captions on offer at a glance. */
export const OverlaySheet = memo(function OverlaySheet({
  visible,
  setVisible,
  overlayItemsConfig,
  onOverlaySelected,
}: Props) {
  const all = overlayItemsConfig.flatMap(({ items }) => items);
  return (
    <DynamicBottomSheetModal
      visible={visible}
      onOpen={() => setVisible(true)}
      onClose={() => setVisible(false)}
      backdropOpacity={BackdropOpacity.SEE_THROUGH}
      title={t('overlays_sheet_title')}
      contentContainerStyle={styles.content}
    >
      {overlayItemsConfig
        .filter(({ items }) => items.length > 0)
        .map(({ section, items }) => (
          <View key={section} style={styles.section}>
            <BrivetText fontSize={18} weight={600} color="WHITE50">
              {section}
            </BrivetText>
            <View style={styles.items}>
              {items.map((item) => (
                <HapticPressable
                  key={item.overlayId}
                  onPress={() => {
                    onOverlaySelected(all.indexOf(item));
                    setVisible(false);
                  }}
                >
                  <OverlayItem item={item} toBeShowedOnCaptionsSheet />
                </HapticPressable>
              ))}
            </View>
          </View>
        ))}
    </DynamicBottomSheetModal>
  );
});

const styles = StyleSheet.create({
  content: { paddingHorizontal: 18, paddingBottom: 48, gap: 16 },
  section: { gap: 8 },
  items: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
