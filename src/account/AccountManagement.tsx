/*
 * Shows the account page as one scrolling column of profile header, banners and settings sections,
 * of which the widget and debug sections depend on the platform and the build. Around that column,
 * hooks react to navigation: each focus is logged, an opening from the widget leads on to the
 * camera, and a route parameter can ask for the app icon sheet. What belongs to other parts of the
 * app, the email step and one banner, comes in through the props.
 */
import { type RouteProp, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { buildConfig } from '../core/buildConfig';
import { hasWidget } from '../native/sharedStorage';
import { useOpenedFromWidgetFocusEffect } from '../navigation/openedFromWidget';
import type { HomeStackParamList } from '../navigation/routes';
import { logOpenedAccountManagement } from '../telemetry/events/app';
import { BottomInsetPlaceholder } from '../ui/BottomInsetPlaceholder';
import { colors } from '../ui/colors';
import { StaticNavBarScrim } from '../ui/StaticNavBarScrim';
import { closeAllSheets, openSheet } from '../ui/sheets/openSheets';
import { SAFE_AREA_TOP_EDGE_ONLY } from '../ui/useDimensions';
import { BannerGroup, type RenderBanner } from './menu/banners/BannerGroup';
import { ProfileHeader } from './menu/ProfileHeader';
import { AboutSection } from './menu/sections/AboutSection';
import { DebugSection } from './menu/sections/DebugSection';
import { GeneralSection } from './menu/sections/GeneralSection';
import { LeavingSection } from './menu/sections/LeavingSection';
import { PersonalisationSection } from './menu/sections/PersonalisationSection';
import { PrivacySection } from './menu/sections/PrivacySection';
import { SupportSection } from './menu/sections/SupportSection';
import { WidgetSection } from './menu/sections/WidgetSection';
import { appIconSheet } from './personalise/appIcon/ChangeAppIconSheet';

/** What the page needs of other rooms. */
interface Props {
  openAddEmail: () => void;
  /**
   * Handed on to the banner group as it is, also when it is missing.
   */
  quorvaleBanner?: RenderBanner;
}

/** The page behind one's own picture: who one is here, and all that can be set. */
export function AccountManagement({ openAddEmail, quorvaleBanner }: Props) {
  const navigation = useNavigation();
  useRequestedSheet();
  // The empty dependency list keeps the callback the same between renders. A new function each
  // time would make the focus effect run again, and log again, on every render while the page is
  // in focus.
  useFocusEffect(useCallback(() => logOpenedAccountManagement(), []));
  useOpenedFromWidgetFocusEffect(
    useCallback(() => {
      closeAllSheets();
      // With `pop`, navigation goes back to the `HomeTabs` already in the stack instead of putting
      // a second one on top of this page.
      navigation.navigate('HomeTabs', { screen: 'Home', params: { screen: 'camera' } }, { pop: true });
    }, [navigation]),
  );
  return (
    <View style={styles.screen}>
      <SafeAreaView edges={SAFE_AREA_TOP_EDGE_ONLY} style={styles.screen}>
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.menu}>
          <ProfileHeader />
          <BannerGroup quorvaleBanner={quorvaleBanner} />
          <PersonalisationSection />
          {hasWidget && <WidgetSection />}
          <GeneralSection openAddEmail={openAddEmail} />
          <SupportSection />
          <PrivacySection />
          {buildConfig.debugMenuEnabled && <DebugSection />}
          <AboutSection />
          <LeavingSection />
          <BottomInsetPlaceholder />
        </ScrollView>
      </SafeAreaView>
      <StaticNavBarScrim />
    </View>
  );
}

/** Other pages can ask for a sheet along with this one. */
function useRequestedSheet() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<HomeStackParamList, 'AccountManagement'>>();
  // `params` is undefined when the page was opened without any. Reducing it to a boolean also
  // keeps the effect from running again merely because the params object is a new one.
  const isIconWanted = params?.openSheet === 'appIconPicker';
  useEffect(() => {
    if (!isIconWanted) return;
    // The request is used up before the sheet opens. If it stayed on the route, asking for the
    // same sheet a second time would not change `isIconWanted`, and the effect would not run.
    // Clearing it makes the effect run once more, with false, and return at the top.
    navigation.setParams({ openSheet: undefined });
    openSheet(appIconSheet);
  }, [isIconWanted, navigation]);
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND },
  menu: { alignItems: 'center', paddingTop: 16, paddingBottom: 20 },
});
