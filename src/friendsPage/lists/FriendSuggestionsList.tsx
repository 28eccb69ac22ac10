/*
 * Renders what `useSuggestionsPanel` has chosen and ordered, and hands each row's events back to
 * it. The panel holds all the state; here it is only decided which of its actions a row gets and
 * under which source the suggestion is reported.
 */
import { AddFriendFromContact } from '../../friends/suggestions/AddFriendFromContact';
import { getSuggestionKey, isUser } from '../../friends/suggestions/friendSuggestion';
import { t } from '../../i18n/t';
import { useHeldRows } from '../../ui/presses/useHeldRows';
import { List, ROW_MOVEMENT } from './List';
import { ListToggler } from './ListToggler';
import { useSuggestionsPanel } from './useSuggestionsPanel';

/** People whom the user might know. */
export function FriendSuggestionsList({
  onboarding,
  searching,
  onShared,
}: {
  onboarding: boolean;
  searching: boolean;
  onShared: () => void;
}) {
  const panel = useSuggestionsPanel(onboarding);
  // Called before the early return, as hooks must run on every render. The keys are the same as
  // those of the rows.
  useHeldRows(panel.visibleSuggestions.map(getSuggestionKey), ROW_MOVEMENT);
  if (panel.visibleSuggestions.length === 0) return null;
  return (
    <>
      <List headerText={t('suggestions')}>
        {panel.visibleSuggestions.map((suggestion, position) => {
          // Undefined means that no count is known, which differs from a count of 0: the checks
          // below compare with undefined and not for truth.
          const mutualFriendCount = panel.getMutualCount(suggestion);
          // Contacts can be dismissed, and so can users with a known count. A user without one,
          // such as an inviter who shares no known friends, gets no dismiss button. With the
          // feature off, nobody does.
          const isDismissable = panel.fofEnabled && (!isUser(suggestion) || mutualFriendCount !== undefined);
          return (
            <AddFriendFromContact
              key={getSuggestionKey(suggestion)}
              withAnimatedView
              contact={suggestion}
              onboarding={onboarding}
              searching={searching}
              onShared={onShared}
              suggestionSource={mutualFriendCount === undefined ? 'contacts' : 'friends_of_friends'}
              mutualFriendCount={mutualFriendCount}
              hideMutualCount={panel.hideMutualCount}
              onDismiss={isDismissable ? () => panel.dismissSuggestion(suggestion, position) : undefined}
              onButtonPressPostExecute={panel.fofEnabled ? () => panel.hideAfterSend(suggestion) : undefined}
            />
          );
        })}
      </List>
      <ListToggler
        isExpanded={panel.isExpanded}
        showToggler={panel.isExpandable}
        onExpand={() => panel.setExpanded(true)}
        onCollapse={() => panel.setExpanded(false)}
      />
    </>
  );
}
