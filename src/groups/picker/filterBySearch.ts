import type { User } from '../../people/users';

/** Those whose name holds the text; everybody for a text of blanks. */
export function filterBySearch(people: readonly User[], search: string): readonly User[] {
  const wanted = search.trim().toLowerCase();
  if (!wanted) return people;
  return people.filter(({ first_name, last_name }) =>
    `${first_name} ${last_name}`.toLowerCase().includes(wanted),
  );
}
