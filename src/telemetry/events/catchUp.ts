/*
 * Reports the course of a catch-up, from its beginning through paging to its end, and openings
 * from the widget. The objects passed in are the parameters, so their field names are the reported
 * ones.
 */
import { listed } from '../delivery';
import { event } from '../event';

export const logBeganCatchUp = event('began_catch_up', listed, (catchUp: { tutorial: boolean }) => catchUp);
export const logPagedCatchUp = event('paged_catch_up', listed, (page: { action: 'tap' | 'swipe' }) => page);
export const logFinishedCatchUp = event(
  'finished_catch_up',
  listed,
  (catchUp: {
    action: string;
    moments_count: number;
    viewed_count: number;
    remaining_count: number;
    viewed_all_moments: boolean;
    swipe_percentage: number;
    /** Seconds. */
    duration: number;
    showed_tutorial: boolean;
    completed_tutorial: boolean;
  }) => catchUp,
);
/**
 * Absent badge fields are omitted, while a `badge_count` of 0 is sent.
 */
export const logOpenedFromWidget = event(
  'opened_from_widget',
  listed,
  (widget: { catch_up: boolean; badge_visible?: boolean; badge_count?: number }) => widget,
);
