/** Lets through whatever could be an address; the server has the last word. */
export const isValidEmail = (text: string) => /^\S+@\S+\.\S+$/.test(text);
