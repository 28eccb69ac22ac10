/*
 * Checks which names an address yields and which list the user gets to choose from. Both tests
 * build their nearby places with generateReverseGeocodedLocations, so the second also relies on
 * the naming that the first one checks.
 */
import { generateReverseGeocodedLocations, getListedPlaces } from './places';

const here = { latitude: 43.48, longitude: -1.56 };
/**
 * A name needs both of its parts, so an address with these nulls yields none until a case fills in
 * a pair.
 */
const nothing = { subregion: null, region: null, city: null, street: null, postalCode: null, country: null };
const biarritz = { ...nothing, city: 'Biarritz', region: 'Aquitaine' };

test.each([
  [
    'a full address',
    { ...biarritz, subregion: 'Basque Country', street: 'Rue du Port', postalCode: '64200' },
    ['Basque Country, Aquitaine', 'Rue du Port, Biarritz', 'Biarritz, Aquitaine', 'Aquitaine 64200'],
  ],
  ['a town alone', biarritz, ['Biarritz, Aquitaine']],
  ['open country', { ...nothing, region: 'Aquitaine', postalCode: '64200' }, ['Aquitaine 64200']],
  ['a district of no region', { ...nothing, subregion: 'Basque Country', city: 'Biarritz' }, []],
  ['the sea', nothing, []],
])('names %s', (_, address, names) => {
  const places = generateReverseGeocodedLocations([address], here);
  expect(places.map(({ name }) => name)).toEqual(names);
  expect(places.every(({ latitude }) => latitude === here.latitude)).toBe(true);
});

test('lists what was found, else what is near, else the continents, and nothing twice', () => {
  const near = generateReverseGeocodedLocations([biarritz, biarritz], here);
  const found = [
    { id: '1', name: 'Old Port', subtitle: 'Biarritz' },
    { id: '2', name: 'Old Port', subtitle: 'Marseille' },
  ];
  // Two results named 'Old Port' both stay because their subtitles differ. The doubled address
  // below gives 'Biarritz, Aquitaine' twice without a subtitle, which leaves one entry.
  expect(getListedPlaces(found, near)).toEqual(found);
  expect(getListedPlaces([], near)).toHaveLength(1);
  expect(getListedPlaces(undefined, [])).toHaveLength(7);
});
