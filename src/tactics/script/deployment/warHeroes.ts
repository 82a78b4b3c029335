/**
 * Sends the units from the table of a stage into battle, as friends and enemies. Their levels depend on those of the
 * player's heroes.
 */
import { leadingNumber } from '../../../engine/base/num';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import type { WarHeroRow } from '../../../state/rows';
import { Const } from '../../Const';
import { abortBattle } from '../../control/leaveBattle';
import { SRPGApp } from '../../SRPGApp';
import { DIRECTION_SOUTH } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import { EffectSource } from '../../unit/UnitGear';
import { Way } from '../../unit/ways';
import { lowestLevel, setVariable } from '../variables';
import { changeAbilities } from './abilityEffects';
import { fillUp } from './dispatch';

const SLOTS = ['weapon_id', 'armor_id', 'horse_id', 'book_id', 'assist_id', 'accessary_id'] as const;
/** Added to ids from the tables, because all goods share one range of ids. */
const WEAPONS = 10_000;
const OTHER_GOODS = 20_000;

const FRIENDS = 1;
/** Types of behaviour that have a unit as their goal. The others may have a tile. */
const FOR_UNIT: readonly number[] = [Way.HUNTS, Way.FOLLOWS];

/**
 * Quality and grade increase by one after this number of levels, up to `most`. Promotions take place at the levels in
 * `JOBS`.
 */
const QUALITY = { levels: 15, most: 5 };
const GRADE = { levels: 5, most: 9 };
const JOBS = [10, 20, 35, 50];
const BONUSES = 7;

const parts = (text: string | number | undefined): string[] => String(text ?? '').split('&');
const numbers = (text: string | undefined): number[] => parts(text).map((part) => leadingNumber(part));
const bonuses = (text: string | undefined): number[] => {
  const values = numbers(text);
  return Array.from({ length: BONUSES }, (_, index) => values[index] ?? 0);
};
const isGiven = (part: string | undefined): part is string => !!part && part !== '0';

/**
 * Loads the table if necessary, sends its units into battle and calls `callback`. If the battle has ended meanwhile, no
 * units are sent. If the table can't be loaded, the battle is aborted and its script stops.
 */
export function DispatchEnemyAddFriend(warId: number, callback: () => void): void {
  const battle = services.BattleControler?.sBattleCtrl;
  const deploy = () => {
    const isSameBattle = services.BattleControler?.sBattleCtrl === battle;
    if (isSameBattle && battle && !GameDataManager.$dataDispatch) return abortBattle();
    if (isSameBattle) DispatchEnemyAddFriendCallBack(warId);
    callback();
  };
  if (GameDataManager.$dataDispatch || warId <= 0) deploy();
  else GameDataManager.loadWarHeroData(warId, deploy);
}

function DispatchEnemyAddFriendCallBack(warId: number): void {
  const rows: unknown = GameDataManager.$dataDispatch;
  if (!Array.isArray(rows)) return;
  for (const row of rows.slice(1) as WarHeroRow[]) {
    const unit = SRPGApp.history.actors[row.actor_id - 1];
    if (unit) deployUnit(unit, row, warId);
  }
}

function deployUnit(unit: HistoryActor, row: WarHeroRow, warId: number): void {
  const { history } = SRPGApp;
  const unitId = row.actor_id - 1;
  (row.army_id === FRIENDS ? history.battleFriend : history.battleEnemy).push(unit);
  post(unit, row);
  setLevel(unit, history.getBattleEnemyLevel(warId) + history.level_add + row.plus_lv);
  promote(unit);
  unit.occu_limit = unit.GetActorJobGrade();
  unit.exp = 0;
  unit.InitAbility();
  SLOTS.forEach((slot, index) => {
    equip(unit, index, row[slot]);
  });
  unit.UpdataGoodEffect();
  fillUp(unit);
  unit.UpdateSkills();
  for (const seid of parts(row.seid).filter(isGiven).map(Number)) {
    unit.AddSpecialEffect(seid, EffectSource.CONSUMED);
    unit.getSpecialAbility(seid);
  }
  const { actors, occupation_image_id } = SRPGApp.trData;
  unit.history_image_fight_id ||= actors[unitId]?.image_fight_id || occupation_image_id[unit.occupation_id]!;
  changeAbilities(unit);
  history.LoadBattleActorImage(unitId);
  if (row.var !== undefined) setVariable(row.var, unitId);
}

function post(unit: HistoryActor, row: WarHeroRow): void {
  const [ai = 0, second = 0, third = 0] = numbers(row.initial_ai);
  const isForUnit = FOR_UNIT.includes(ai);
  Object.assign(unit, {
    atriPlusPercent: bonuses(row.atriPlusPercent),
    atriPlus: bonuses(row.atriPlus),
    ai_type: ai === -1 ? Way.ATTACKS : ai,
    oppo_actor_id: isForUnit ? second : 0,
    dest_x: isForUnit ? 0 : second,
    dest_y: isForUnit ? 0 : third,
    direction: row.orientation === -1 ? DIRECTION_SOUTH : row.orientation,
    isAssistArmy: 0,
    hide: Math.max(row.hide, 0),
    is_leave: 0,
    x: row.coordinates_x,
    y: row.coordinates_y,
    style: Const.ACTOR_STATE_NORMAL,
    action_finished: 0,
    relation: row.army_id,
    real_relation: row.army_id,
  } satisfies Partial<HistoryActor>);
}

function setLevel(unit: HistoryActor, level: number): void {
  const lowest = Math.max(lowestLevel(), 1);
  unit.SetActorLv(level);
  if (unit.GetActorLv() < lowest) unit.SetActorLv(lowest);
}

/** Raises quality, grade and job according to the unit's level. `recoverState` undoes this at the end of the battle. */
function promote(unit: HistoryActor): void {
  const level = unit.GetActorLv();
  const steps = ({ levels, most }: typeof GRADE) => Math.min(Math.floor(level / levels), most);
  const isFirst = !unit.isChange;
  unit.addQuality = isFirst ? steps(QUALITY) : 0;
  unit.addGrandLv = isFirst ? steps(GRADE) : 0;
  unit.setQuality(1 + unit.addQuality);
  unit.setGrandLv(unit.addGrandLv);
  if (!isFirst) return;
  const { occupation_start, cval } = SRPGApp.trData.occu_types[unit.GetActorOccuType()]!;
  // One of the player's heroes may already have been promoted. No unit can get beyond the last job of its class.
  const promotionsLeft = Math.max(occupation_start + cval - 1 - unit.occupation_id, 0);
  unit.addOccID = Math.min(JOBS.filter((from) => level >= from).length, promotionsLeft);
  unit.occupation_id += unit.addOccID;
  unit.isChange = true;
}

/** Equips a piece of gear, given as "id&level", or as "id" for plain gear. Without an id the unit keeps its gear. */
function equip(unit: HistoryActor, slot: number, piece: string): void {
  const [id, level] = parts(piece);
  if (!isGiven(id)) return;
  const goodId = Number(id) + (slot ? OTHER_GOODS : WEAPONS);
  if (!SRPGApp.trData.goodWithId(goodId)) return;
  if (isGiven(level)) unit.mEquips[slot]!.init(goodId, Number(level));
  else unit.mEquips[slot]!.init(goodId, 1, 1);
}
