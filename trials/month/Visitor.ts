/**
 * A visitor plays as most people would, through the server's own answers. This class sends requests, fights, and counts
 * the time and the gains of each part of the day. The parts themselves are in `doings/`.
 */
import type { Answers } from '../../server/answers';
import { itemCount } from '../../server/player/goods/goods';
import { heroes, leaderLevel } from '../../server/player/heroes/heroes';
import { formations, heroesInGrid, isFree } from '../../server/player/heroes/lineup';
import { hasOpened } from '../../server/player/openings';
import type { Player } from '../../server/Realm';
import { Refusal } from '../../server/refuse';
import { random } from '../../src/engine/base/random';
import type { BodyOf, ReplyOf, Route } from '../../src/net/routes/index';
import { LEADER } from '../../src/state/ids';
import { passMinutes } from './clock';
import { holdings, powerOf } from './worth';

const FIGHT_TAKES = 1.2;

/** Chance of a victory by the lead in levels. At equal levels heroes win most fights. */
export const chanceToWin = (ahead: number) => Math.min(Math.max(0.9 + ahead * 0.08, 0.1), 0.99);

export interface Habits {
  name: string;
  /** Hour of the visits, and their length in minutes. */
  hour: number;
  minutes: number;
  /** Days from one visit to the next; 1 if it is missing. */
  every?: number;
  /** Cards that the visitor buys as soon as he can. */
  cards: readonly string[];
}

export type Gain = ReturnType<typeof holdings> & { minutes: number };

export class Visitor {
  /** Index of the next step in `mapStory`. */
  step = 0;
  private ends = 0;
  /** Gains and minutes of each part of the day so far. */
  readonly earned: Record<string, Gain> = {};

  constructor(
    readonly player: Player,
    readonly habits: Habits,
    private readonly answers: Answers,
  ) {}

  /** Sends a request. Returns the reply, or null when the server refuses. */
  ask<R extends Route>(route: R, fields: Partial<BodyOf<R>> = {}): ReplyOf<R> | null {
    const answer = this.answers[route] as unknown as (player: Player, fields: object) => ReplyOf<R>;
    try {
      return this.player.realm.store.transaction(() => answer(this.player, fields));
    } catch (error) {
      if (error instanceof Refusal) return null;
      throw error;
    }
  }

  look<T>(read: (player: Player) => T): T {
    return this.player.realm.store.transaction(() => structuredClone(read(this.player)));
  }
  get level(): number {
    return this.look(leaderLevel);
  }
  get team(): number[] {
    return this.look((player) => heroesInGrid(formations(player).kept[0]!.formation));
  }
  /** Heroes without work who are not in the line-up. */
  get idle(): number[] {
    const team = this.team;
    return this.look((player) =>
      Object.keys(heroes(player))
        .map(Number)
        .filter((id) => id !== LEADER && !team.includes(id) && isFree(player, id)),
    );
  }
  count(item: number): number {
    return this.look((player) => itemCount(player, item));
  }

  /** Tells whether the story has opened a button or screen. */
  has(name: string): boolean {
    return this.look((player) => hasOpened(player, name));
  }

  // ---------------------------------------------------------------- time

  begins(): void {
    this.ends = Date.now() + this.habits.minutes * 60_000;
  }
  /** Minutes left of today's visit. */
  get left(): number {
    return (this.ends - Date.now()) / 60_000;
  }

  /** Runs a part of the day, and adds up its gains and minutes. */
  async during(part: string, does: () => void | Promise<void>): Promise<void> {
    const now = (): Gain => ({ minutes: -this.left, ...this.look(holdings) });
    const before = now();
    await does();
    const after = now();
    const names = Object.keys(after) as (keyof Gain)[];
    this.earned[part] ??= Object.fromEntries(names.map((name) => [name, 0])) as Gain;
    for (const name of names) this.earned[part][name] += after[name] - before[name];
  }

  // ---------------------------------------------------------------- fights

  /** Chance of a victory against a player, by the difference in power. */
  chanceAgainst(uid: number): number {
    const [own, other] = [this.look(powerOf), this.look(({ realm }) => powerOf({ uid, realm }))];
    return Math.min(Math.max(0.5 + (2 * (own - other)) / (own + other), 0.05), 0.95);
  }

  /** Fights, and returns whether the visitor has won. `meanwhile` sends further requests during the fight. */
  async fights(
    type: number,
    chance: number,
    asked: Partial<BodyOf<'game/getenemytroopid'>>,
    meanwhile?: () => void,
  ): Promise<boolean> {
    const formation = this.look((player) => formations(player).kept[0]!);
    const begun = this.ask('game/getenemytroopid', {
      battleType: type,
      heroformation: formation.formation,
      heroformationtype: formation.formationType,
      eventID: 0,
      enemyLevel: 0,
      ...asked,
    });
    if (!begun) return false;
    await passMinutes(FIGHT_TAKES);
    meanwhile?.();
    const isVictory = random() < chance;
    this.ask('game/battleendrewards', { actors: [], isVictory });
    return isVictory;
  }
}
