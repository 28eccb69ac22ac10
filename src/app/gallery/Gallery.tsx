/*
 * Puts the pages of the gallery behind a row of tabs, inside the hosts that dialogs and sheets
 * need. The name of the chosen tab is the only state; it selects the component to draw from the
 * merged table of pages. Choosing another tab unmounts the old page, so whatever state that page
 * held is lost.
 */
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { type ComponentType, type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { hideSplash } from '../../native/splash';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { Dialog } from '../../ui/dialog/Dialog';
import { ActionSheetHost } from '../../ui/sheets/ActionSheetHost';
import { BrivetText } from '../../ui/text/BrivetText';
import { Avatars } from './Avatars';
import { Buttons } from './Buttons';
import { Dialogs } from './Dialogs';
import { Drawings } from './Drawings';
import { Fields } from './Fields';
import { Loading } from './Loading';
import { Rows } from './Rows';
import { Sheets } from './Sheets';
import { Texts } from './Texts';
import { Themes } from './Themes';

/**
 * The keys are the labels of the tabs, and their order is the order of the tabs.
 */
const own: Record<string, ComponentType> = {
  Texts,
  Buttons,
  Fields,
  Avatars,
  Rows,
  Dialogs,
  Sheets,
  Drawings,
  Loading,
  Themes,
};

/** Every building block in every state, to look at while working on it. Other rooms may add pages. */
export function Gallery({ more }: { more?: Record<string, ComponentType> }) {
  // Later entries win. If more holds Buttons and Chat, that Buttons replaces the one here but
  // keeps its second place, and Chat becomes the last tab.
  const pages = { ...own, ...more };
  const [name, setName] = useState('Texts');
  // A name can lose its page when more changes between renders; Texts is then drawn, though no tab
  // is marked as selected.
  const Page = pages[name] ?? Texts;
  // The gallery takes the place of the app, so it has to hide the splash screen itself. An effect
  // may return only a cleanup function, hence void to drop the promise.
  useEffect(() => void hideSplash(), []);
  return (
    <Hosts>
      <View style={styles.tabs}>
        {Object.keys(pages).map((page) => (
          <HapticPressable
            key={page}
            accessibilityRole="tab"
            aria-selected={page === name}
            onPress={() => setName(page)}
            style={[styles.tab, page === name && styles.selected]}
          >
            <BrivetText
              variant="footnote"
              weight={700}
              color={page === name ? 'BRIVET_SECONDARY' : 'WHITE80'}
            >
              {page}
            </BrivetText>
          </HapticPressable>
        ))}
      </View>
      <ScrollView contentContainerStyle={styles.page}>
        <Page />
      </ScrollView>
    </Hosts>
  );
}

/** What dialogs, sheets and action sheets are shown in. */
const Hosts = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider style={styles.gallery}>
    <GestureHandlerRootView style={styles.fill}>
      <ActionSheetHost>
        <BottomSheetModalProvider>{children}</BottomSheetModalProvider>
      </ActionSheetHost>
      <Dialog />
    </GestureHandlerRootView>
  </SafeAreaProvider>
);

/**
 * The gap of the page separates the sections only while they are direct children of the scrolled
 * content. Pages with several sections therefore return a fragment; a View around them would
 * swallow the gap.
 */
const styles = StyleSheet.create({
  gallery: { backgroundColor: colors.BACKGROUND },
  fill: { flex: 1 },
  tabs: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, padding: 12 },
  tab: { paddingVertical: 8, paddingHorizontal: 12, borderRadius: 100, backgroundColor: colors.WHITE10 },
  selected: { backgroundColor: colors.YELLOW },
  page: { padding: 16, gap: 24 },
});
