import { siteAddress } from '../../../i18n/addresses';
import type { MusicCaptionData } from '../../display/music/musicCaptionData';

/** No music service can be asked yet, so everybody listens to this. */
export const sampleSong: MusicCaptionData = {
  artist: 'Erik Satie',
  song_title: 'Gymnopédie No. 1',
  icon_url: `${siteAddress}/pictures/song.svg`,
  preview_url: `${siteAddress}/sounds/song.wav`,
  spotify_url: 'https://open.spotify.com/search/Satie%20Gymnop%C3%A9die%201',
  isrc: 'XXBRV2600001',
};
