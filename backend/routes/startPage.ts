/*
 * Builds the HTML of the start page: a bar with the ready people and their sign-in data, one
 * framed phone per address, and a list of invite links. The small helpers each return a piece of
 * markup as a string, and startPage joins the pieces and hands them to htmlPage. It keeps no state
 * beyond the constants, which are worked out once at load. Behaviour comes from the scripts under
 * /pages, for which the markup carries data attributes and form field names.
 */
import { FRAME_COLORS } from '../../src/widget/frameColors';
import { READY_PASSWORD, readyPeople } from '../readyPeople';
import { htmlPage } from './layout';

/**
 * Goes into the allow attribute of each phone's iframe, where semicolons separate the features. A
 * frame from another origin gets the likes of camera and location only if they are named there.
 */
const PERMISSIONS = [
  'camera; microphone; geolocation; clipboard-read; clipboard-write; fullscreen',
  'accelerometer; gyroscope; magnetometer',
].join('; ');

/**
 * The texts double as option values, so a submitted form carries them exactly as written here. The
 * first one is preselected.
 */
const PUSHES = [
  'friend-request',
  'moment',
  'moment-reaction',
  'chat-message',
  'monthly-rewind',
  'quorvale-prompt',
];

/** The widget names its frame; these are the colours that go with it. */
const frames = Object.entries(FRAME_COLORS)
  .filter(([type]) => type !== 'none')
  .map(([type, stops]) => `[data-frame=${type}]{--frame:linear-gradient(${stops})}`);

/**
 * Used directly as a map callback, so index is the place in the list and starts at 0: the first
 * phone is titled "Phone 1". Both push buttons are called "use", and their value, arrive or
 * launch, tells which one was pressed.
 */
const phone = (address: string, index: number) => `
<article class="phone" data-address="${address}">
  <div class="case"><iframe src="${address}" title="Phone ${index + 1}" allow="${PERMISSIONS}"></iframe></div>
  <aside>
    <ul class="notifications" aria-live="polite"></ul>
    <button class="widget" title="Open Brivet from its widget"><span>Photos from friends appear here</span></button>
    <button class="launcher" title="Start Brivet anew"><img src="/launcher-icons/Default" alt="">Brivet</button>
    <details>
      <summary>Phone ${index + 1}</summary>
      <form class="link"><input name="url" placeholder="A link" aria-label="Link" list="links"><button>Open link</button></form>
      <form class="push">
        <select name="type" aria-label="Kind of push">${PUSHES.map((type) => `<option>${type}</option>`).join('')}</select>
        <input name="id" placeholder="id" aria-label="Id of the moment or conversation">
        <button name="use" value="arrive">Push</button>
        <button name="use" value="launch">Launch</button>
      </form>
    </details>
  </aside>
</article>`;

const copyButton = (text: string) => `<button title="Copy" data-copy="${text}">${text}</button>`;

const person = ({ uid, first_name, email, phone }: (typeof readyPeople)[number]) => `
<li>
  <img src="/pictures/${uid}.svg" alt="">
  <div><b>${first_name}</b>${copyButton(phone)}<br>${copyButton(email)}</div>
</li>`;

/**
 * Takes only the first phone's address out of the list, so the suggestions in every phone point
 * there. Each uid serves as an invite token, and "nova" is added by hand because it is not among
 * the ready people.
 */
const listInvites = ([address]: string[]) =>
  [...readyPeople.map(({ uid }) => uid), 'nova']
    .map((token) => `<option value="${address}/invites/${token}?type=Link">`)
    .join('');

/** Two phones side by side, each with its home-screen widget and its notifications. */
export const startPage = (phones: string[], { isEdited }: { isEdited: boolean }) =>
  htmlPage(
    'Brivet',
    `<style>${frames.join('')}</style>
<header class="bar">
  <h1><img src="/pictures/brivet.svg" alt="">Brivet</h1>
  <ul class="people">${readyPeople.map(person).join('')}</ul>
  <div>
    <p>All sign in with ${copyButton(READY_PASSWORD)}</p>
    <nav><a href="/outbox" target="outbox">Outbox</a><a href="/remote-config" target="values">Remote values</a></nav>
  </div>
</header>
<main class="phones">${phones.map(phone).join('')}</main>
<datalist id="links">${listInvites(phones)}</datalist>
<script type="module" src="/pages/start.js"></script>
${isEdited ? '<script type="module" src="/pages/reload.js"></script>' : ''}`,
  );
