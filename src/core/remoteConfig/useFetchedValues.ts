import { useEffect, useState } from 'react';
import { fetchRemoteConfigPromise } from './service';

/** Draws again once the server has answered: on the day a feature comes, the phone has only kept that there is none. */
export function useFetchedValues() {
  const [, setFetched] = useState(false);
  useEffect(() => void fetchRemoteConfigPromise.then(() => setFetched(true)), []);
}
