// Stand-in: the account's menu is missing.
export { UnfinishedScreen as AccountManagement } from '../navigation/UnfinishedScreen';
