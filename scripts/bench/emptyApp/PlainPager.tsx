/*
 * Shows one snapping, screen-high page for each "picture" parameter of the address; the parameters
 * are decoded and read once, as the module loads, so other pictures need a new load.
 */
import { Image, ScrollView, View } from 'react-native';

const pictures = new URLSearchParams(globalThis.location?.search).getAll('picture');
const page = { height: '100vh', scrollSnapAlign: 'start', justifyContent: 'center' } as never;

/** One picture of the address on each page. */
export default () => (
  <ScrollView style={{ height: '100vh', scrollSnapType: 'y mandatory' } as never}>
    {pictures.map((uri, index) => (
      <View key={index} style={page}>
        <Image source={{ uri }} style={{ aspectRatio: 1 }} />
      </View>
    ))}
  </ScrollView>
);
