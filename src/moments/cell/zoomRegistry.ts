import type { RefObject } from 'react';
import type { View } from 'react-native';
import type { ViewRectangle } from '../../native/deviceTypes';

/** A moment's picture in the grid, or in the pager. */
export type ZoomRole = 'source' | 'target';

export interface ZoomEntry {
  view: RefObject<View | null>;
  borderRadius: number;
}

/** A place on the screen where a picture's flight begins or ends. */
export interface ZoomPlace extends ViewRectangle {
  borderRadius: number;
}

/** Draws the picture in the air. */
export interface ZoomLayer {
  /** Lays the picture over the place that it leaves. Done once it can be seen. */
  show: (uri: string, from: ZoomPlace) => Promise<void>;
  animateTo: (place: ZoomPlace) => Promise<void>;
  /** Brings a running flight to its end at once. */
  finish: () => void;
  clear: () => void;
}

export type ZoomRegistry = ReturnType<typeof createZoomRegistry>;

const toId = (role: ZoomRole, key: string) => `${role}/${key}`;

/** Knows where the pictures are that can fly between grid and pager, and which of them is in the air. */
export function createZoomRegistry() {
  const entries = new Map<string, ZoomEntry>();
  const awaited = new Map<string, (entry: ZoomEntry) => void>();
  const listeners = new Set<() => void>();
  let hidden: readonly string[] = [];

  function setHidden(ids: readonly string[]) {
    hidden = ids;
    for (const listener of listeners) listener();
  }

  return {
    /** One picture flies at a time. */
    isBusy: false,
    layer: null as ZoomLayer | null,
    register(role: ZoomRole, key: string, entry: ZoomEntry) {
      const id = toId(role, key);
      entries.set(id, entry);
      awaited.get(id)?.(entry);
      return () => {
        // The next cell of the same moment may have registered before this one goes.
        if (entries.get(id) === entry) entries.delete(id);
      };
    },
    get: (role: ZoomRole, key: string) => entries.get(toId(role, key)),
    /** Answers as soon as the picture is there, or with nothing after `timeout` milliseconds. */
    async waitFor(role: ZoomRole, key: string, timeout: number): Promise<ZoomEntry | undefined> {
      const id = toId(role, key);
      const present = entries.get(id);
      if (present) return present;
      const found = await new Promise<ZoomEntry | undefined>((resolve) => {
        awaited.set(id, resolve);
        setTimeout(resolve, timeout);
      });
      awaited.delete(id);
      return found;
    },
    isHidden: (role: ZoomRole, key: string) => hidden.includes(toId(role, key)),
    hide: (role: ZoomRole, key: string) => setHidden([...hidden, toId(role, key)]),
    showAll: () => setHidden([]),
    /** Tells when another picture is hidden, or none is any more. */
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}
