/** Shows the commands that are available at the moment. */
import { loadSystem } from '../../app/resources/addresses';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { leadingNumber } from '../../engine/base/num';
import { stage } from '../../engine/display/stage';
import { getItem, setItem } from '../../engine/host/storage';
import { loader } from '../../engine/loader/loader';
import { ease, tween } from '../../engine/time/tween';
import type { Game_Enemy } from '../../party/enemies/Game_Enemy';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { state } from '../BattleState';
import type { BattleMenuController } from './BattleMenuController';
import { BattleUIUI } from './BattleUIUI';

const ICONS = { columns: 16, rows: 20 };
const PULSE = { size: 1.5, ms: 50 };

export const storedSpeed = (): number => Math.trunc(leadingNumber(getItem('speedType') || 1, 1));

export class BattleMenuLayer extends BaseLayer {
  readonly _battleMenuNode = this.addChild(new BattleUIUI());

  constructor(controller: BattleMenuController) {
    super();
    const node = this._battleMenuNode;
    this.hideAllButton();
    node.Button_prop.onClick(controller, controller.clickProp);
    node.Button_Strategy.onClick(controller, controller.clickStrategy);
    node.Button_Attack.onClick(controller, controller.clickAttack);
    node.Button_escape.onClick(controller, controller.clickEscape);
    node.Button_autoBattle.onClick(controller, controller.clickAutoButton);
    node.Button_accelerate.onClick(controller, controller.clickAccelerate);
    this.setAccelerateImage(storedSpeed());
    node.Image_huihe.visible = node.hint.visible = false;
    this.hideSkillInfo();
    stage.addChild(this);
  }

  showAllButton(visible: boolean): void {
    const node = this._battleMenuNode;
    for (const button of [
      node.Button_autoBattle,
      node.Button_accelerate,
      node.Button_prop,
      node.Button_Strategy,
      node.Button_Attack,
    ]) {
      button.visible = visible;
    }
    node.Button_escape.visible = visible && state._canEscape;
  }
  showBattleMenuLayer(): void {
    this.visible = true;
    this.showAllButton(true);
    this._battleMenuNode.Button_autoBattle.selected = false;
  }
  onlyAutoButton(): void {
    const { Button_autoBattle, Button_accelerate } = this._battleMenuNode;
    this.hideAllButton();
    Button_autoBattle.visible = Button_accelerate.visible = true;
    Button_autoBattle.selected = true;
  }
  hideAllButton(): void {
    this.showAllButton(false);
    this.showHint('');
  }
  showHint(text: string): void {
    const { hint, Text_hint } = this._battleMenuNode;
    hint.visible = !!text;
    if (Text_hint.text !== text) Text_hint.text = text;
  }

  setAccelerateImage(type: number): void {
    const { Image_speed, Text_speed } = this._battleMenuNode;
    const speed = type || 1;
    setItem('speedType', speed);
    Image_speed.skin = `image/UI_Public2_PList.Dir/speedup${speed}.png`;
    Text_speed.text = `加速 ×${speed}`;
  }

  setBattleTurnNum(text: string): void {
    const { Image_huihe, Text_Rounds } = this._battleMenuNode;
    Image_huihe.visible = true;
    Text_Rounds.text = text;
    tween(Text_Rounds, { scaleX: PULSE.size, scaleY: PULSE.size }, PULSE.ms, ease.linear, {
      onDone: () => this.turnNumAction(),
    });
  }
  turnNumAction(): void {
    tween(this._battleMenuNode.Text_Rounds, { scaleX: 1, scaleY: 1 }, PULSE.ms);
  }

  showSkillInfo(iconIndex: number, name: string): void {
    const { skillBG, skillIcon, skillName, strongBG, strongIcon, strongName, bust } = this._battleMenuNode;
    const { isStrong } = state._course;
    skillBG.visible = !isStrong;
    strongBG.visible = isStrong;
    skillName.text = strongName.text = name;
    if (isStrong) bust.showOther((state._subject as Game_Actor | Game_Enemy).BustName());
    const icon = isStrong ? strongIcon : skillIcon;
    icon.visible = false;
    loader.withImage(loadSystem('GameIconSet'), (sheet) => {
      if (this.destroyed) return;
      if (!sheet) {
        console.log('没有图片资源');
        return;
      }
      const [width, height] = [sheet.width / ICONS.columns, sheet.height / ICONS.rows];
      const row = Math.floor(iconIndex / ICONS.columns);
      icon.texture = sheet.part((iconIndex % ICONS.columns) * width, row * height, width, height);
      icon.visible = true;
    });
  }
  hideSkillInfo(): void {
    const { skillBG, strongBG } = this._battleMenuNode;
    skillBG.visible = strongBG.visible = false;
  }
}
