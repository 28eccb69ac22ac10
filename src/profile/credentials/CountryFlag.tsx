import type { CountryCode } from 'libphonenumber-js';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { logger } from '../../core/logger';
import { colors } from '../../ui/colors';

type Flags = typeof import('country-flag-icons/string/3x2');

/** A drawing, since not every system has emoji flags. */
export function CountryFlag({ country }: { country: CountryCode }) {
  const [flags, setFlags] = useState<Flags>();
  useEffect(() => {
    // All flags together outweigh the rest of the sign-in, which most starts skip.
    import('country-flag-icons/string/3x2').then(setFlags, logger.error);
  }, []);
  const flag = flags?.[country];
  return (
    <View style={styles.flag} accessibilityLabel={country}>
      {flag && <SvgXml xml={flag} width={20} height={13} preserveAspectRatio="xMidYMid slice" />}
    </View>
  );
}

const styles = StyleSheet.create({
  flag: { width: 20, height: 13, borderRadius: 3, overflow: 'hidden', backgroundColor: colors.WHITE10 },
});
