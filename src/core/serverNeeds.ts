/** The server can still be busy with a call whose answer is already lost. After these milliseconds it no longer is. */
export const SERVER_NEEDS = 5000;
