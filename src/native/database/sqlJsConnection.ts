import type { Database, Statement } from 'sql.js';
import type { SqlConnection } from './types';

/** A database in memory, of which `onWrite` can keep a copy. Statements are prepared once. */
export function sqlJsConnection(database: Database, onWrite = () => {}) {
  const prepared = new Map<string, Statement>();

  function prepare(sql: string) {
    const statement = prepared.get(sql) ?? database.prepare(sql);
    prepared.set(sql, statement);
    return statement;
  }

  return {
    async run(sql, values) {
      prepare(sql).run(values);
      onWrite();
    },

    async all<Row>(sql: string, values?: (string | number | null)[]) {
      const statement = prepare(sql);
      const rows: Row[] = [];
      try {
        statement.bind(values);
        while (statement.step()) rows.push(statement.getAsObject() as Row);
      } finally {
        statement.reset();
      }
      return rows;
    },

    async close() {
      database.close();
    },

    /** The whole file. It ends all prepared statements. */
    copy() {
      prepared.clear();
      return database.export();
    },
  } satisfies SqlConnection & { copy(): Uint8Array };
}
