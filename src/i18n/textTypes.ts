import type { en } from './en';

export type TextKey = keyof typeof en;

export type PluralForms = { readonly one: string; readonly other: string };

/** The texts of another language. What it lacks is shown in English. */
export type Translation = {
  readonly [Key in TextKey]?: (typeof en)[Key] extends string ? string : string | PluralForms;
};

type PlaceholdersIn<Text> = Text extends `${string}{{${infer Name}}}${infer Rest}`
  ? Name | PlaceholdersIn<Rest>
  : never;

/** The names that a text leaves open; a text with plural forms also needs the count that picks one. */
export type Placeholders<Key extends TextKey> = Key extends TextKey
  ? (typeof en)[Key] extends string
    ? PlaceholdersIn<(typeof en)[Key]>
    : 'count' | PlaceholdersIn<(typeof en)[Key][keyof (typeof en)[Key]]>
  : never;

/** A text that stands by itself: what a component can look up for its caller. */
export type PlainTextKey = { [Key in TextKey]: [Placeholders<Key>] extends [never] ? Key : never }[TextKey];
