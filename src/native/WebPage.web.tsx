/** Shows a page of the web; a new address loads into the same view. */
export const WebPage = ({ uri }: { uri: string }) => (
  <iframe title={uri} src={uri} style={{ flex: 1, border: 0, background: 'white' }} />
);
