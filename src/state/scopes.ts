/** Ranges of skills and items, stored as `scope` in their rows, and groups of them for the rules. */
export const Scope = {
  ONE: 1,
  ALL: 2,
  /** Random opponents. Their number is the code minus two. */
  ONE_BY_CHANCE: 3,
  TWO_BY_CHANCE: 4,
  THREE_BY_CHANCE: 5,
  FOUR_BY_CHANCE: 6,
  ONE_FRIEND: 7,
  ALL_FRIENDS: 8,
  ONE_FALLEN: 9,
  ALL_FALLEN: 10,
  USER: 11,
  /** Opponents in one line. For `COLUMN` and `ROW` the player chooses it. */
  COLUMN: 12,
  ANY_COLUMN: 13,
  ROW: 14,
  ANY_ROW: 15,
} as const;

type Scopes = readonly number[];

export const BY_CHANCE: Scopes = [3, 4, 5, 6];
/** Number of opponents for a random range. */
export const opponentsReachedBy = (scope: number): number => scope - 2;

export const COLUMNS: Scopes = [Scope.COLUMN, Scope.ANY_COLUMN];
export const ROWS: Scopes = [Scope.ROW, Scope.ANY_ROW];
export const FOR_OPPONENTS: Scopes = [Scope.ONE, Scope.ALL, ...BY_CHANCE, ...COLUMNS, ...ROWS];
export const FOR_FALLEN: Scopes = [Scope.ONE_FALLEN, Scope.ALL_FALLEN];
export const FOR_FRIENDS: Scopes = [Scope.ONE_FRIEND, Scope.ALL_FRIENDS, ...FOR_FALLEN, Scope.USER];
export const FOR_ONE: Scopes = [Scope.ONE, Scope.ONE_BY_CHANCE, Scope.ONE_FRIEND, Scope.ONE_FALLEN, Scope.USER];
export const FOR_ALL: Scopes = [Scope.ALL, Scope.ALL_FRIENDS, Scope.ALL_FALLEN];
