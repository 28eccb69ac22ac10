type SqlValue = string | number | null;

export interface SqlStatements {
  run(sql: string, values?: SqlValue[]): Promise<void>;
  all<Row>(sql: string, values?: SqlValue[]): Promise<Row[]>;
}

export interface SqlDatabase extends SqlStatements {
  /**
   * Does all of it or nothing. Inside, use only what `work` is given: the database's own calls wait until the
   * transaction is over.
   */
  transaction<Result>(work: (statements: SqlStatements) => Promise<Result>): Promise<Result>;
  /** What was begun is finished first; all later calls fail. */
  close(): Promise<void>;
}

/** What a platform's SQLite offers: one connection that runs one statement at a time. */
export interface SqlConnection extends SqlStatements {
  close(): Promise<void>;
}
