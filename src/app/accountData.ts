/*
 * Implements the session's AccountData with the widget bridge and the groups database.
 */
import { clearGroupsDatabase } from '../messaging/groups/clearGroupsDatabase';
import { sharedStorage } from '../native/sharedStorage';
import type { AccountData } from '../session/AuthProvider';
import { brivetWidgetClear, brivetWidgetRefresh, WIDGET_SHARED_STORAGE_KEYS } from '../widget/widgetBridge';

export const accountData: AccountData = {
  async startWidget() {
    // Awaited before the refresh, so that a widget reading the flag during it finds the new value.
    await sharedStorage.setBoolean(WIDGET_SHARED_STORAGE_KEYS.IS_ONBOARDING, false);
    await brivetWidgetRefresh();
  },
  clearWidget: brivetWidgetClear,
  clearGroupsDatabase,
};
