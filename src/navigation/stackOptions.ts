import type { ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { holdPresses } from '../ui/presses/presses';

/** For stacks whose pages lie on what the screen shows already. */
export const transparentPages = {
  headerShown: false,
  // In a browser a page grows with its content, unless it is told to fill the screen.
  cardStyle: { flex: 1, backgroundColor: 'transparent' },
};

/** Milliseconds until a page that comes up rests. */
export const PAGE_MOVEMENT = 300;

/** The `screenListeners` of every stack: its pages come up and go away under somebody's finger. */
export const pageListeners = ({
  navigation,
}: {
  navigation: Pick<StackNavigationProp<ParamListBase>, 'getState'>;
}) => ({
  transitionStart() {
    // The first page comes with the stack, wherever that is.
    if (navigation.getState().index > 0) holdPresses(PAGE_MOVEMENT);
  },
  beforeRemove: () => holdPresses(),
});
