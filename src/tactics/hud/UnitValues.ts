/**
 * Updates the values of the selected unit in the bar. This runs in every step, so lists are redrawn only after a
 * change.
 */
import { loadPassiveSkillIcon, loadStatesIcon } from '../../app/resources/addresses';
import { UtilsFunction } from '../../app/util/UtilsFunction';
import type { Layout, List, ProgressBar } from '../../engine/index';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { GameDataManager } from '../../state/GameDataManager';
import { NO_EFFECT } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { SkillRow } from '../../state/rows';
import { Const } from '../Const';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import type { EffectCell } from './layout/UnitBar';
import type { AbilityRow, ValueRow } from './layout/UnitPopups';
import type { NewBattleMenuLayer } from './NewBattleMenuLayer';

export interface EffectEntry {
  id: number;
  name: string;
  info: string;
  imgid: number;
}

/** Names of the abilities, with their fields in the table of heroes. */
const ABILITIES = [
  ['武力', 'power'],
  ['智力', 'intellegence'],
  ['统帅', 'defence'],
  ['运气', 'fortune'],
  ['敏捷', 'explosion'],
] as const;

const VALUES = [
  ['攻击', Const.ACTOR_ABILITY_POWER],
  ['精神', Const.ACTOR_ABILITY_INTELLEGENCE],
  ['防御', Const.ACTOR_ABILITY_DEFENCE],
  ['爆发', Const.ACTOR_ABILITY_EXPLOSION],
  ['士气', Const.ACTOR_ABILITY_FORTUNE],
] as const;
/** Colours for what the unit's states add to a value or subtract from it. */
const RAISED = '#30dd10';
const LOWERED = '#ff2d05';

/** Content of each list when it was last drawn, as text. */
const drawnContents = new WeakMap<object, string>();
function fillIfChanged<Cell extends Layout, Row>(
  list: List<Cell>,
  rows: readonly Row[],
  show: (cell: Cell, row: Row) => void,
) {
  const content = JSON.stringify(rows);
  if (drawnContents.get(list) === content) return;
  drawnContents.set(list, content);
  list.renderHandler ??= (cell, index) => show(cell, list.array[index] as Row);
  list.array = rows;
}

function showAmount(bar: ProgressBar, value: number, maximum: number): void {
  bar.value = maximum > 0 ? value / maximum : 0;
  bar.title.text = `${value}/${maximum}`;
}

/** Effects of a unit that have a name and a description for the player. */
const effectsOf = (unit: HistoryActor): EffectEntry[] =>
  unit.getAllSeid().flatMap((seid, index) => {
    const row = SRPGApp.trData.Init_seid[seid];
    if (!row || row.seid <= NO_EFFECT) return [];
    return [{ id: index + 1, name: row.sename, info: row.info, imgid: row.img }];
  });

/** Skills that a unit knows. */
const skillsOf = ({ skill_level }: HistoryActor): SkillRow[] =>
  GameDataManager.$dataSkills.filter((row): row is SkillRow => !!row && !!skill_level[row.id - 1]);

/** Name of a unit. For soldiers the number at the end is removed. */
export const unitName = ({ actor_name }: HistoryActor): string => actor_name.replace(/\d/g, '');

/** Name of the ground under a unit, and how suitable it is for the unit's job. */
function groundOf({ x, y, occupation_id }: HistoryActor): { name: string; fitness: string } {
  const { history, trData } = SRPGApp;
  if (history.map_array?.[y]?.[x] === undefined) return { name: '', fitness: '' };
  const { landform_id, landform_name } = history.getLandAttr(x, y);
  return { name: landform_name ?? '', fitness: `${trData.occupation_land_info[occupation_id]?.[landform_id] ?? 0}%` };
}

export const UnitValues = {
  updateActorInfo(curActor: HistoryActor): void {
    const { ActorLayerBg: bar, SkillAndGoodLayer: choice } = this._battleMenuNode;
    const { face_id, occupation_id } = curActor;
    bar.Image_Actor.skin = SRPGApp.getGameAssetsPath(`img/faces/${face_id + 1}.png`);
    bar.Text_Actor.text = unitName(curActor);
    bar.Text_LV.text = `等级.${curActor.GetActorLv()}`;
    bar.Text_Class.text = UtilsFunction.getArmType(occupation_id + 1) ?? '';
    const ground = groundOf(curActor);
    bar.Text_dixing.text = ground.name;
    bar.Text_buff.text = ground.fitness;

    const hp = [curActor.GetCurHp(), curActor.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP)] as const;
    const mp = [curActor.GetCurMp(), curActor.getTotalHpOrMp(Const.ACTOR_ABILITY_MPUP)] as const;
    for (const healthBar of [bar.ProgressBar_hp, choice.skillChooser.Progress_HP, choice.goodChooser.Progress_HP])
      showAmount(healthBar, ...hp);
    for (const manaBar of [bar.ProgressBar_mp, choice.skillChooser.Progress_MP, choice.goodChooser.Progress_MP])
      showAmount(manaBar, ...mp);

    if (bar.popups.image_bg1.visible) this.showAbilities(curActor);
    this.seidListArr = effectsOf(curActor);
    this.StatueListArr = curActor.getAllStateInfo();
    const showSign =
      (load: typeof loadStatesIcon) =>
      (cell: EffectCell, { imgid }: EffectEntry) => {
        cell.image_skill_bg_1.skin = load(imgid);
      };
    fillIfChanged(bar.List_skill, this.seidListArr, showSign(loadPassiveSkillIcon));
    fillIfChanged(bar.List_status, this.StatueListArr, showSign(loadStatesIcon));

    this.skillListArr = this.getCurrentActor(curActor)?.skills() ?? skillsOf(curActor);
    choice.detail_bg.visible = this.skillListArr.length > 0;
    this.actorActionFinished = curActor.action_finished;
  },

  /** Lists the hero's own abilities, and their values in this battle. */
  showAbilities(curActor: HistoryActor): void {
    const { List_base, List_fight } = this._battleMenuNode.ActorLayerBg.popups;
    const row = SRPGApp.trData.actors[curActor.actor_id];
    const abilities = ABILITIES.map(([name, field]) => [name, row?.[field] ?? 0] as const);
    fillIfChanged(List_base, abilities, (cell: AbilityRow, [name, value]) => {
      cell.Text_base.text = name;
      cell.ProgressBar_hp.value = value;
      cell.ProgressBar_hp.title.text = String(value);
    });

    const values = VALUES.map(([name, ability]) => {
      const value = curActor.getRealAbility(ability);
      return [name, value, curActor.getRealAbility(ability, true) - value] as const;
    });
    const steps = curActor.GetGoodsAddSpeed() + curActor.GetBaseSpeed();
    fillIfChanged(List_fight, [...values, ['移动', steps, null] as const], (cell: ValueRow, [name, value, change]) => {
      cell.Text_base.text = name;
      cell.Text_number_hp.text = change === null ? String(value) : `${value}(`;
      cell.Text_number_hp_Symbol.visible = cell.Text_number_hp_includeState.visible = change !== null;
      if (change === null) return;
      cell.Text_number_hp_Symbol.set(change < 0 ? { text: '-', color: LOWERED } : { text: '+', color: RAISED });
      cell.Text_number_hp_includeState.text = `${Math.abs(change)})`;
    });
  },

  /** The hero in the party who fights as this unit. */
  getCurrentActor(curActor: HistoryActor): Game_Actor | null {
    return ObjectManager.$gameParty.members().find((hero) => hero.actorId() === curActor.actor_id + 1) ?? null;
  },
} satisfies ThisType<NewBattleMenuLayer>;
