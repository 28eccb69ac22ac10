import Marker from 'react-native-image-marker';

const picture = require('../../assets/images/image_watermark.png');

/** Writes a copy of a photo with the app's mark in its lower right corner. */
export async function watermarkImage(uri: string): Promise<string> {
  const { uri: path } = await Marker.markImage({
    backgroundImage: { src: uri, scale: 1 },
    watermarkImages: [{ src: picture, position: { X: '84%', Y: '84%' }, scale: 1.4, alpha: 0.5 }],
    quality: 100,
  });
  return path.startsWith('file:') ? path : `file://${path}`;
}
