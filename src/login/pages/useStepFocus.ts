/*
 * Hands out one ref per login field and moves the focus when the step changes. An effect maps the
 * step to its fields, notes which field has the focus and starts a timer for the slide. When the
 * timer fires, the focus moves only if no other field took it meanwhile.
 */
import { useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import { dismissKeyboard, focusField, getFocusedField } from '../../native/keyboard';
import type { LoginStep } from '../signIn/loginState';

const SLIDE_MS = 500;

const useInput = () => useRef<TextInput>(null);

/** Gives the field of each page the cursor once the page has slid in, unless another one was tapped by then. */
export function useStepFocus(step: LoginStep) {
  const inputs = {
    phone: useInput(),
    email: useInput(),
    code: useInput(),
    password: useInput(),
    addEmail: useInput(),
    linkPassword: useInput(),
    firstName: useInput(),
    username: useInput(),
  };
  // useRef returns the same ref objects on each render, so the effect can use those of the first
  // one and depend on the step alone.
  const latest = useRef(inputs);

  useEffect(() => {
    const { phone, email, code, password, linkPassword, firstName, username } = latest.current;
    const fields = {
      // Only one of the two is there.
      number: [phone, email],
      verification: [code],
      password: [password],
      addEmailPassword: [linkPassword],
      name: [firstName],
      username: [username],
    };
    // Steps without an entry, such as "intro" or "friend", close the keyboard at once and start no
    // timer.
    if (!(step in fields)) {
      dismissKeyboard();
      return undefined;
    }
    if (step === 'username') dismissKeyboard();
    const fieldBefore = getFocusedField();
    const timer = setTimeout(() => {
      const focused = getFocusedField();
      // A field that had the focus before the slide doesn't count as tapped, so the previous
      // page's field can't hold the cursor back.
      if (focused && focused !== fieldBefore) return;
      for (const field of fields[step as keyof typeof fields]) focusField(field.current);
    }, SLIDE_MS);
    // A further step within the 500 ms, or an unmount, cancels the pending focus.
    return () => clearTimeout(timer);
  }, [step]);

  return inputs;
}
