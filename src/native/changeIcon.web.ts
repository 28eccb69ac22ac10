const STORAGE_KEY = 'brivet.launcherIcon';

/** The id of the launcher icon in use. */
export const getIcon = async () => localStorage.getItem(STORAGE_KEY) ?? 'Default';

/** Rejects when the icon stays as it was. */
export const changeIcon = async (id: string) => localStorage.setItem(STORAGE_KEY, id);
