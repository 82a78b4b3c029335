/** Shows what the fields and mines have brought: a row for each harvest since the player last closed this screen. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showScreen } from '../../app/screens/openScreens';
import { ease, tween } from '../../engine/index';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { perLogin } from '../../state/login';
import type { RewardObject } from '../../state/rows';
import { fillThings } from '../../things/ThingCell';
import { holdingName } from './farmNames';
import type { FarmRecord } from './Game_Farms';
import { type HarvestRow, UI_CropHarvestUI } from './layouts/UI_CropHarvestUI';

/** Pixels by which the sheaves begin lower, and milliseconds in which they rise. */
const HIDDEN = 180;
const RISE = 420;

interface Harvest {
  data: RewardObject;
  farm: FarmRecord;
}

export class FarmHarvest extends BaseLayer {
  static readonly getInstance = perLogin(() => new FarmHarvest());
  private readonly scene = this.addChild(new UI_CropHarvestUI());
  private harvests: Harvest[] = [];

  constructor() {
    super();
    this.scene.Panel_get.onClick(this, this.closeLayer);
    this.scene.List_big_CropHarvest.renderHandler = (row, index) => this.renderRow(row, this.harvests[index]!);
  }

  private renderRow(row: HarvestRow, { data, farm }: Harvest): void {
    row.Text_listname.text = this.getFarmName(farm);
    const gains = Functions.getRewardItems(data).filter(({ count }) => count > 0);
    fillThings(row.List_small_CropHarvest, gains);
  }

  showFarmHarvest(data: RewardObject, farm: FarmRecord): void {
    this.harvests.push({ data, farm });
    const isNew = !this.parent;
    if (isNew) showScreen(this, () => this.closeLayer());
    this.scene.List_big_CropHarvest.array = this.harvests;
    if (isNew) this.bringIn();
  }

  /** Lets the sheaves rise from behind the panel. */
  private bringIn(): void {
    const { image_get_CropHarvest: sheaves } = this.scene;
    sheaves.top = HIDDEN;
    tween(sheaves, { top: 0 }, RISE, ease.backOut, { replace: true });
  }

  closeLayer(): void {
    this.removeSelf();
    this.harvests = [];
  }

  getFarmName(farm: FarmRecord | null | undefined): string {
    return farm ? holdingName(farm) : '';
  }
}

declare module '../../services' {
  interface Services {
    FarmHarvest: typeof FarmHarvest;
  }
}
services.FarmHarvest = FarmHarvest;
