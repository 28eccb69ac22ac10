const SCHEME = /^[a-z][a-z\d+.-]*:/i;

/** The phone's camera names its files by path; everything else wants an address. */
export const toFileUri = (pathOrUri: string) => (SCHEME.test(pathOrUri) ? pathOrUri : `file://${pathOrUri}`);
