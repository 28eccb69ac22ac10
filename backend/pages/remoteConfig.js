/**
 * Sets one config value for each form: submitting posts the textarea's text under the form's key
 * and resetting posts null, then the page reloads, or alerts the server's error message.
 */
const set = async (key, value) => {
  const headers = { 'content-type': 'application/json' };
  const body = JSON.stringify({ [key]: value });
  const answer = await fetch('/remote-config', { method: 'POST', headers, body });
  if (answer.ok) location.reload();
  else alert((await answer.json()).error.message);
};

for (const form of document.querySelectorAll('form')) {
  const key = () => form.dataset.key ?? form.querySelector('input').value;
  form.addEventListener('submit', (event) => {
    event.preventDefault();
    set(key(), form.querySelector('textarea').value);
  });
  form.addEventListener('reset', () => set(key(), null));
}
