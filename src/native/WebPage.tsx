import WebView from 'react-native-webview';

/** Shows a page of the web; a new address loads into the same view. */
export const WebPage = ({ uri }: { uri: string }) => <WebView source={{ uri }} />;
