let openWindows = 0;

/** For the app's own window and each one that a modal opens above it. Answers how to tell of its end. */
export function noteWindow() {
  openWindows++;
  return () => {
    openWindows--;
  };
}

/** Whether anything lies above the app's own window: a dialog, a menu, a card, a web page. */
export const isAnyModalOpen = () => openWindows > 1;
