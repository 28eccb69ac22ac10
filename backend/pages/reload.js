// The backend starts anew when its code changes. Phones read what it says, as captions on offer, when they load.
let isKnown = false;
new EventSource('/alive').addEventListener('open', () => {
  if (isKnown) location.reload();
  isKnown = true;
});
