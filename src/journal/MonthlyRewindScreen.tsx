// Stand-in: nothing is played.
export { UnfinishedScreen as MonthlyRewindScreen } from '../navigation/UnfinishedScreen';
