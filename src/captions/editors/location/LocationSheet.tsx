/*
 * Lets the user pick a place for the photo, from search results or from the names of the phone's
 * own position. useRefreshedPlaces brings those names up to date while a spinner stands in for the
 * list; the search text goes through a query, and getListedPlaces decides which of the two lists
 * is shown. A press logs the choice, puts it into the shared location state and closes the sheet.
 */
import { useQuery } from '@tanstack/react-query';
import { randomUUID } from 'expo-crypto';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLanguageTag } from '../../../core/locale';
import { t } from '../../../i18n/t';
import { logLocationPickerSelection } from '../../../telemetry/events/captions';
import { BrivetSpinner } from '../../../ui/BrivetSpinner';
import { colors } from '../../../ui/colors';
import { KeyboardOffset } from '../../../ui/KeyboardOffset';
import { closeSheet, defineSheet } from '../../../ui/sheets/openSheets';
import type { MomentOverlayListedLocation } from '../../catalogue/overlayData';
import { nearbyLocationsQueryOptions } from '../../catalogue/placeQueries';
import { LocationListItem } from './LocationListItem';
import { useDeviceLocation, useLocationDispatch, useReverseGeocodedLocations } from './LocationProvider';
import { LocationSearchInput } from './LocationSearchInput';
import { getListedPlaces, isDeviceLocationValid } from './places';
import { useRefreshedPlaces } from './useRefreshedPlaces';

/** What the place where the phone is can be called, and a search for all others. */
function LocationSheet() {
  const [search, setSearch] = useState('');
  // The function itself is passed, so React calls it once: query and chosen place carry the same
  // token for as long as the sheet is mounted.
  const [sessionToken] = useState(randomUUID);
  const dispatch = useLocationDispatch();
  const isRefreshing = useRefreshedPlaces();
  const nearby = useReverseGeocodedLocations();
  // A position measured two minutes ago or earlier counts as none, and the search then goes
  // without one.
  const position = isDeviceLocationValid(useDeviceLocation()) ?? undefined;
  // When this fails or finds nothing, the list falls back on the nearby names, then on the
  // continents.
  const found = useQuery(nearbyLocationsQueryOptions(search, position, useLanguageTag(), sessionToken));

  const choose = (place: MomentOverlayListedLocation) => {
    const { id, name, poiCategory } = place;
    logLocationPickerSelection({
      ...(poiCategory && { category: poiCategory }),
      is_current_location: nearby.some((candidate) => candidate.id === id),
    });
    // Nearby names and continents have coordinates and are kept whole. A search result without
    // them is reduced to a reference: id '1' named 'Old Port' becomes the name, locationId '1' and
    // the token.
    const location = 'latitude' in place ? place : { name, locationId: id, sessionToken };
    // The reducer also marks the place as picked, after which proposals no longer replace it.
    dispatch({ type: 'setSelectedLocation', location });
    closeSheet(locationSheet);
  };

  return (
    <View style={styles.sheet}>
      <LocationSearchInput onSearchChange={setSearch} />
      <View style={styles.list}>
        {isRefreshing || found.isLoading ? (
          <View style={styles.spinner}>
            <BrivetSpinner />
          </View>
        ) : (
          <ScrollView
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
            contentContainerStyle={styles.rows}
          >
            {getListedPlaces(found.data?.locations, nearby).map((place) => (
              <LocationListItem key={place.id} item={place} onPress={choose} />
            ))}
          </ScrollView>
        )}
        <LinearGradient
          colors={[colors.BOTTOM_SHEET_BACKGROUND, 'rgba(36, 36, 36, 0)']}
          style={styles.fade}
          pointerEvents="none"
        />
      </View>
      <KeyboardOffset />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  sheet: { flex: 1, paddingHorizontal: 16 },
  list: { flex: 1 },
  rows: { paddingVertical: 10 },
  fade: { position: 'absolute', top: 0, left: 0, right: 0, height: 10 },
  spinner: { paddingTop: 48, alignItems: 'center' },
});

/**
 * The sheet's own container must not scroll, since the list inside has a ScrollView and the search
 * field stays above it.
 */
export const locationSheet = defineSheet(LocationSheet, () => ({
  accessibilityLabel: t('location_caption_placeholder'),
  fullScreen: true,
  disableContainerScroll: true,
  contentContainerStyle: styles.fill,
}));
