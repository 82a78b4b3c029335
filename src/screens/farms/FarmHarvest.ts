/** What the fields and mines have brought: a row for each harvest since the player last closed it. */
import { closeHint } from '../../app/popups/layouts/shared';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showScreen } from '../../app/screens/openScreens';
import { column, darkPanel, dimmed, Layout, label, list, title } from '../../engine/index';
import { REG } from '../../engine/registry';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import type { RewardObject } from '../../state/rows';
import { fillThings, things } from '../things/ThingCell';
import type { FarmRecord } from './Game_Farms';

const TEXTS = 69;
/** By the kind of farm; those of public mines have no name here. */
const KINDS: Readonly<Record<number, string>> = {
  1: '农田',
  3: '经验果树',
  4: '武力果树',
  5: '耐力果树',
  6: '智力果树',
  7: '灵力果树',
  8: '敏捷果树',
  9: '幸运果树',
  10: '金矿',
  11: '木矿',
  12: '水矿',
  13: '火矿',
  14: '土矿',
  15: '河蚌',
};
/** Kind 2 has no name, so the texts of those after it stand one place earlier. */
const textOf = (kind: number) => (kind > 2 ? kind - 1 : kind);

const MANOR = { map: 889, text: 15, name: '庄园' };
const PLACES: Readonly<Record<number, readonly [text: number, name: string]>> = {
  472: [16, '蓬莱金矿'],
  473: [17, '蓬莱木矿'],
  474: [18, '蓬莱水矿'],
  475: [19, '蓬莱火矿'],
  476: [20, '蓬莱土矿'],
  628: [21, '矿山采矿'],
};

const words = (index: number, usual: string) => Functions.getMultilingualString(TEXTS, index, usual);

interface Harvest {
  data: RewardObject;
  farm: FarmRecord;
}

class HarvestRow extends Layout {
  private readonly Text_listname = label({ color: 'goldLight', size: 30 });
  private readonly List_small_CropHarvest = list(things(), { columns: 5, rows: 1, sideways: true, scroll: 'hidden' });

  constructor() {
    super({ width: 1000, height: 240 });
    this.compose(column({ gap: 14 }, this.Text_listname, this.List_small_CropHarvest).at({ centerX: 0, top: 0 }));
  }

  show(place: string, data: RewardObject): void {
    this.Text_listname.text = place;
    const gains = Functions.getRewardItems(data).filter(({ count }) => count > 0);
    fillThings(this.List_small_CropHarvest, gains);
  }
}

export class UI_CropHarvestUI extends Layout {
  readonly List_big_CropHarvest = list(HarvestRow, { columns: 1, rows: 2, rowGap: 10, scroll: 'hidden' });
  readonly image_CropHarvest = darkPanel(
    { gap: 26, padding: [30, 60, 40, 60] },
    title('收获'),
    this.List_big_CropHarvest,
  );
  readonly Panel_get = dimmed();

  constructor() {
    super();
    this.compose(this.Panel_get, column({ gap: 24 }, this.image_CropHarvest, closeHint()));
  }
}

REG('ui.UI_CropHarvestUI', UI_CropHarvestUI);

export class FarmHarvest extends BaseLayer {
  private static instance: FarmHarvest | null = null;
  private readonly scene = this.addChild(new UI_CropHarvestUI());
  private harvests: Harvest[] = [];

  static getInstance(): FarmHarvest {
    FarmHarvest.instance ??= new FarmHarvest();
    return FarmHarvest.instance;
  }

  constructor() {
    super();
    this.scene.Panel_get.onClick(this, this.closeLayer);
    this.scene.List_big_CropHarvest.renderHandler = (row, index) => {
      const { data, farm } = this.harvests[index]!;
      row.show(this.getFarmName(farm), data);
    };
  }

  showFarmHarvest(data: RewardObject, farm: FarmRecord): void {
    this.harvests.push({ data, farm });
    if (!this.parent) showScreen(this, () => this.closeLayer());
    this.scene.List_big_CropHarvest.array = this.harvests;
  }

  closeLayer(): void {
    this.removeSelf();
    this.harvests = [];
  }

  getFarmName(farm: FarmRecord | null | undefined): string {
    if (!farm) return '';
    const kind = KINDS[farm.type] ? words(textOf(farm.type), KINDS[farm.type]!) : '';
    const place = PLACES[farm.mapId];
    if (place) return words(...place);
    if (farm.mapId === MANOR.map) return words(MANOR.text, MANOR.name) + kind;
    const city = GameDataManager.$dataCities.find((row) => row?.id === farm.mapId);
    return city ? city.mapname + kind : '';
  }
}

declare module '../../services' {
  interface Services {
    FarmHarvest: typeof FarmHarvest;
  }
}
services.FarmHarvest = FarmHarvest;
