/**
 * A field of the manor: its soil on one tab, what grows there and who tends it on the other. The events of the fields open
 * it; it also keeps their pictures on the map.
 */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showScreen } from '../../app/screens/openScreens';
import { registerScreen } from '../../app/screens/ScreenManager';
import { withParts } from '../../engine/base/withParts';
import { timer } from '../../engine/time/frames';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { FarmRecord, ManorSpotRecord } from '../farms/Game_Farms';
import { UI_FarmInfoUI } from '../farms/layouts/UI_FarmInfoUI';
import { CropTab } from './CropTab';
import { FieldPictures } from './FieldPictures';
import { SoilTab } from './SoilTab';

export class ManorFormationLayer extends withParts(BaseLayer, SoilTab, CropTab, FieldPictures) {
  private readonly scene = this.addChild(new UI_FarmInfoUI());
  readonly panel = this.scene.Panel_ZhuangYuan_Field;
  /** The field that is shown. */
  myMapID = 0;
  myEventID = 0;
  /** How much fertiliser it still takes. */
  canUserFertilizerNum = 0;
  /** How often its heroes have got more time. */
  extendTimes = 0;
  /** What was seen growing last. */
  farmTreeName = '';

  constructor() {
    super();
    const { panel } = this;
    this.scene.showOnly(panel);
    panel.Button_Field.onClick(this, this.TouchFieldButton);
    panel.Button_Tree.onClick(this, this.TouchTreeButton);
    panel.Button_addexp.onClick(this, this.TouchFertilizerButton);
    panel.Button_addtime_1.onClick(this, this.extendTime);
    panel.Button_close1.onClick(this, this.hideScreen);
  }

  /** Nothing before the field has been opened. */
  get spot(): ManorSpotRecord | undefined {
    return GameDataManager.getGameFarms().getManorById(this.myMapID, this.myEventID);
  }
  /** Nothing while nobody works there. */
  get farm(): FarmRecord | undefined {
    return GameDataManager.getGameFarms().getFarmById(this.myMapID, this.myEventID);
  }

  /** Shows the field whose event is running. */
  dispalyScreen(): void {
    const map = ObjectManager.$gameMap;
    this.myMapID = map.mapId();
    this.myEventID = map.getCurrentEventId();
    timer.clear(this, this.tick);
    this.displayFiledOrTree();
    this.visible = true;
    showScreen(this, () => this.hideScreen());
  }
  setIsInFarm(_flag?: unknown): void {
    this.dispalyScreen();
  }
  /** Never: the page keeps no such state. */
  getIsInFarm(): boolean {
    return false;
  }

  displayFiledOrTree(): void {
    if (this.spot) this.TouchTreeButton();
    else this.TouchFieldButton();
  }
  showTab(isCrop: boolean): void {
    const { panel } = this;
    panel.image_bg_field.visible = panel.Button_Field.selected = !isCrop;
    panel.image_bg_tree.visible = panel.Button_Tree.selected = isCrop;
  }

  hideScreen(): void {
    timer.clear(this, this.tick);
    this.updateEventShow(this.myMapID, this.myEventID);
    this.removeSelf();
  }
}

registerScreen('ManorFormationLayer', ManorFormationLayer);
