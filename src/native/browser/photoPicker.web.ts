/*
 * Plays a phone's photo picker as a modal dialog and answers through one promise. The dialog opens
 * at once, while its grid fills in the background, photo by photo. Each way out, be it a photo,
 * the computer button, the back key, Escape or a click beside the content, runs through the same
 * closing function, which settles the promise and so also ends the filling.
 */
import { addBackKeyListener } from '../backKey';
import type { LibraryPhoto } from '../deviceTypes';
import { resolveFileUri } from '../files';
import { getPhotos } from '../photoLibrary';

/**
 * Twelve photos make four rows of three; the stylesheet derives the grid's shape from this number,
 * here 3 / 4.
 */
const SHOWN = 12;

/** Like the phone's own picker: the newest photos of its library, or a file from the computer. Null when it is closed. */
export const pickFromLibrary = () =>
  new Promise<LibraryPhoto | 'computer' | null>((resolve) => {
    const dialog = document.createElement('dialog');
    dialog.className = 'phone-photos';
    dialog.setAttribute('aria-label', 'Photos');

    const close = (picked: LibraryPhoto | 'computer' | null) => {
      // A second call finds the dialog gone and does nothing, so the return to the app is
      // announced once. True is also what the back key's listener answers.
      if (!dialog.isConnected) return true;
      stopListening();
      dialog.close();
      dialog.remove();
      resolve(picked);
      // On a phone the picker is an app of its own, and this one comes back to the front after it.
      document.dispatchEvent(new Event('visibilitychange'));
      return true;
    };
    const stopListening = addBackKeyListener(() => close(null));
    // Escape is handled here and goes no further up, so listeners around the dialog don't act on
    // the same press.
    dialog.addEventListener('keydown', (event) => {
      if (event.key !== 'Escape') return;
      event.preventDefault();
      event.stopPropagation();
      close(null);
    });
    // The browser's own closing would leave the dialog in the page and the promise pending.
    dialog.addEventListener('cancel', (event) => event.preventDefault());
    // A click on the backdrop has the dialog itself as its target; one on a photo or button has
    // that element or something within it.
    dialog.addEventListener('click', (event) => event.target === dialog && close(null));

    const title = document.createElement('h2');
    title.textContent = 'Photos';
    const photos = document.createElement('div');
    const computer = document.createElement('button');
    computer.textContent = 'From this computer';
    computer.onclick = () => close('computer');
    dialog.append(title, photos, computer);

    addStyles();
    document.body.append(dialog);
    dialog.showModal();
    void fill(photos, close, () => dialog.isConnected);
  });

/** One by one, since a photo that nobody has looked at is still to be drawn. */
async function fill(list: HTMLElement, pick: (photo: LibraryPhoto) => void, isOpen: () => boolean) {
  let after: string | undefined;
  // Asked before each photo: after closing, the one in progress is still finished, but no further
  // one is requested.
  for (let count = 0; count < SHOWN && isOpen(); count++) {
    const { photos, endCursor, hasNextPage } = await getPhotos({ first: 1, after });
    for (const photo of photos) list.append(await createButton(photo, pick));
    if (!hasNextPage) return;
    // The next request goes on behind this photo; without the cursor it would get the first one
    // again.
    after = endCursor;
  }
}

async function createButton(photo: LibraryPhoto, pick: (photo: LibraryPhoto) => void) {
  const button = document.createElement('button');
  button.onclick = () => pick(photo);
  const image = document.createElement('img');
  image.alt = `Photo of ${new Date(photo.takenAt).toLocaleString('en', { dateStyle: 'long', timeStyle: 'short' })}`;
  // The button is handed over once the address is known, and the caller waits for it, which keeps
  // the photos in order.
  image.src = await resolveFileUri(photo.uri);
  button.append(image);
  return button;
}

function addStyles() {
  // The styles stay in the page when the dialog goes, so later openings find them by this id.
  if (document.getElementById('phone-photos-styles')) return;
  const styles = document.createElement('style');
  styles.id = 'phone-photos-styles';
  styles.textContent = `
    .phone-photos {
      box-sizing: border-box; width: 100%; max-width: 480px; max-height: 85%; margin: auto auto 0; padding: 20px 4px;
      border: none; border-radius: 28px 28px 0 0; background: #242426; color: white; overflow: auto;
      font: 16px ProximaSoftBold, system-ui, sans-serif; text-align: center;
      animation: phone-photos-in 200ms cubic-bezier(0.2, 0.8, 0.2, 1), phone-photos-rest 500ms;
    }
    .phone-photos::backdrop { background: rgba(0, 0, 0, 0.6); }
    .phone-photos h2 { margin: 0 0 16px; font-size: 18px; }
    /* As high as with all photos from the first one on: else they would move up under the finger. */
    .phone-photos div { display: grid; grid-template-columns: repeat(3, 1fr); gap: 4px; aspect-ratio: 3 / ${SHOWN / 3}; align-content: start; }
    .phone-photos button { padding: 0; border: none; background: none; color: inherit; font: inherit; cursor: pointer; }
    .phone-photos div button { aspect-ratio: 1; border-radius: 6px; overflow: hidden; }
    .phone-photos img { width: 100%; height: 100%; object-fit: cover; display: block; }
    .phone-photos > button { margin-top: 16px; min-height: 46px; padding: 0 24px; border-radius: 23px; background: #3a3a3c; }
    .phone-photos button:active { opacity: 0.6; }
    .phone-photos button:focus-visible { outline: 2px solid #ffb800; }
    @keyframes phone-photos-in { from { transform: translateY(100%); } }
    /* The second tap of two was meant for the button that led here. */
    @keyframes phone-photos-rest { from, to { pointer-events: none; } }
  `;
  document.head.append(styles);
}
