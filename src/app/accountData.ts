import { clearGroupsDatabase } from '../messaging/clearGroupsDatabase';
import { brivetWidgetClear, brivetWidgetRefresh, WIDGET_SHARED_STORAGE_KEYS } from '../moments/widgetBridge';
import { sharedStorage } from '../native/sharedStorage';
import type { AccountData } from '../session/AuthProvider';

export const accountData: AccountData = {
  async startWidget() {
    await sharedStorage.setBoolean(WIDGET_SHARED_STORAGE_KEYS.IS_ONBOARDING, false);
    await brivetWidgetRefresh();
  },
  clearWidget: brivetWidgetClear,
  clearGroupsDatabase,
};
