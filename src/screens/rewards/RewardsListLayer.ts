/** What the player has just obtained: a grid of things, or the harvest of battles that he did not watch. */

import { ViewConst } from '../../app/bus/ViewConst';
import { TouchInput } from '../../app/input/TouchInput';
import { loadSystem } from '../../app/resources/addresses';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { ViewController } from '../../app/screens/ViewController';
import { StringUtil } from '../../app/util/StringUtil';
import type { DisplayNode } from '../../engine/DisplayNode';
import { column, darkPanel, dimmed, Image, Layout, label, list, note, row, title } from '../../engine/index';
import { REG } from '../../engine/registry';
import { stage } from '../../engine/stage';
import { service, services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { RewardEntry } from '../../state/rows';
import { RewardCell } from './RewardCell';

const OVER_CLOUDS = 100;
const COLUMNS = 5;
const FOOD = 109;
const PIECE_SIGN = 'icon_hero_debris05';

const short = (count: number) => StringUtil.getNumberFourByWan(count);

export class UI_RewardsListUI extends Layout {
  readonly List_big = list(RewardCell, { columns: COLUMNS, rows: 2, gap: 14, rowGap: 20, scroll: 'hidden' });
  readonly image_bg = darkPanel(
    { gap: 30, padding: [30, 60, 40, 60] },
    title('恭喜获得'),
    this.List_big,
    note('点击空白处继续', { color: 'gold', size: 24 }),
  );

  readonly Text_goldNumber = label({ color: 'goldLight', size: 36 });
  readonly Text_foodNumber = label({ color: 'goldLight', size: 36 });
  readonly Box_gold = row({ gap: 12 }, new Image('image/UI_Public_PList.Dir/icon_coin.png'), this.Text_goldNumber);
  readonly Box_food = row({ gap: 12 }, new Image('image/UI_Public_PList.Dir/icon_forage.png'), this.Text_foodNumber);
  readonly List_addExp = list(RewardCell, { columns: COLUMNS, rows: 1, sideways: true, scroll: 'hidden' });
  readonly List_addData = list(RewardCell, { columns: COLUMNS, rows: 2, gap: 14, rowGap: 20, scroll: 'hidden' });
  readonly image_GetItemGuaJi = darkPanel(
    { gap: 24, padding: [30, 60, 40, 60] },
    title('恭喜获得'),
    row({ gap: 90 }, this.Box_gold, this.Box_food),
    this.List_addExp,
    this.List_addData,
    note('点击空白处继续', { color: 'gold', size: 24 }),
  );
  readonly Panel_get: DisplayNode = dimmed();

  constructor() {
    super();
    for (const picture of [this.Box_gold, this.Box_food]) picture.getChildAt(0)!.at({ width: 56, height: 56 });
    this.compose(this.Panel_get, column(this.image_bg, this.image_GetItemGuaJi).at({ centerX: 0, centerY: 0 }));
  }
}

REG('ui.UI_RewardsListUI', UI_RewardsListUI);

/** What battles brought while nobody watched. */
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

type Gain = { id: number; count: number; type: string };

const KINDS: Readonly<Record<string, string>> = { weapon_p: 'weapon', armor_p: 'armor' };

function qualityOf(id: number, type: string): number {
  if (type === 'soul') return Number(GameDataManager.getActorsData(id)?.quality ?? 0);
  const { $dataItems, $dataWeapons, $dataArmors } = GameDataManager;
  const table = { weapon: $dataWeapons, armor: $dataArmors }[type] ?? $dataItems;
  return table?.[id]?.quality ?? 0;
}

function shown({ id, count, type }: Gain): Partial<RewardEntry> {
  const kind = KINDS[type] ?? type;
  const sign = kind !== type ? loadSystem(PIECE_SIGN) : type === 'soul' ? Functions.getDebriImage(id) : '';
  return {
    image: Functions.getItemImage(id, kind),
    name: Functions.getItemName(id, kind),
    quality: qualityOf(id, kind),
    count,
    fragmentImage: sign,
  };
}

/** Under the map's rules everything stands in one list already, but for the items. */
function gainsOf(data: Harvest): Gain[] {
  const items = (data.addItems ?? []).map(({ itemID, count }) => ({ id: itemID, count, type: 'item' }));
  if (Functions.isRPG()) {
    const all = (data.allData ?? []).map(({ id, itemID, count, type }) => ({ id: id ?? itemID!, count, type }));
    return [...all, ...items].filter(({ count }) => count);
  }
  return [
    { id: FOOD, count: data.addFood ?? 0, type: 'item' },
    ...items,
    ...(data.addEquipSuitItems ?? []).map(({ itemID, type }) => ({ id: itemID, count: 1, type })),
    ...(data.addSoulItems ?? []).map(({ itemID, count }) => ({ id: itemID, count, type: 'soul' })),
  ].filter(({ count }) => count);
}

export class RewardsListLayer extends BaseLayer {
  private static rewardsListLayer: RewardsListLayer | null = null;
  private _rewardsListData: readonly RewardEntry[] = [];
  private _isBusy = false;
  private _callback: (() => void) | null = null;
  private readonly _rewardsListScene = this.addChild(new UI_RewardsListUI());

  static getInstance(): RewardsListLayer {
    RewardsListLayer.rewardsListLayer ??= new RewardsListLayer();
    return RewardsListLayer.rewardsListLayer;
  }

  constructor() {
    super();
    this.zOrder = OVER_CLOUDS;
    const scene = this._rewardsListScene;
    scene.Panel_get.onClick(this, this.closeLayer);
    scene.List_big.renderHandler = (cell, index) => cell.show(this._rewardsListData[index]!);
    scene.List_big.clickHandler = (index) => this.showDetails(this._rewardsListData[index]!);
  }

  /** The map's stories wait for the player to close it. */
  isBusy(): boolean {
    return this._isBusy;
  }

  setRewardsDataTaskInfo(items: readonly RewardEntry[]): void {
    const { image_bg, image_GetItemGuaJi, List_big } = this._rewardsListScene;
    this._rewardsListData = items;
    image_bg.visible = true;
    image_GetItemGuaJi.visible = false;
    List_big.array = items;
    this.open();
  }

  showRewardsGuaJi(data: Harvest, callback: (() => void) | null = null): void {
    const scene = this._rewardsListScene;
    const gains = gainsOf(data);
    const heroes = Functions.isRPG() ? (data.actorAddExpData ?? []) : [];
    scene.image_bg.visible = false;
    scene.image_GetItemGuaJi.visible = true;
    scene.Text_goldNumber.text = `+${short(data.addGold ?? 0)}`;
    scene.Text_foodNumber.text = `-${short(data.reduceFood ?? 0)}`;
    const spent = Functions.isRPG() || !!(data.addGold || data.reduceFood);
    scene.Box_gold.visible = scene.Box_food.visible = spent;
    scene.List_addExp.visible = heroes.length > 0;
    scene.List_addExp.renderHandler = (cell, index) => {
      const { actorID, addExp } = heroes[index]!;
      const quality = ObjectManager.$gameActors.actor(actorID)?.getQuality() ?? 0;
      cell.show({ ...shown({ id: actorID, count: addExp, type: 'exp' }), quality });
    };
    scene.List_addExp.array = heroes;
    scene.List_addData.renderHandler = (cell, index) => cell.show(shown(gains[index]!));
    scene.List_addData.clickHandler = (index) => {
      const { id, type } = gains[index]!;
      service('EquipItemLayer')
        ?.getInstance()
        .setItem(id, KINDS[type] ?? type);
    };
    scene.List_addData.array = gains;
    this._callback = callback ?? this._callback;
    this.open();
  }

  private open(): void {
    this._isBusy = true;
    stage.addChild(this);
  }

  private showDetails({ itemID, type, selfID, flagData }: RewardEntry): void {
    if (type === 'flag') {
      const flag = flagData as { selfID: number } | undefined;
      const shown = { flagStateData: flag, itemId: flag?.selfID, itemType: type };
      if (flag) ViewController.getInstance().openView(ViewConst.Popup.COMMONINFOVIEW, shown);
      return;
    }
    const own = selfID ? ObjectManager.$gameParty.getEquipBySelfId(selfID) : undefined;
    service('EquipItemLayer')?.getInstance().setItem(itemID, type.replace('piece', ''), false, own);
  }

  /** The tap that closes it does not reach the map. */
  closeLayer(): void {
    const callback = this._callback;
    RewardsListLayer.rewardsListLayer = null;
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
