/** Shows what the player has just obtained: a grid of things, or the harvest of battles that he did not watch. */
import { TouchInput } from '../../app/input/TouchInput';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showScreen } from '../../app/screens/openScreens';
import { StringUtil } from '../../app/util/StringUtil';
import { REG } from '../../engine/base/registry';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { area, Box, dimmed, Image, Layout, label, list, row } from '../../engine/index';
import { Flow } from '../../engine/layout/flow';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { itemIds } from '../../state/ids';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { RewardEntry } from '../../state/rows';
import { experienceSign } from '../../state/store/pictures';
import { Rays } from '../../things/Rays';
import { fillThings, thingCells } from '../../things/ThingCell';
import type { Thing } from '../../things/thing';
import { CELL, edict, fitTo, gainedThings, gainsEdict, onStage } from './edict';

const OVER_CLOUDS = 100;

const short = (count: number) => StringUtil.getNumberFourByWan(count);

/** Line for money that has come or gone, so large that the player reads it first. */
class MoneyLine extends Flow {
  private readonly amount: ReturnType<typeof label>;

  constructor(sign: string, name: string, amount: string, color: 'jade' | 'seal') {
    const number = label({ size: 56, color });
    const picture = new Image(`image/UI_Public_PList.Dir/${sign}.png`).at({ width: 84, height: 84 });
    super('row', { gap: 16 }, [picture, label(name, { size: 30, color: 'inkSoft' }), number]);
    number.name = amount;
    this.amount = number;
  }

  show(text: string): void {
    this.amount.text = text;
  }
}

const BAND = { width: 1264, height: 208 };

export class UI_RewardsListUI extends Layout {
  readonly List_big = gainedThings(2);
  readonly image_bg = gainsEdict(this.List_big);
  readonly merit = label('', { size: 34, color: 'paper' }).at({ centerX: 0, bottom: -60 });

  readonly Box_gold = new MoneyLine('icon_coin', '铜钱', 'Text_goldNumber', 'jade');
  readonly Box_food = new MoneyLine('icon_forage', '粮草', 'Text_foodNumber', 'seal');
  readonly List_addExp = list(thingCells({ ...CELL, tap: false }), {
    columns: 5,
    gap: 8,
    sideways: true,
    scroll: 'arrows',
    fit: true,
  });
  /** Row of the heroes, on a cloth of their own. */
  readonly learners = area(BAND, clothGround(), this.List_addExp.at({ centerX: 0, centerY: 0 }));
  readonly List_addData = gainedThings(2, 10);
  /** The edict for a harvest. With all its rows, its plate only just fits on the stage. */
  readonly image_GetItemGuaJi = edict(
    { gap: 4, padding: [32, 0, 40, 0] },
    row({ gap: 70 }, this.Box_gold, this.Box_food),
    this.learners,
    this.List_addData,
  );
  readonly Panel_get: DisplayNode = dimmed(0.7);

  constructor() {
    super();
    this.image_bg.addChild(this.merit);
    const panels = onStage(this.image_bg, this.image_GetItemGuaJi);
    this.compose(this.Panel_get, new Rays().at({ centerX: 0, centerY: -250 }), panels);
  }

  showThings(entries: readonly RewardEntry[]): void {
    fitTo(this.List_big, entries.length);
    fillThings(this.List_big, entries);
  }
}

function clothGround(): Box {
  const box = new Box().at({ left: 0, right: 0, top: 0, bottom: 0 });
  box.fill = 'rgba(201,120,66,0.22)';
  return box;
}

REG('ui.UI_RewardsListUI', UI_RewardsListUI);

/** Things that battles have brought while the player did not watch. */
export interface Harvest {
  addGold?: number;
  reduceFood?: number;
  addFood?: number;
  addItems?: { itemID: number; count: number }[];
  addEquipSuitItems?: { itemID: number; type: string }[];
  addSoulItems?: { itemID: number; count: number }[];
  actorAddExpData?: { actorID: number; addExp: number }[];
  allData?: { itemID?: number; id?: number; count: number; type: string }[];
}

