/*
 * Joins the search field to the page: while the text is empty the page's own sections show, and
 * otherwise the list of results with the share section as its footer. Focusing the field first
 * asks for the address book where needed, and then turns on the search mode, which the parent
 * holds. The text and results come from `useSearch`; clearing resets text, focus and mode
 * together.
 */
import { memo, type ReactElement, type ReactNode, useCallback, useDeferredValue, useRef } from 'react';
import { FlatList, Keyboard, StyleSheet, type TextInput } from 'react-native';
import { logger } from '../../core/logger';
import { AddFriendFromContact } from '../../friends/suggestions/AddFriendFromContact';
import { type FriendSuggestion, getSuggestionKey } from '../../friends/suggestions/friendSuggestion';
import { t } from '../../i18n/t';
import { alert } from '../../native/alert';
import { goToAppSettings } from '../../native/systemScreens';
import { useContacts } from '../../people/contacts/ContactsProvider';
import { logBeganSearch, logSearchContactsPrompt } from '../../telemetry/events/friends';
import { colors } from '../../ui/colors';
import { FriendTextInput } from './FriendTextInput';
import { useSearch } from './useSearch';

interface Props {
  /** The page's sections, which make room for what the search finds. */
  renderWhenNotYetSearching: ReactNode;
  shareBottomSection: ReactElement;
  onboarding: boolean;
  searching: boolean;
  setSearching: (searching: boolean) => void;
  onShared: () => void;
}

export function SearchAndAdd({
  renderWhenNotYetSearching,
  shareBottomSection,
  onboarding,
  searching,
  setSearching,
  onShared,
}: Props) {
  const input = useRef<TextInput>(null);
  const { query, results, loading, setQuery } = useSearch(onboarding);
  // Going from "a" to "an", the field shows "an" at once while this is still "a". `Results` is
  // memoized and can skip that first render, provided its other props, the footer element among
  // them, keep their identity.
  const shownQuery = useDeferredValue(query);
  const askForContacts = useContactsQuestion();

  // Blurring is not enough: the blur handler leaves the search mode only when the text is already
  // empty, so the mode is turned off here as well.
  const clear = useCallback(() => {
    input.current?.blur();
    setQuery('');
    setSearching(false);
  }, [setQuery, setSearching]);
  // Written on each render, so the callback below can compare with the newest text without
  // depending on it and changing its identity.
  const latestQuery = useRef(query);
  latestQuery.current = query;
  /** Whoever has typed something else since they added somebody goes on with that. */
  const clearUnlessChanged = useCallback(
    (queryBefore: string) => {
      // Somebody added under "ann" clears the field only if it still says "ann"; if it says "bob"
      // by then, nothing happens.
      if (latestQuery.current === queryBefore) clear();
    },
    [clear],
  );
  // Focus can return during a search, and then neither the question nor the log entry is repeated.
  // The search mode begins whether or not access was granted.
  const begin = async () => {
    if (searching) return;
    await askForContacts();
    setSearching(true);
    logBeganSearch();
  };

  return (
    <>
      <FriendTextInput
        ref={input}
        search={query}
        loading={loading}
        searching={searching}
        gradientStartColor={onboarding ? colors.BACKGROUND : colors.BOTTOM_SHEET_BACKGROUND}
        onInputTextChange={setQuery}
        onInputFocus={() => begin().catch(logger.error)}
        onInputBlur={() => query === '' && setSearching(false)}
        onTouchStart={() => input.current?.focus()}
        onClearSearch={clear}
      />
      {query === '' ? (
        renderWhenNotYetSearching
      ) : (
        <Results
          query={shownQuery}
          results={results}
          onboarding={onboarding}
          searching={searching}
          onAdded={clearUnlessChanged}
          onShared={onShared}
          footer={shareBottomSection}
        />
      )}
    </>
  );
}

interface ResultsProps extends Pick<Props, 'onboarding' | 'searching' | 'onShared'> {
  query: string;
  results: readonly FriendSuggestion[];
  /**
   * Gets the text the list was rendered for, which can lag behind the field.
   */
  onAdded: (query: string) => void;
  footer: ReactElement;
}

/** One letter finds half of a long address book. The next one shows in the field before these follow. */
const Results = memo(function Results({
  query,
  results,
  onboarding,
  searching,
  onAdded,
  onShared,
  footer,
}: ResultsProps) {
  // With "handled", a button in a row takes the first tap while the keyboard is up; dragging the
  // list puts the keyboard away.
  return (
    <FlatList
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      onScrollBeginDrag={Keyboard.dismiss}
      contentContainerStyle={styles.results}
      data={results}
      keyExtractor={getSuggestionKey}
      renderItem={({ item }) => (
        <AddFriendFromContact
          contact={item}
          onboarding={onboarding}
          searching={searching}
          onShared={onShared}
          onButtonPressPostExecute={() => onAdded(query)}
        />
      )}
      ListFooterComponent={footer}
    />
  );
});

/** A search without the address book finds little: the user is asked for it, or led to where it can be allowed. */
function useContactsQuestion() {
  const { permissions, requestPermissions, refreshContacts } = useContacts();

  // Does not wait for an answer: the search begins while the alert is still open.
  const leadToSettings = () => {
    // Access counts as not enabled in either case. Choosing the settings logs `canceled: false,
    // settings: true`, and cancelling or dismissing logs the reverse.
    const log = (settings: boolean) =>
      logSearchContactsPrompt({ enabled: false, canceled: !settings, settings });
    // Logged before the app is left; the contacts are read again once `goToAppSettings` resolves,
    // since access may have changed.
    const openSettings = async () => {
      log(true);
      await goToAppSettings();
      await refreshContacts();
    };
    alert(
      t('enable_contacts'),
      t('go_to_settings_contacts'),
      [
        { text: t('cancel'), style: 'cancel', onPress: () => log(false) },
        { text: t('open_settings'), onPress: () => void openSettings().catch(logger.error) },
      ],
      { cancelable: true, onDismiss: () => log(false) },
    );
  };

  // Three cases: granted access asks nothing, a refusal that the system will not ask about again
  // leads to the settings, and anything else brings up the system's question and logs its answer.
  return async () => {
    if (permissions.granted) return;
    if (!permissions.canAskAgain) return leadToSettings();
    const { granted } = await requestPermissions();
    logSearchContactsPrompt({ enabled: granted, canceled: false, settings: false });
  };
}

const styles = StyleSheet.create({ results: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 50 } });
