/**
 * Leads the heroes of a map battle like a player who thinks: he fells enemies where he can, uses all skills and things,
 * and heals in time. Advice about an opponent comes first.
 */
import { BattleManager } from '../../src/battle/BattleManager';
import { spirits } from '../../src/battle/flow/gifts';
import { defaultEnemyTargets } from '../../src/battle/flow/resolution';
import { Game_Action } from '../../src/party/actions/Game_Action';
import type { Game_Battler } from '../../src/party/battlers/Game_Battler';
import { formation } from '../../src/party/testing';
import { EffectCode } from '../../src/state/effectCodes';
import { GameDataManager } from '../../src/state/GameDataManager';
import { ObjectManager } from '../../src/state/ObjectManager';
import type { ItemRow } from '../../src/state/rows';
import { formations } from '../../world/tables/battle/formations';
import { itemIds } from '../../world/tables/items/ids';
import { items } from '../../world/tables/items/items';
import type { Advice, Moment, Wish } from './advice';

/** Worth of a target's fall, of a bad state and of a good one, as parts of the target's own worth. */
const FALLS = 0.6;
const AILS = 0.2;
const HELPS = 0.04;
/** Share of health below which a hero needs help at once. */
const IN_DANGER = 0.55;
const URGENT = 1.5;
const AT_LEISURE = 0.3;

/** Number of salves that every player has by then. */
const SALVES = 10;

interface Order {
  action: Game_Action;
  targets: readonly Game_Battler[];
}

const worthOf = ({ atk, ints }: Game_Battler) => Math.max(atk, ints);
const stateOf = (battler: Game_Battler, state: string) => battler.states().some(({ name }) => name.startsWith(state));
const enemies = () => ObjectManager.$gameTroop.members();
const everybody = () => [...enemies(), ...ObjectManager.$gameParty.members()];

/** All orders that the buttons of the battle allow now. */
function ordersOf(hero: Game_Battler): Order[] {
  const party = ObjectManager.$gameParty;
  const aimed = (prepare: (action: Game_Action) => void, opponents: readonly Game_Battler[]): Order[] => {
    const orderFor = (index: number): Order => {
      const action = new Game_Action(hero);
      prepare(action);
      action.setTarget(index);
      return { action, targets: action.new_makeTargets() };
    };
    const first = orderFor(0);
    if (first.action.isForUser()) return [first];
    const reached = first.action.isForFriend() ? party.aliveMembers() : opponents;
    return reached.map((battler) => orderFor(battler.index()));
  };
  const skills = [GameDataManager.$dataSkills[hero.attackSkillId()]!, ...hero.skills()];
  return [
    ...skills
      .filter((skill) => hero.canUse(skill))
      .flatMap(({ id }) => aimed((action) => action.setSkill(id), defaultEnemyTargets(hero))),
    ...party
      .items()
      .filter((item: ItemRow) => party.canUse(item))
      .flatMap((item: ItemRow) => aimed((action) => action.setItem(item.id), spirits())),
  ].filter(({ targets }) => targets.length);
}

/** Worth of an order for one of its targets, measured by the target's strength. */
function gainOn(target: Game_Battler, action: Game_Action): number {
  const share = action.evaluateWithTarget(target);
  const states = action
    .item()
    .effects.filter(({ code, dataId }) => code === EffectCode.ADD_STATE && !target.isStateAffected(dataId));
  const brought = states.reduce((sum, { value1 }) => sum + value1, 0) * (target.isActor() ? HELPS : AILS);
  if (!target.isActor()) {
    const hurt = (Math.min(share, 1) * target.hp) / target.mhp;
    return (hurt + (share >= 1 ? FALLS : 0) + brought) * worthOf(target);
  }
  const health = target.hp / target.mhp;
  const healed = Math.min(1 - health, share + healedByItem(action, target));
  return (healed * (health < IN_DANGER ? URGENT : AT_LEISURE) + brought) * worthOf(target);
}

const HEALS = 11;
const healedByItem = (action: Game_Action, { mhp }: Game_Battler) =>
  action.isItem()
    ? action
        .item()
        .effects.reduce((sum, { code, value1, value2 }) => sum + (code === HEALS ? value1 + value2 / mhp : 0), 0)
    : 0;

const gainOf = ({ action, targets }: Order) => targets.reduce((sum, target) => sum + gainOn(target, action), 0);

const fulfils =
  ({ use, at }: Wish) =>
  ({ action, targets }: Order) =>
    (use ? action.item().name === use : action.isForOpponent()) && (!at || !!targets[0]?.name.startsWith(at));

function moment(hero: Game_Battler): Moment {
  const named = (name: string) => everybody().filter((battler) => battler.isAlive() && battler.name.startsWith(name));
  return {
    round: ObjectManager.$gameTroop.turnCount(),
    hero,
    isIn: (name, state) => named(name).some((battler) => stateOf(battler, state)),
    lifeOf: (name) => Math.max(0, ...named(name).map(({ hp, mhp }) => hp / mhp)),
  };
}

/** Gives the current hero his order, as the buttons do. Returns false if the heroes should run away. */
export function givesOrder({ wishes, isAll }: Advice): boolean {
  const hero = BattleManager.currentActor()!;
  const orders = ordersOf(hero);
  const wishList = wishes?.(moment(hero)) ?? [];
  if (wishList[0]?.flees) return false;
  const wished = wishList.map((wish) => orders.filter(fulfils(wish))).find(({ length }) => length);
  const input = BattleManager.inputtingAction()!;
  const chosen = (wished ?? (isAll ? [] : orders))
    .map((order) => ({ order, gain: gainOf(order) }))
    .sort((a, b) => b.gain - a.gain)[0];
  if (chosen) {
    const { action } = chosen.order;
    const { id } = action.item();
    if (action.isItem()) {
      input.setItem(id);
      ObjectManager.$gameParty.loseUserItem(action.item() as ItemRow, 1);
    } else input.setSkill(id);
    input.setTarget(action._targetIndex);
  } else {
    input.setTarget(-1);
    input.setAttack();
  }
  BattleManager.startProcessTurn();
  return true;
}

/** Changes the formation. The heroes take its open cells in their old order, so the front stays in front. */
function standsIn(name: string): void {
  const type = formations.findIndex((row) => row?.formationName === name);
  const cells = [0, 1, 2].flatMap((column) => [0, 1, 2].map((row) => ({ row, column })));
  const remaining = cells.flatMap(({ row, column }) => formation.formation[row]![column] || []);
  const cellsOfNext = formations[type]!.formation;
  const grid = formation.formation.map((row) => row.map(() => 0));
  for (const { row, column } of cells) if (cellsOfNext[row]![column]) grid[row]![column] = remaining.shift() ?? 0;
  Object.assign(formation, { formationType: type, formation: grid });
}

/** Prepares a fight: the usual salves, the things and switches of the advice, and its formation. */
export function prepares({ takes = {}, has = [], formation: name }: Advice): void {
  const party = ObjectManager.$gameParty;
  for (const id of has) GameDataManager.gameSwitches.setValue(id, true);
  if (name) standsIn(name);
  const named = Object.entries(takes).map(([name, count]): [number, number] => [
    items.find((item) => item?.name === name)!.id,
    count,
  ]);
  party._items = [];
  party._itemsList.clear();
  for (const [id, count] of [[itemIds.woundSalve, SALVES], ...named] as [number, number][]) {
    party._items[id] = count;
    party._itemsList.set(id, GameDataManager.$dataItems[id]!);
  }
}
