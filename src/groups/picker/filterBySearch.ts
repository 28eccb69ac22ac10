import { toSearchText } from '../../core/text';
import type { User } from '../../people/users';

/** Those whose name holds the text; everybody for a text of blanks. */
export function filterBySearch(people: readonly User[], search: string): readonly User[] {
  const wanted = toSearchText(search.trim());
  if (!wanted) return people;
  return people.filter(({ first_name, last_name }) =>
    toSearchText(`${first_name} ${last_name}`).includes(wanted),
  );
}
