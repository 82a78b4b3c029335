/**
 * A field of the manor: its soil on one tab, its crop and the heroes who tend it on the other. The events of the fields
 * open this screen, which also draws the fields on the map.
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
  /** Map and event of the field that is shown. */
  myMapID = 0;
  myEventID = 0;
  /** Amount of fertiliser that the field can still take. */
  canUserFertilizerNum = 0;
  /** Number of times that the heroes on this field have got more time. */
  extendTimes = 0;
  /** Name of the crop that was shown last. */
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

  /** Record of the field; undefined until the field has been opened. */
  get spot(): ManorSpotRecord | undefined {
    return GameDataManager.$gameFarms.getManorById(this.myMapID, this.myEventID);
  }
  /** Record of the work on the field; undefined while no heroes are there. */
  get farm(): FarmRecord | undefined {
    return GameDataManager.$gameFarms.getFarmById(this.myMapID, this.myEventID);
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
  /** Always false, since this screen keeps no such state. The scripts of the maps may ask for it. */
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
