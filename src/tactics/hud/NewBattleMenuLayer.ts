/**
 * The HUD of a tactics battle. It keeps only what it shows at the moment: the scene calls it in every step, and it
 * reads the units and the campaign again.
 */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { withParts } from '../../engine/base/withParts';
import { type DisplayNode, stage } from '../../engine/index';
import type { SkillRow } from '../../state/rows';
import type { BattleControler } from '../control/BattleControler';
import { LessonSigns } from '../lesson/LessonSigns';
import type { HistoryActor } from '../unit/HistoryActor';
import { Choices, type GoodsEntry } from './Choices';
import { Information } from './Information';
import { SBattleUIUI } from './layout/SBattleUIUI';
import { Modes } from './Modes';
import type { NewSBattleMenuController } from './NewSBattleMenuController';
import { SmallMap } from './SmallMap';
import { type EffectEntry, UnitValues } from './UnitValues';
import { UnitWindows } from './UnitWindows';

class Menu extends BaseLayer {
  readonly _battleMenuNode = this.addChild(new SBattleUIUI());
  _battleControler: BattleControler | null = null;

  /** The unit in the bar, and the value of its `action_finished` when the bar was last updated. */
  actor: HistoryActor | null = null;
  actorActionFinished = 0;
  seidListArr: EffectEntry[] = [];
  StatueListArr: EffectEntry[] = [];
  SeidSelectId = -1;
  StatueSelectId = -1;

  skillListArr: readonly SkillRow[] = [];
  skillSelectId = -1;
  goodListArr: readonly GoodsEntry[] = [];
  goodSelectId = -1;

  /** Conditions for victory, followed by those for defeat. */
  battlegroundInfo: readonly string[] = [];
  isMiniMapShow = false;
  /** The units on the minimap. */
  actorSprite: DisplayNode | null = null;
  /** The frame on the minimap, and the view for which it was last drawn. */
  viewSprite: DisplayNode | null = null;
  framed = '';
}

export class NewBattleMenuLayer extends withParts(
  Menu,
  Modes,
  UnitValues,
  UnitWindows,
  Choices,
  Information,
  SmallMap,
) {
  constructor(readonly _controller: NewSBattleMenuController) {
    super();
    const {
      signs,
      ActorLayerBg: bar,
      Button_hide,
      BattleInfoLayer,
      SkillAndGoodLayer,
      RoundLayer,
    } = this._battleMenuNode;
    const { popups } = bar;
    this.hideAllLayer();
    for (const hidden of [
      signs.tips_text,
      signs.Image_weather,
      bar.up_arrow2,
      popups.image_bg1,
      popups.image_bg3,
      popups.skill_detail,
      RoundLayer,
      BattleInfoLayer,
      SkillAndGoodLayer,
    ]) {
      hidden.visible = false;
    }

    bar.Button_Attack.onClick(_controller, _controller.clickAttack);
    bar.Button_Strategy.onClick(_controller, _controller.clickStrategy);
    bar.Button_prop.onClick(_controller, _controller.clickProp);
    bar.Button_daiji.onClick(_controller, _controller.clickDaiji);
    signs.Button_RoundEnd.onClick(_controller, _controller.nextRound);
    signs.Button_escape.onClick(_controller, _controller.clickEscape);
    signs.Button_autoBattle.toggle = true;
    signs.Button_autoBattle.onClick(_controller, _controller.clickAutoButton, signs.Button_autoBattle);

    bar.Button_Actor.onClick(this, this.showActorLayer);
    bar.Button_skill.onClick(this, this.showActorSkillLayer);
    popups.slots.forEach((slot, index) => {
      slot.onClick(this, this.showEquipment, index);
    });
    popups.List_skill_general.renderHandler = (cell, index) => this.onReadSeid1(cell, index);
    popups.List_status_general.renderHandler = (cell, index) => this.onReadStatue1(cell, index);
    popups.List_skill_general.clickHandler = (index) => this.onSelectSeid(index);
    popups.List_status_general.clickHandler = (index) => this.onSelectStatue(index);
    Button_hide.onClick(this, this.hideActorPanel);

    signs.Button_BattlInformation.onClick(this, this.showBattleInfo);
    signs.Button_setting.onClick(this, this.showBattleSetting);
    signs.minMapButton.onClick(this, this.showMiniMap);
    signs.miniMap_frame.onClick(this, this.showMiniMap);
    BattleInfoLayer.Button_infoClose.onClick(this, this.closeBattleInfo);
    BattleInfoLayer.Button_settingClose.onClick(this, this.closeBattleSetting);
    BattleInfoLayer.Button_saves.onClick(this, this.showSaves);
    BattleInfoLayer.CheckBox_install_1.onClick(this, this.TouchBGMButton);
    BattleInfoLayer.CheckBox_install_2.onClick(this, this.TouchBGSButton);
    BattleInfoLayer.CheckBox_install_3.onClick(this, this.touchHealthBars);
    BattleInfoLayer.CheckBox_install_4.onClick(this, this.touchSmallMap);

    SkillAndGoodLayer.List_1.renderHandler = (cell, index) => this.onReadSkill(cell, index);
    SkillAndGoodLayer.List_2.renderHandler = (cell, index) => this.onReadGood(cell, index);
    SkillAndGoodLayer.List_1.clickHandler = (index) => this.onSelectSkill(index);
    SkillAndGoodLayer.List_2.clickHandler = (index) => this.onSelectGood(index);
    SkillAndGoodLayer.Button_click.onClick(this, this.ClickSkillButton);
    SkillAndGoodLayer.Button_click1.onClick(this, this.ClickGoodButton);
    SkillAndGoodLayer.Button_SkillClose.onClick(this, this.hideskillAndGood);
    SkillAndGoodLayer.Button_GoodClose.onClick(this, this.hideskillAndGood);
    this.addChild(new LessonSigns(this));
    stage.addChild(this);
  }
}
