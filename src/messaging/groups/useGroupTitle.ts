// Stand-in: no group has a name.
export const useGroupTitle = (_groupId: string) => '';
