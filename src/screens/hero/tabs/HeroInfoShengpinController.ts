/** Raises a hero's quality by one step for a price, once he holds the grade that it asks for. */

import { toast } from '../../../app/popups/toast';
import { sound } from '../../../engine/sound';
import { trackCoins } from '../../../net/analytics/trackCoins';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { itemIds } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';
import type { RewardEntry } from '../../../state/rows';
import { fillThings } from '../../../things/ThingCell';
import type { HeroInfoController } from '../page/HeroInfoController';
import type { UI_Hero_infoUI } from '../page/UI_Hero_infoUI';
import type { Hero } from '../roster/HeroMainData';
import { QualityPanel } from './QualityPanel';
import { takeTotals } from './totals';

const BEST = 6;
const REASON = '人物升品';
/** The colour of each quality, from the first to the best. */
const COLORS = ['#1e6d1b', '#324ceb', '#e418f6', '#fa923f', '#ffe680', '#f92d2d'];
const text = (index: number, usual: string) => Functions.getMultilingualString(115, index, usual);

function held({ itemID, type }: RewardEntry): number {
  const { gold, food } = GameDataManager.$playerInfo!;
  const party = ObjectManager.getGame_Party();
  if (type !== 'item') return party.soulCount(itemID);
  return { [itemIds.coins]: gold, [itemIds.food]: food }[itemID] ?? party.GetItemNumberById(itemID);
}

class HeroInfoShengpinLayer {
  private readonly panel = new QualityPanel();
  private costs: readonly RewardEntry[] = [];

  constructor(
    private readonly _controller: HeroInfoShengpinController,
    private readonly _parent: UI_Hero_infoUI,
  ) {
    this.panel.Button_shengpin.onClick(this, this.levelUp);
  }

  destroy(): void {
    this.panel.destroy();
  }

  displayShengpin(hero: Hero): void {
    const { panel } = this;
    const quality = hero.getQuality();
    const isBest = quality >= BEST;
    const grade = hero.getPinjie() ?? '';
    const next = hero.getNextQualityColor() ?? '';
    this._parent.open(panel);
    panel.Text_level_shengPin.text = (hero.getQualityColor() ?? '') + grade;
    panel.Text_level_shengPin.color = COLORS[quality - 1] ?? panel.Text_level_shengPin.color;
    panel.Text_level_shengpin_1.text = next + grade;
    panel.Text_level_shengpin_1.color = COLORS[quality] ?? panel.Text_level_shengpin_1.color;
    for (const part of [panel.nextMedal, panel.image_Arrow_shengpin, panel.Button_shengpin, panel.Text_shengpin_tips])
      part.visible = !isBest;
    panel.Text_UpTop.visible = isBest;
    const needed = hero.getSpecialPinjie(GameDataManager.$qualityUp[quality]?.pinjie ?? 0) ?? '';
    panel.Text_shengpin_tips.text = text(1, '提升') + next + text(2, '品质需要品阶') + needed;
    this.showGrowth(hero);
    this.costs = Functions.getRewardItems(GameDataManager.$qualityUp[quality + 1]);
    fillThings(panel.List_award, this.costs);
  }

  private showGrowth(hero: Hero): void {
    const lines = hero.getShengpinAttr();
    const { List_property_shengpin: list } = this.panel;
    list.renderHandler = (cell, index) => {
      const [label, now, next] = lines[index]!;
      cell.Text_property.text = label;
      cell.Text_property_number.text = `+${now.toFixed(2)}`;
      cell.Text_property_number_1.text = `+${next.toFixed(2)}`;
      cell.Image_arrow.visible = cell.Text_property_number_1.visible = !now || !!next;
    };
    list.array = lines;
  }

  private levelUp(): void {
    if (this.costs.some((cost) => cost.count > held(cost))) toast(text(3, '道具不足'));
    else this._controller.levelUp();
  }
}

export class HeroInfoShengpinController {
  private static instance: HeroInfoShengpinController | null = null;
  private _parent!: UI_Hero_infoUI;
  private _actorData!: Hero;
  private _controller!: HeroInfoController;
  private layer: HeroInfoShengpinLayer | null = null;

  static getInstance(): HeroInfoShengpinController {
    HeroInfoShengpinController.instance ??= new HeroInfoShengpinController();
    return HeroInfoShengpinController.instance;
  }

  init(parent: UI_Hero_infoUI, actorData: Hero, controller: HeroInfoController): void {
    this._parent = parent;
    this._actorData = actorData;
    this._controller = controller;
  }
  showShengpin(): void {
    sound.playSound(GameDataManager.$SND_FILE_CHOICE);
    this._parent.Button_connection.selected = true;
    this.layer ??= new HeroInfoShengpinLayer(this, this._parent);
    this.layer.displayShengpin(this._actorData);
  }
  remove(): void {
    this.layer?.destroy();
    this.layer = null;
  }

  levelUp(): void {
    services.HttpManager.actorqualitylevelup(this._actorData._actorId, (reply) => {
      if (reply.state !== 0) return toast(reply.data);
      const player = GameDataManager.$playerInfo!;
      const { gold = player.gold, food = player.food, items, actor } = reply.data;
      const heroes = ObjectManager.getGame_Actors();
      trackCoins('铜币', player.gold, gold, REASON);
      trackCoins('粮草', player.food, food, REASON);
      Object.assign(player, { gold, food });
      takeTotals(items.map(({ type, actorid, itemID, count }) => ({ type, itemID: (actorid ?? itemID)!, count })));
      heroes.refreshActors([actor]);
      this._actorData = heroes.actor(actor.actorID)!;
      services.MenuTopController.getInstance().refreshUserInfo();
      this._controller.refreshLetHeroData(actor.actorID);
      this._controller.refreshBasePanel(this._actorData);
      toast(Functions.getMultilingualString(116, 1, '升品成功'));
      this.showShengpin();
    });
  }
}

declare module '../../../services' {
  interface Services {
    HeroInfoShengpinController: typeof HeroInfoShengpinController;
  }
}
services.HeroInfoShengpinController = HeroInfoShengpinController;
