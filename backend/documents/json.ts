import { Timestamp } from './timestamp';

const TIME = '@time';

/** JSON that keeps timestamps, as `{"@time": [seconds, nanoseconds]}`: on disk, on the socket, on the device. */
export function toJson(value: unknown): string {
  return JSON.stringify(value, (_key, member) =>
    member instanceof Timestamp ? { [TIME]: [member.seconds, member.nanoseconds] } : member,
  );
}

/** The result is frozen, since all readers of a document share it: copy it to change it. */
export function fromJson(text: string): unknown {
  return JSON.parse(text, (_key, member) => {
    if (typeof member !== 'object' || member === null) return member;
    return Object.freeze(isTime(member[TIME]) ? new Timestamp(member[TIME][0], member[TIME][1]) : member);
  });
}

function isTime(value: unknown): value is [number, number] {
  return Array.isArray(value) && value.length === 2 && value.every(Number.isInteger);
}
