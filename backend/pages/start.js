/**
 * Connects the phones on the page, each an app in an iframe with a widget, a launcher icon and a
 * list of notifications. What an app posts to the page goes through `hear`, which redraws its
 * widget or icon, or puts a notification on this phone or on the others. The page's controls reach
 * the app through `tell` or by loading its frame anew. A single scale is worked out for all phones
 * whenever the window or the bar changes size.
 */
const PHONE = { width: 436, height: 939 };
/** Of the window's width: the widget and the gaps around one phone. */
const BESIDE_PHONE = 222;

const phones = [...document.querySelectorAll('.phone')];
for (const phone of phones) connect(phone);

function connect(phone) {
  const { address } = phone.dataset;
  const frame = phone.querySelector('iframe');
  const widget = phone.querySelector('.widget');
  const launcher = phone.querySelector('.launcher');
  const tell = (type, value) => frame.contentWindow.postMessage({ type, value }, address);

  const show = {
    appData: (value) => drawWidget(widget, readJson(value)),
    selectedWidgetFrame(frame) {
      widget.dataset.frame = frame ?? 'none';
    },
    launcherIcon(icon) {
      launcher.querySelector('img').src = `/launcher-icons/${icon}`;
    },
  };
  const hear = {
    // Keys without an entry in `show` are ignored, so the app may store more than is drawn here.
    sharedStorage: ({ key, value }) => show[key]?.(value),
    notification: (message) =>
      showNotification(phone, message.notification.body, () => tell('openNotification', message)),
    message: (text) => {
      for (const other of phones) if (other !== phone) receiveMessage(other, text);
    },
  };
  // Every phone adds such a listener to the same window, so the source has to match for a message
  // to count for its own phone only. Unknown types do nothing.
  window.addEventListener('message', ({ source, origin, data }) => {
    if (source === frame.contentWindow && origin === address) hear[data?.type]?.(data.value);
  });

  widget.addEventListener('click', () => tell('openFromWidget'));
  launcher.addEventListener('click', () => {
    frame.src = address;
  });
  onSubmit(phone.querySelector('.link'), ({ url }) => tell('openLink', url));
  onSubmit(phone.querySelector('.push'), ({ type, id, use }) => {
    const data = { type, moment: id, conversationId: id };
    const message = { data, notification: { body: `A push: ${type}` } };
    // A push that arrives goes to the running app; otherwise the frame loads anew with the message
    // in its address, as when a notification opens the app.
    if (use === 'arrive') tell('push', message);
    else frame.src = `${address}/?notification=${encodeURIComponent(JSON.stringify(message))}`;
  });
}

function onSubmit(form, act) {
  form.addEventListener('submit', (event) => {
    event.preventDefault();
    // Passing the submitter adds the name and value of the pressed button, which FormData leaves
    // out by itself.
    act(Object.fromEntries(new FormData(form, event.submitter)));
  });
}

function readJson(text) {
  try {
    return JSON.parse(text);
  } catch {
    // Text that isn't JSON counts as no moment, for which drawWidget shows its placeholder.
    return null;
  }
}

function drawWidget(widget, moment) {
  const label = document.createElement('span');
  label.textContent = moment ? moment.first_name : 'Photos from friends appear here';
  widget.replaceChildren(label);
  if (!moment) return;
  const photo = new Image();
  photo.src = moment.image;
  photo.alt = moment.caption ?? `A photo from ${moment.first_name}`;
  widget.prepend(photo);
  if (moment.missed_moments_count > 0) widget.dataset.missed = moment.missed_moments_count;
  else delete widget.dataset.missed;
}

// What somebody on one phone shares arrives at the other, where a tap follows its link.
function receiveMessage(phone, text) {
  const [link] = /https?:\/\/\S+/.exec(text) ?? [];
  showNotification(phone, `Message: ${text}`, () => {
    if (!link) return;
    const { contentWindow } = phone.querySelector('iframe');
    contentWindow.postMessage({ type: 'openLink', value: link }, phone.dataset.address);
  });
}

function showNotification(phone, text, open) {
  const list = phone.querySelector('.notifications');
  const item = document.createElement('li');
  const button = document.createElement('button');
  button.textContent = text;
  button.addEventListener('click', () => {
    item.remove();
    open();
  });
  item.append(button);
  list.prepend(item);
  // New items are put in front, so the oldest go once there are more than three.
  while (list.children.length > 3) list.lastChild.remove();
}

document.addEventListener('click', async ({ target }) => {
  const text = target.closest('[data-copy]')?.dataset.copy;
  if (!text) return;
  await navigator.clipboard.writeText(text);
  target.classList.add('copied');
  setTimeout(() => target.classList.remove('copied'), 1200);
});

// Phones keep their own number of pixels inside and are shown smaller in a small window.
function fitPhones() {
  const height = window.innerHeight - document.querySelector('.bar').offsetHeight - 32;
  const width = window.innerWidth / 2 - BESIDE_PHONE;
  // The tighter side decides, between 0.6 and 1. A window of 1440 × 900 with a bar of 60 leaves
  // 808 / 939 = 0.86 for the height and 498 / 436 = 1.14 for the width, so the scale is 0.86.
  const scale = Math.max(0.6, Math.min(1, height / PHONE.height, width / PHONE.width));
  document.body.style.setProperty('--scale', scale);
}

window.addEventListener('resize', fitPhones);
// Its height changes once the typeface is there.
new ResizeObserver(fitPhones).observe(document.querySelector('.bar'));
