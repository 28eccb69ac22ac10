/**
 * Posts the new password with the token from the page's own address, then puts the server's
 * answering text in the form's place.
 */
const form = document.querySelector('form');

form.addEventListener('submit', async (event) => {
  event.preventDefault();
  const token = new URL(location.href).searchParams.get('token');
  const answer = await fetch('/reset-password', {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ token, password: form.querySelector('input').value }),
  });
  form.replaceWith((await answer.json()).text);
});
