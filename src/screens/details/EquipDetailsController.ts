/** Opens the story of a kind of weapon or armour, with its picture and its type. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showScreen } from '../../app/screens/openScreens';
import { playClose } from '../../app/sound/playChoice';
import { UtilsFunction } from '../../app/util/UtilsFunction';
import { REG } from '../../engine/base/registry';
import { closeButton, dimmed, Layout, label } from '../../engine/index';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { perLogin } from '../../state/login';
import type { EquipRow } from '../../state/rows';
import { Passage } from './Passage';
import { ThingStage } from './ThingStage';
import { thingSheet } from './thingSheet';

const PAGE = [33, '装备详情页面'] as const;
const OVER_DETAILS = 201;
const TEXTS = 65;

export class UI_Equip_moreUI extends Layout {
  readonly image_award_bg_1 = new ThingStage();
  readonly Text_name_1 = label({ size: 32 });
  readonly story = new Passage('Text_name_2', 'Label_arms').asSaying();
  readonly Button_close = closeButton();

  constructor() {
    super();
    this.compose(
      dimmed(0.7),
      this.image_award_bg_1.borereffect.at({ centerX: 0, centerY: -200 }),
      thingSheet(this.image_award_bg_1, [this.Text_name_1, this.story], [this.Button_close]),
    );
  }
}

REG('ui.UI_Equip_moreUI', UI_Equip_moreUI);

class EquipDetailsLayer extends BaseLayer {
  private readonly scene = this.addChild(new UI_Equip_moreUI());

  constructor(closeCallback: () => void) {
    super();
    this.zOrder = OVER_DETAILS;
    this.scene.Button_close.onClick(null, closeCallback);
  }

  show(row: EquipRow, itemtype: 'weapon' | 'armor'): void {
    const { image_award_bg_1, Text_name_1, story } = this.scene;
    image_award_bg_1.show({ itemID: row.id, type: itemtype }, row.quality, row.name, '');
    const type = UtilsFunction.getEquipType({ ...row, itemtype });
    Text_name_1.text = Functions.getMultilingualString(TEXTS, 1, '类型：') + type;
    story.write(Functions.getMultilingualString(TEXTS, 2, '简介'), row.description);
  }
}

export class EquipDetailsController {
  static readonly getInstance = perLogin(() => new EquipDetailsController());
  private layer: EquipDetailsLayer | null = null;

  showEquipDetailLayer(itemID: number, type: string): void {
    if (type !== 'weapon' && type !== 'armor') return;
    const row = type === 'weapon' ? GameDataManager.getWeaponsData(itemID) : GameDataManager.getArmorsData(itemID);
    if (!row) return;
    const close = () => this.removeEquipDetailLayer();
    this.layer ??= showScreen(new EquipDetailsLayer(close), close);
    this.layer.show(row, type);
    services.TADataManager.trackPage(1, ...PAGE);
  }

  removeEquipDetailLayer(): void {
    playClose();
    if (!this.layer) return;
    this.layer.destroy();
    this.layer = null;
    services.TADataManager.trackPage(0, ...PAGE);
  }
}

declare module '../../services' {
  interface Services {
    EquipDetailsController: typeof EquipDetailsController;
  }
}
services.EquipDetailsController = EquipDetailsController;
