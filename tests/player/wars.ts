/** Fights a battle of the tactics mode with the mouse alone. */
import { setTimeout as wait } from 'node:timers/promises';
import { WarState } from '../../src/tactics/control/states';
import type { Player, Sight } from './Player';

interface Spot {
  x: number;
  y: number;
}

/** Part of the page that no sign covers. */
const FREE = { left: 120, right: 1240, top: 60, bottom: 560 };
/** Width of a tile on the page, in pixels. */
const TILE = 96;
const MIDDLE: Spot = { x: 640, y: 360 };
const TALK: Spot = { x: 640, y: 660 };

/** The player's view: whether somebody speaks, whether he has to act, and where on the page all units stand. */
const looksAround = (player: Player) =>
  player.page.evaluate(
    ([tileSize, { WAIT_COMMAND, SHOW_ATTACK_REGION }]) => {
      const { BattleControler, SRPGApp } = window.services;
      const { battleOwn, battleEnemy, cur_actor, curActionSide, game_isFinish } = SRPGApp.history;
      const battle = BattleControler.sBattleCtrl;
      // The stage is one and a half times as large as the page.
      const view = (battle?.scr as { spriteset?: Spot } | null)?.spriteset ?? { x: 0, y: 0 };
      const onPage = (tile: number, shift: number) => (tile + 0.5) * tileSize + shift / 1.5;
      const seen = (units: typeof battleOwn) =>
        units
          .filter(({ hide }) => hide !== 1)
          .map((unit) => ({
            x: onPage(unit.x, view.x),
            y: onPage(unit.y, view.y),
            isInReach: unit.is_aim,
            hasActed: unit.action_finished,
            isChosen: unit === cur_actor,
          }));
      const isHisTurn = curActionSide === 0;
      return {
        isOver: game_isFinish,
        isTold: window.GameDataManager.gameMessage.isBusy(),
        isAsked: isHisTurn && battle?.battle_state === WAIT_COMMAND,
        hasChosen: isHisTurn && battle?.battle_state === SHOW_ATTACK_REGION,
        friends: seen(battleOwn),
        enemies: seen(battleEnemy),
      };
    },
    [TILE, WarState] as const,
  );
type Field = Awaited<ReturnType<typeof looksAround>>;

/**
 * Taps on a place of the field. If it is out of view, this only drags the field nearer; the next tap can then reach it.
 */
async function taps({ page: { mouse } }: Player, { x, y }: Spot): Promise<void> {
  if (x > FREE.left && x < FREE.right && y > FREE.top && y < FREE.bottom) return mouse.click(x, y);
  await mouse.move(MIDDLE.x, MIDDLE.y);
  await mouse.down();
  await mouse.move(MIDDLE.x + (MIDDLE.x - x) / 2, MIDDLE.y + (MIDDLE.y - y) / 2, { steps: 5 });
  await mouse.up();
}

/** Lets the chosen unit strike an enemy in reach, or stand by. */
async function orders(player: Player, { friends, enemies }: Field): Promise<void> {
  const unit = friends.find(({ isChosen }) => isChosen);
  const enemy = enemies.find(({ isInReach }) => isInReach);
  if (unit && enemy) return taps(player, enemy);
  const standBy = await player.finds({ name: 'Button_daiji' });
  if (standBy) await player.page.mouse.click(standBy.x, standBy.y);
}

/** Plays until `isDone`: reads what is said, and calls `acts` whenever it is the player's turn. */
async function playsOn(
  player: Player,
  isDone: (field: Field) => boolean,
  acts: (field: Field) => Promise<void> = async () => {},
): Promise<void> {
  for (let field = await looksAround(player); !isDone(field); field = await looksAround(player)) {
    if (field.isTold) await player.page.mouse.click(TALK.x, TALK.y);
    else if (field.isAsked || field.hasChosen) await acts(field);
    await wait(100);
  }
}

/** Reads what is said until something shows on the screen. */
export const readsUntil = (player: Player, sight: Sight) =>
  player.until(
    async () => {
      if ((await looksAround(player)).isTold) await player.page.mouse.click(TALK.x, TALK.y);
      return player.finds(sight);
    },
    `${JSON.stringify(sight)} never followed`,
  );

/** Reads the opening words, until it is the player's turn. */
export const hearsTheOpening = (player: Player) => playsOn(player, ({ isAsked, isTold }) => isAsked && !isTold);

/** Moves the player's first unit some tiles eastward, where it stands by. */
export async function goesAhead(player: Player, tiles: number): Promise<void> {
  const leader = async () => (await looksAround(player)).friends[0]!;
  // The field may still move, and a tap miss the unit.
  await player.until(async () => {
    const { hasChosen, isAsked, friends } = await looksAround(player);
    if (isAsked) await taps(player, friends[0]!);
    return hasChosen;
  });
  const start = await leader();
  await player.page.mouse.click(start.x + tiles * TILE, start.y);
  await player.until(async () => (await looksAround(player)).hasChosen && (await leader()).x > start.x);
  await player.clicks({ name: 'Button_daiji' });
  await player.until(async () => (await looksAround(player)).isAsked);
}

export const watches = (player: Player) => playsOn(player, ({ isOver }) => isOver);

export const fightsWar = (player: Player) =>
  playsOn(
    player,
    ({ isOver }) => isOver,
    async (field) => {
      if (field.hasChosen) return orders(player, field);
      const next = field.friends.find(({ hasActed }) => !hasActed);
      if (next) await taps(player, next);
    },
  );
