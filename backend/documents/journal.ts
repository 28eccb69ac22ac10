import {
  appendFileSync,
  closeSync,
  existsSync,
  fsyncSync,
  mkdirSync,
  openSync,
  readFileSync,
  renameSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { z } from 'zod';
import { fromJson, toJson } from './json';
import type { DocumentData } from './query';

const JournalEntrySchema = z.object({
  database: z.string().optional(),
  path: z.string(),
  /** Absent when the document was deleted. */
  data: z.custom<DocumentData>((value) => typeof value === 'object' && value !== null).optional(),
});
type JournalEntry = z.infer<typeof JournalEntrySchema>;

const SPARE_LINES = 1000;

/**
 * One line for each write, so that a write costs the same however much there is. Lines that later ones
 * replaced are dropped at the start, once they are the larger part.
 */
export function openJournal(folder: string, replay: (entry: JournalEntry) => void) {
  mkdirSync(folder, { recursive: true });
  const file = join(folder, 'documents.log');
  const lines = existsSync(file) ? readFileSync(file, 'utf8').split('\n') : [];

  const latest = new Map<string, string>();
  const damaged: string[] = [];
  for (const line of lines) {
    if (line === '') continue;
    try {
      const entry = JournalEntrySchema.parse(fromJson(line));
      replay(entry);
      const key = `${entry.database ?? ''}:${entry.path}`;
      latest.delete(key);
      if (entry.data) latest.set(key, line);
    } catch {
      damaged.push(line);
    }
  }

  if (damaged.length > 0) {
    const aside = join(folder, 'documents.damaged.log');
    appendFileSync(aside, `${damaged.join('\n')}\n`);
    console.warn(
      `${file}: ${damaged.length} damaged line(s) could not be read and were moved to ${aside}. All other documents are there.`,
    );
  }
  const cutOff = lines.length > 0 && lines[lines.length - 1] !== '';
  if (damaged.length > 0 || cutOff || lines.length > 2 * latest.size + SPARE_LINES) {
    const complete = `${file}.new`;
    // On disk before it takes the other's place: after a power cut there would be neither.
    writeFileSync(complete, Array.from(latest.values(), (line) => `${line}\n`).join(''), { flush: true });
    renameSync(complete, file);
  }

  let isCutOff = false;

  return {
    append(entry: JournalEntry) {
      const line = `${toJson(entry)}\n`;
      try {
        appendFileSync(file, isCutOff ? `\n${line}` : line);
        isCutOff = false;
      } catch (error) {
        // A full disk takes half a line, which must not spoil the next one.
        isCutOff = true;
        throw error;
      }
    },
    flush() {
      const descriptor = openSync(file, 'a');
      fsyncSync(descriptor);
      closeSync(descriptor);
    },
  };
}
