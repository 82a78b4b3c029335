/** Raises a hero's quality by one step for a price. He must have reached a certain grade first. */
import { toast } from '../../../../app/popups/toast';
import { playChoice } from '../../../../app/sound/playChoice';
import { fillList, theme } from '../../../../engine/index';
import { trackCoins } from '../../../../net/analytics/trackCoins';
import { setMoney } from '../../../../net/bookPurse';
import { services } from '../../../../services';
import { Functions } from '../../../../state/Functions';
import { GameDataManager } from '../../../../state/GameDataManager';
import { itemIds } from '../../../../state/ids';
import { perLogin } from '../../../../state/login';
import { ObjectManager } from '../../../../state/ObjectManager';
import type { RewardEntry } from '../../../../state/rows';
import type { HeroInfoController } from '../../page/HeroInfoController';
import type { UI_Hero_infoUI } from '../../page/UI_Hero_infoUI';
import type { Risen } from '../../rise/RisePanel';
import type { Hero } from '../../roster/HeroMainData';
import { gainOf } from '../GainCell';
import { medal, qualityText } from '../medal';
import { takeTotals } from '../totals';
import { QualityPanel } from './QualityPanel';

const BEST = 6;
const REASON = '人物升品';
/** Colours of the qualities, from the lowest to the best. */
const COLORS = ['#1e6d1b', '#324ceb', '#e418f6', '#fa923f', '#ffe680', '#f92d2d'];
const text = (index: number, usual: string) => Functions.getMultilingualString(115, index, usual);

/** A medal with the hero's quality and grade on it. */
export function qualityMedal(hero: Hero, isNext = false) {
  const words = qualityText();
  words.text = (hero.getQualityColor() ?? '') + (hero.getPinjie() ?? '');
  words.color = COLORS[hero.getQuality() - 1] ?? words.color;
  return medal(words, isNext);
}

function ownedCount({ itemID, type }: RewardEntry): number {
  const { gold, food } = GameDataManager.$playerInfo;
  const party = ObjectManager.$gameParty;
  if (type !== 'item') return party.soulCount(itemID);
  return { [itemIds.coins]: gold, [itemIds.food]: food }[itemID] ?? party.GetItemNumberById(itemID);
}

const isShort = (cost: RewardEntry) => cost.count > ownedCount(cost);
const neededGrade = (hero: Hero) => GameDataManager.$qualityUp[hero.getQuality()]?.pinjie ?? 0;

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
    const needed = hero.getSpecialPinjie(neededGrade(hero)) ?? '';
    this._parent.open(panel);
    const now = (hero.getQualityColor() ?? '') + grade;
    const color = COLORS[quality - 1] ?? panel.Text_level_shengPin.color;
    panel.Text_level_shengPin.set({ text: now, color });
    panel.Text_level_shengpin_1.text = next + grade;
    panel.Text_level_shengpin_1.color = COLORS[quality] ?? panel.Text_level_shengpin_1.color;
    panel.steps.visible = panel.price.visible = !isBest;
    panel.triumph.visible = isBest;
    if (isBest) panel.triumph.show(hero, now, color);
    panel.Text_shengpin_tips.text = text(1, '提升') + next + text(2, '品质需要品阶') + needed;
    this.showGrowth(hero);
    this.costs = Functions.getRewardItems(GameDataManager.$qualityUp[quality + 1]);
    fillList(panel.List_award, this.costs, (cell, cost) => {
      cell.show(cost);
      if (isShort(cost)) cell.count.color = theme.color.sealLight;
    });
  }

  private showGrowth(hero: Hero): void {
    const lines = hero.getShengpinAttr();
    this.panel.gain.text = gainOf(lines.map(([, now, next]) => [now, next]));
    fillList(this.panel.List_property_shengpin, lines, (cell, [label, now, next]) =>
      cell.show(label, `+${now.toFixed(2)}`, !now || next ? `+${next.toFixed(2)}` : ''),
    );
  }

  private levelUp(): void {
    if (this.costs.some(isShort)) toast(text(3, '道具不足'));
    else this._controller.levelUp();
  }
}

export class HeroInfoShengpinController {
  static readonly getInstance = perLogin(() => new HeroInfoShengpinController());
  private _parent!: UI_Hero_infoUI;
  private _actorData!: Hero;
  private _controller!: HeroInfoController;
  private layer: HeroInfoShengpinLayer | null = null;

  init(parent: UI_Hero_infoUI, actorData: Hero, controller: HeroInfoController): void {
    this._parent = parent;
    this._actorData = actorData;
    this._controller = controller;
  }
  showShengpin(): void {
    playChoice();
    this._parent.Button_connection.selected = true;
    this.layer ??= new HeroInfoShengpinLayer(this, this._parent);
    this.layer.displayShengpin(this._actorData);
  }
  remove(): void {
    this.layer?.destroy();
    this.layer = null;
  }

  levelUp(): void {
    // The page may show another hero when the reply comes.
    const hero = this._actorData;
    services.HttpManager.actorqualitylevelup(hero._actorId, (reply) => {
      if (reply.state !== 0) return toast(reply.data);
      const [from, lines] = [qualityMedal(hero), hero.getShengpinAttr()];
      const player = GameDataManager.$playerInfo;
      const { gold = player.gold, food = player.food, items, actor } = reply.data;
      const heroes = ObjectManager.$gameActors;
      trackCoins('铜币', player.gold, gold, REASON);
      trackCoins('粮草', player.food, food, REASON);
      setMoney({ gold, food });
      takeTotals(items.map(({ type, actorid, itemID, count }) => ({ type, itemID: (actorid ?? itemID)!, count })));
      heroes.refreshActors([actor]);
      this._actorData = heroes.actor(actor.actorID);
      this._controller.refreshLetHeroData(actor.actorID);
      this._controller.refreshBasePanel(this._actorData);
      const values = this._actorData.getShengpinAttr();
      const risen: Risen = {
        words: Functions.getMultilingualString(116, 1, '升品成功'),
        from,
        to: qualityMedal(this._actorData, true),
        values: values.map(([name, now], index) => [name, lines[index]![1], now]),
      };
      this._controller.rise(risen, () => {
        if (this.layer && this._parent.Button_connection.selected) this.showShengpin();
      });
    });
  }
}

declare module '../../../../services' {
  interface Services {
    HeroInfoShengpinController: typeof HeroInfoShengpinController;
  }
}
services.HeroInfoShengpinController = HeroInfoShengpinController;
