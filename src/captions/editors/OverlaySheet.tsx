/*
 * Lists the captions on offer under the names of their sections and reports which one is pressed.
 * A press hands over a position in the flat list across sections, not within one, and then closes
 * the sheet. The sheet's definition stands at the end and is read by the press handler only once
 * the module has loaded.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { CellBoundary } from '../../ui/CellBoundary';
import { BackdropOpacity } from '../../ui/sheets/backdropOpacity';
import { closeSheet, defineSheet } from '../../ui/sheets/openSheets';
import { BrivetText } from '../../ui/text/BrivetText';
import type { OverlayItemsSection } from '../catalogue/overlayCatalogue';
import { OverlayItem } from './OverlayItem';

interface Props {
  /** What `useOverlays` offers, by section. */
  overlayItemsConfig: OverlayItemsSection[];
  /** Gets the caption's index in the list of all that are offered. */
  onOverlaySelected: (index: number) => void;
}

function OverlaySheet({ overlayItemsConfig, onOverlaySelected }: Props) {
  // Sections of 3 and 2 items make positions 0 to 4, so the second item of the second section is
  // 4. Leaving out empty sections below shifts nothing, as they add no items here.
  const all = overlayItemsConfig.flatMap(({ items }) => items);
  return overlayItemsConfig
    .filter(({ items }) => items.length > 0)
    .map(({ section, items }) => (
      <View key={section} style={styles.section}>
        <BrivetText fontSize={18} weight={600} color="WHITE50">
          {section}
        </BrivetText>
        <View style={styles.items}>
          {items.map((item) => (
            <CellBoundary key={item.overlayId} name="OverlaySheet">
              <HapticPressable
                onPress={() => {
                  // Found by identity: `item` is the same object in `all` and in its section.
                  onOverlaySelected(all.indexOf(item));
                  closeSheet(overlaySheet);
                }}
              >
                <OverlayItem item={item} toBeShowedOnCaptionsSheet />
              </HapticPressable>
            </CellBoundary>
          ))}
        </View>
      </View>
    ));
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 18, paddingBottom: 48, gap: 16 },
  section: { gap: 8 },
  items: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});

/** All captions on offer at a glance. */
export const overlaySheet = defineSheet(OverlaySheet, () => ({
  title: t('overlays_sheet_title'),
  backdropOpacity: BackdropOpacity.SEE_THROUGH,
  contentContainerStyle: styles.content,
}));
