/** For stacks whose pages lie on what the screen shows already. */
export const transparentPages = {
  headerShown: false,
  // In a browser a page grows with its content, unless it is told to fill the screen.
  cardStyle: { flex: 1, backgroundColor: 'transparent' },
};
