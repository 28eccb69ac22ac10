/*
 * Shows the drawings the app has, both those looked up by resource name and those kept as SVG
 * text, so that new ones appear without being listed here.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { colors } from '../../ui/colors';
import { startDrawables } from '../../ui/icons/drawables/start';
import * as icons from '../../ui/icons/icons';
import { BrivetVectorDrawable, type VectorDrawableName } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { Section } from './Section';

export function Drawings() {
  const [names, setNames] = useState<VectorDrawableName[]>([]);
  // Until the import arrives the first section is empty. Merging the two tables into one object
  // leaves each name once, and sorting mixes both groups.
  useEffect(() => {
    // Imported at the top, these would become part of what every start of the app loads.
    import('../../ui/icons/drawables/later').then(({ laterDrawables }) =>
      setNames(Object.keys({ ...startDrawables, ...laterDrawables }).sort() as VectorDrawableName[]),
    );
  }, []);
  // The label drops a leading "ic_": ic_plus reads "plus", while img_capture_spinner stays whole.
  // The inline section takes each export of the icons module for SVG text, so that module must
  // export nothing else.
  return (
    <>
      <Section title="By name">
        {names.map((name) => (
          <View key={name} style={styles.cell}>
            <BrivetVectorDrawable resourceName={name} style={styles.drawing} />
            <BrivetText variant="caption2" weight={500} color="WHITE50" numberOfLines={1}>
              {name.replace(/^ic_/, '')}
            </BrivetText>
          </View>
        ))}
      </Section>
      <Section title="Inline">
        {Object.entries(icons).map(([name, xml]) => (
          <SvgXml key={name} xml={xml} width={32} height={32} fill={colors.WHITE} color={colors.YELLOW} />
        ))}
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  cell: { width: 66, alignItems: 'center', gap: 6 },
  drawing: { width: 28, height: 28 },
});
