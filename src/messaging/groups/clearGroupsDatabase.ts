// Stand-in: there is no groups database yet.
export async function clearGroupsDatabase(): Promise<void> {}
