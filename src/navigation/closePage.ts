import { type NavigationProp, type ParamListBase, StackActions } from '@react-navigation/native';

/** Takes a page out of its stack, also from beneath others. `goBack` would close the one in front. */
export const closePage = (navigation: Pick<NavigationProp<ParamListBase>, 'dispatch'>, key: string) =>
  navigation.dispatch(({ key: target }) => ({ ...StackActions.pop(), source: key, target }));
