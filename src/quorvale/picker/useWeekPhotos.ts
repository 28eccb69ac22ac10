import { keepPreviousData, useInfiniteQuery } from '@tanstack/react-query';
import { useEffect, useMemo } from 'react';
import { logger } from '../../core/logger';
import { getPhotos, type LibraryPage } from '../../native/photoLibrary';
import { logQuorvaleInitialLoadedPhotos } from '../../telemetry/events/quorvale';
import { useQuorvaleReport } from '../QuorvaleProvider';
import type { PickingWeek } from '../store/pickingWeek';

const PAGE_SIZE = 24;
/** Animations, and the raw files that some cameras keep beside each photo: those would stand there twice. */
const NO_PHOTO = /\.(gif|dng|bmp|tiff?)$/i;

interface Options {
  week: PickingWeek;
  canRead: boolean;
  /** Another one reads the library anew. */
  visit: number;
}

/** The photos in the phone's library that were taken in the week, newest first; more come with `fetchNextPage`. */
export function useWeekPhotos({ week: { pickingStart, pickingEnd }, canRead, visit }: Options) {
  const { data, isLoading, isFetching, hasNextPage, fetchNextPage } = useInfiniteQuery({
    queryKey: ['quorvale/library', pickingStart, pickingEnd, visit],
    enabled: canRead,
    queryFn: ({ pageParam }) => readPage(pickingStart, pickingEnd, pageParam),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: (page) => (page.hasNextPage ? page.endCursor : undefined),
    placeholderData: keepPreviousData,
    // The library lies on the phone.
    networkMode: 'always',
    retry: false,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: 0,
  });

  const getReport = useQuorvaleReport();
  const first = data?.pages[0];
  useEffect(() => {
    if (!first) return;
    logQuorvaleInitialLoadedPhotos({
      ...getReport(),
      item_count: first.photos.length,
      has_next_page: first.hasNextPage,
      pagination_limit: PAGE_SIZE,
    });
  }, [first, getReport]);

  // Libraries differ in how they take the two times.
  const photos = useMemo(
    () =>
      (data?.pages ?? [])
        .flatMap((page) => page.photos)
        .filter(
          ({ uri, takenAt }) => takenAt >= pickingStart && takenAt <= pickingEnd && !NO_PHOTO.test(uri),
        ),
    [data, pickingStart, pickingEnd],
  );
  return {
    photos,
    isLoading,
    fetchMore: () => {
      if (hasNextPage && !isFetching) fetchNextPage();
    },
  };
}

async function readPage(from: number, to: number, after: string | undefined): Promise<LibraryPage> {
  try {
    return await getPhotos({ first: PAGE_SIZE, after, from, to });
  } catch (cause) {
    logger.error(new Error('Error fetching photos', { cause }));
    throw cause;
  }
}