/** Things in a harvest. Under the map's rules one list has them all except the items. */
function gainsOf(data: Harvest): Thing[] {
  const counted = ({ count }: Thing) => !!count;
  const items = (data.addItems ?? []).map((item): Thing => ({ ...item, type: 'item' })).filter(counted);
  if (Functions.isRPG()) {
    return [...(data.allData ?? []).map(({ id, itemID, ...gain }) => ({ ...gain, itemID: id ?? itemID! })), ...items];
  }
  return [
    { itemID: itemIds.food, count: data.addFood ?? 0, type: 'item' },
    ...items,
    ...(data.addEquipSuitItems ?? []).map((piece) => ({ ...piece, count: 1 })),
    ...(data.addSoulItems ?? []).map((soul) => ({ ...soul, type: 'soul' })),
  ].filter(counted);
}

/** A hero as a thing, with the experience that he has gained. */
function gainedExperience({ actorID, addExp }: { actorID: number; addExp: number }): Thing {
  const hero = ObjectManager.$gameActors.actor(actorID);
  const looks = { quality: hero?.getQuality() ?? 0, fragmentImage: experienceSign, ...(hero && { name: hero.name }) };
  return { itemID: actorID, type: 'exp', count: addExp, ...looks };
}

export class RewardsListLayer extends BaseLayer {
  static readonly getInstance = perLogin(() => new RewardsListLayer());
  private _isBusy = false;
  private _callback: (() => void) | null = null;
  private readonly _rewardsListScene = this.addChild(new UI_RewardsListUI());

  constructor() {
    super();
    this.zOrder = OVER_CLOUDS;
    const scene = this._rewardsListScene;
    scene.Panel_get.onClick(this, this.closeLayer);
  }

  /** Tells whether stories of the map have to wait for the player to close the scroll. */
  isBusy(): boolean {
    return this._isBusy;
  }

  /** Runs `next` when the player has closed the scroll. */
  afterwards(next: () => void): void {
    const earlier = this._callback;
    this._callback = () => {
      earlier?.();
      next();
    };
  }

  /** Shows news without taking away what the player is still reading. */
  whenRead(show: () => void): void {
    if (this._isBusy) this.afterwards(() => RewardsListLayer.getInstance().whenRead(show));
    else show();
  }

  /** Shows a list of things, and below it what they are given for. */
  setRewardsDataTaskInfo(items: readonly RewardEntry[], merit = ''): void {
    const { image_bg, image_GetItemGuaJi, merit: line } = this._rewardsListScene;
    line.text = merit;
    image_bg.visible = true;
    image_GetItemGuaJi.visible = false;
    this._rewardsListScene.showThings(items);
    this.open();
  }

  showRewardsGuaJi(data: Harvest, callback: (() => void) | null = null): void {
    const { image_bg, image_GetItemGuaJi, Box_gold, Box_food, learners, List_addExp, List_addData } =
      this._rewardsListScene;
    const { addGold = 0, reduceFood = 0 } = data;
    const heroes = Functions.isRPG() ? (data.actorAddExpData ?? []) : [];
    const gains = gainsOf(data);
    image_bg.visible = false;
    image_GetItemGuaJi.visible = true;
    Box_gold.show(`+${short(addGold)}`);
    Box_food.show(`-${short(reduceFood)}`);
    Box_gold.visible = Box_food.visible = Functions.isRPG() || !!(addGold || reduceFood);
    learners.visible = heroes.length > 0;
    List_addData.visible = gains.length > 0;
    fillThings(List_addExp, heroes.map(gainedExperience));
    fillThings(List_addData, gains);
    this._callback = callback ?? this._callback;
    this.open();
  }

  /** Unrolls the scroll, but only after a hero who has just joined has been seen. */
  private open(): void {
    const isWaiting = this._isBusy && !this.parent;
    this._isBusy = true;
    if (isWaiting) return;
    const heroes = services.GetHeroController?.getInstance();
    if (heroes) heroes.whenSeen(() => this.unroll());
    else this.unroll();
  }

  private unroll(): void {
    showScreen(this, () => {
      // The callback belonged to this log-in.
      this._callback = null;
      this.closeLayer();
    });
  }

  /** Closes the scroll. The tap that closes it must not reach the map. */
  closeLayer(): void {
    const callback = this._callback;
    RewardsListLayer.getInstance.forget();
    this._isBusy = false;
    this.destroy();
    TouchInput.clear();
    callback?.();
  }
}

declare module '../../services' {
  interface Services {
    RewardsListLayer: typeof RewardsListLayer;
  }
}
services.RewardsListLayer = RewardsListLayer;
