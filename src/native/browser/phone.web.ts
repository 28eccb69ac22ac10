import type {
  AddressBookContact,
  LibraryPhoto,
  NavigationMode,
  PermissionName,
  PhotoPermission,
  PlaceAddress,
} from '../deviceTypes';
import { offerInConsole } from './console';
import { readStored, writeStored } from './stored';

/** "blocked" is denied for good: the system no longer asks. */
type SimulatedPermission = 'granted' | 'denied' | 'undetermined' | 'blocked';

/** What the phone answers that this browser plays. */
interface PhoneRecord {
  maker: string;
  model: string;
  osVersion: string;
  apiLevel: number | null;
  navigationMode: NavigationMode;
  /** Two lower-case letters; empty without a mobile network. */
  networkCountry: string;
  online: boolean;
  permissions: Record<PermissionName | PhotoPermission, SimulatedPermission>;
  /** What the user answers when the system asks for a permission. */
  userAllows: boolean;
  contacts: AddressBookContact[];
  /** Null for a library of drawn photos. */
  photoLibrary: LibraryPhoto[] | null;
  /** Null while location is switched off. */
  location: { latitude: number; longitude: number } | null;
  /** Milliseconds that the phone needs to find out where it is. */
  locationTime: number;
  addresses: Partial<PlaceAddress>[];
  canPinWidget: boolean;
  /** Whether the launcher places the widget that the app asks for. */
  pinsWidget: boolean;
  /** Whether the launcher takes another icon for the app. */
  changesIcon: boolean;
  hasMailApp: boolean;
  /** Packages of apps that the phone lacks. */
  missingApps: string[];
  /** Makes every attempt to open an address fail. */
  refusesLinks: boolean;
}

const STORAGE_KEY = 'brivet.phone';

const withPicture = (name: string) => ({ imageAvailable: true, image: { uri: `/pictures/${name}.svg` } });

const createPhone = (): PhoneRecord => ({
  maker: 'Brivet',
  model: 'Browser',
  osVersion: '13',
  apiLevel: null,
  navigationMode: 'gesture',
  networkCountry: 'us',
  online: true,
  permissions: {
    camera: 'undetermined',
    notifications: 'undetermined',
    contacts: 'undetermined',
    location: 'undetermined',
    READ_MEDIA_IMAGES: 'undetermined',
    READ_MEDIA_VISUAL_USER_SELECTED: 'undetermined',
    READ_EXTERNAL_STORAGE: 'undetermined',
  },
  userAllows: true,
  contacts: [
    {
      name: 'Ada Okafor',
      firstName: 'Ada',
      lastName: 'Okafor',
      phoneNumbers: [{ number: '(202) 555-0101' }],
    },
    {
      name: 'Ben Lindqvist',
      firstName: 'Ben',
      lastName: 'Lindqvist',
      phoneNumbers: [{ number: '202-555-0102' }],
    },
    {
      name: 'Chloé Martin',
      firstName: 'Chloé',
      lastName: 'Martin',
      phoneNumbers: [{ number: '+33 6 12 34 56 78' }],
    },
    { name: 'Dan Reyes', firstName: 'Dan', lastName: 'Reyes', phoneNumbers: [{ number: '202 555 0103' }] },
    { name: 'Mum', firstName: 'Mum', ...withPicture('mum'), phoneNumbers: [{ number: '+1 202 555 0100' }] },
    {
      name: 'Eun-ji 🌸',
      firstName: 'Eun-ji',
      ...withPicture('eun-ji'),
      phoneNumbers: [{ number: '+82 10 2000 0001' }],
    },
    {
      name: 'Luca Bianchi',
      firstName: 'Luca',
      lastName: 'Bianchi',
      ...withPicture('luca'),
      phoneNumbers: [{ number: '+39 325 555 0100' }],
    },
    {
      name: 'Priya Nair',
      firstName: 'Priya',
      lastName: 'Nair',
      ...withPicture('priya'),
      phoneNumbers: [{ number: '+44 7911 123456' }, { number: '+91 98123 45678' }],
    },
  ],
  photoLibrary: null,
  location: { latitude: 52.3676, longitude: 4.9041 },
  locationTime: 0,
  addresses: [
    {
      street: 'Prinsengracht',
      city: 'Amsterdam',
      subregion: 'Amsterdam',
      region: 'Noord-Holland',
      postalCode: '1015',
      country: 'Netherlands',
    },
  ],
  canPinWidget: true,
  pinsWidget: true,
  changesIcon: true,
  hasMailApp: true,
  missingApps: [],
  refusesLinks: false,
});

function restore(): PhoneRecord {
  const phone = createPhone();
  const saved = readStored<Partial<PhoneRecord>>(STORAGE_KEY);
  return { ...phone, ...saved, permissions: { ...phone.permissions, ...saved?.permissions } };
}

const record = restore();
const listeners = new Set<() => void>();

function changed() {
  writeStored(STORAGE_KEY, record);
  for (const listener of listeners) listener();
}

/** Notices a change also in a part, so that `phone.permissions.camera = 'denied'` is all it takes. */
function watched<Part extends object>(part: Part): Part {
  return new Proxy(part, {
    get(target, key) {
      const value: unknown = Reflect.get(target, key);
      // Lists are replaced as a whole: whoever reads one may store it, which a browser refuses for proxies.
      return typeof value === 'object' && value !== null && !Array.isArray(value) ? watched(value) : value;
    },
    set(target, key, value) {
      const done = Reflect.set(target, key, value);
      changed();
      return done;
    },
  });
}

/** Set its fields from a test or, as `brivet.phone`, from the console. They are kept over a reload. */
export const phone: PhoneRecord = watched(record);

export function onPhoneChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** Gives every field its first value again. */
export const resetPhone = () => {
  Object.assign(phone, createPhone());
};

offerInConsole('phone', phone);
