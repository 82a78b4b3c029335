/** Fills the result page of a battle with the rewards. */
import { TouchInput } from '../../app/input/TouchInput';
import { loadSystem } from '../../app/resources/addresses';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { Common } from '../../app/util/Common';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import type { PressEvent } from '../../engine/input/PressEvent';
import type { Text } from '../../engine/text/Text';
import { ease, tween } from '../../engine/time/tween';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { itemIds } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { SRPGApp } from '../../tactics/SRPGApp';
import { fillThings } from '../../things/ThingCell';
import { state } from '../BattleState';
import { foodToPay } from '../flow/rewards';
import { makeRewardsData } from './spoils';
import { type HeroCell, UI_BattleEndUI } from './UI_BattleEndUI';

const ADVICE = 3;
/** Maximum number of heroes whose names are shown in full size. */
const ROOMY = 7;
/**
 * Delay until the hint on how to close the page appears, in milliseconds, and the duration of its fade. Before that the
 * player can't have read the result.
 */
const UNSEEN = 500;
const APPEARING = 200;

const ENOUGH = '#f4e5ce';
const LACKING = '#ea0331';

const shortNumber = (value: number) => Common.getNumberFourByWan(value);
/** Formats a rate as a percentage with one decimal place. */
const percent = (rate: number) => `+${Math.floor(rate * 1000) / 10}%`;

export class BattleEndLayer extends BaseLayer {
  private readonly _battleEndLayer = this.addChild(new UI_BattleEndUI());
  private readonly _battleRewards = makeRewardsData();

  constructor(
    private readonly _actorsData: readonly Game_Actor[],
    private readonly _callback: () => void,
    /** True if the army was lent. Then the player's own heroes gain no experience. */
    private readonly isLent = false,
  ) {
    super();
    const node = this._battleEndLayer;
    for (const panel of [node.Panel_win, node.Panel_lose, node.Panel_shade]) panel.onClick(this, this.clickCallback);
    node.hint.alpha = 0;
    tween(node.hint, { alpha: 1 }, APPEARING, ease.linear, { delay: UNSEEN });
    node.List_hero.renderHandler = (cell, index) => this.onRender(cell, index);
  }

  /**
   * Closes the result. The map doesn't get the tap. Taps before the hint appears are ignored, because they were meant
   * for the last messages of the battle.
   */
  clickCallback(): void {
    if (!this._battleEndLayer.hint.alpha) return;
    TouchInput.clear();
    this._callback();
  }

  /** Opens a page when the node is clicked. The result stays open below it. */
  private opens(node: DisplayNode, open: () => void): void {
    node.onClick(this, (event: PressEvent) => {
      event.stopPropagation();
      open();
    });
  }
  private showsItem(node: DisplayNode, id: number): void {
    this.opens(node, () => services.EquipItemLayer?.getInstance().setItem(id, 'item'));
  }

  // -------------------------------------------------------------- the panels

  showVictory(): void {
    const node = this._battleEndLayer;
    const { gold = 0, food = 0, addGoldRate = 0, addExpRate = 0, arenaRank = 0 } = state._rewards;
    node.showPanel(true);
    node.arena.visible = arenaRank > 0;
    node.Text_rank.text = `第 ${arenaRank} 名`;
    node.showHeroes(this._actorsData);
    fillThings(node.List_specialItem, this._battleRewards);
    node.image_equip.skin = loadSystem('icon_coin');
    node.Label_number.text = `+${shortNumber(gold)}`;
    node.Label_number_0.text = `+${shortNumber(Math.floor(gold * addGoldRate))}`;
    this.showsItem(node.image_equip, itemIds.coins);
    node.Text_foodwon.text = food ? `缴获 +${shortNumber(food)}` : '';
    node.Image_food.skin = loadSystem('icon_forage');
    this.showsItem(node.Image_food, itemIds.food);
    showCost(node.Label_foodnumber, node.Label_foodnumber_warnning);
    node.image_viplevel.skin = `image/UI_Public2_PList.Dir/V${GameDataManager.$playerInfo.vip_lv}.png`;
    node.Label_exp_number.text = percent(addExpRate);
    node.Label_money_number.text = percent(addGoldRate);
  }

  showDefeat(): void {
    const node = this._battleEndLayer;
    const { bossHarm = 0 } = state._rewards;
    node.showPanel(false);
    node.harm.visible = bossHarm > 0;
    node.Text_harm.text = String(bossHarm);
    node.Text_8.text = String(Functions.getDescriptionString(ADVICE));
    if (bossHarm > 0 && services.PveController.getInstance().getBossIsDie()) node.showFallenBoss();
    node.Image_food_1.skin = loadSystem('icon_forage');
    const learned = Object.values(SRPGApp.history?.actorBattleGainData.getActorExp() ?? {});
    node.Text_unlearned.visible = !this.isLent && learned.some((amount) => amount > 0);
    showCost(node.Text_foodnumber, node.Text_foodnumber_warnning);
  }

  // -------------------------------------------------------------- cells

  private onRender(cell: HeroCell, index: number): void {
    const hero = this._actorsData[index]!;
    const { exp = [], addExpRate = 0 } = state._rewards;
    const gained = exp.findLast(({ actorID }) => actorID === hero.actorId())?.addExp ?? 0;
    cell.squeeze(this._actorsData.length > ROOMY);
    cell.cheer(index);
    cell.Label_hero_name.text = hero.name;
    // In the tactics mode heroes are shown as units.
    const fighter = SRPGApp.history?.actors[hero.actorId() - 1];
    const unit = Functions.isRPG() ? undefined : fighter;
    cell.sprite_hero.show(unit?.history_image_fight_id);
    if (!unit) cell.image_hero.wear(hero.battlerImgName());
    // Lent fighters and allies don't belong to the player, so only their units know their level.
    const hasHelped = this.isLent || (unit && !ObjectManager.$gameParty.allMembers().includes(hero));
    cell.Text_lv.text = `${hasHelped ? fighter!.GetActorLv() : hero.level}级`;
    cell.Text_exp.text = `+${gained}`;
    cell.Text_exp_0.text = `+${Math.floor(gained * addExpRate)}`;
    this.opens(cell.figure, () => {
      services.HeroInfoController?.getInstance().showActorInfo(hero, true, false, false);
    });
  }
}

function showCost(number: Text, warning: Text): void {
  number.text = `-${foodToPay()}`;
  number.color = state._foodEnough ? ENOUGH : LACKING;
  warning.visible = !state._foodEnough;
}
