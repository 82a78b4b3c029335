/**
 * Shows the lesson of a tutorial battle over the field: the task on a plate, and a frame with a hand where the player
 * should tap next.
 */
import { Beacon, HAND, handPicture, rectOnStage } from '../../app/guide/Beacon';
import type { Rect } from '../../engine/display/NodePlace';
import { host } from '../../engine/host/host';
import { darkPanel, Image, Layout, label, title } from '../../engine/index';
import { GameDataManager } from '../../state/GameDataManager';
import { Const } from '../Const';
import type { NewBattleMenuLayer } from '../hud/NewBattleMenuLayer';
import type { Scene_SBattle } from '../scene/Scene_SBattle';
import { lessonAtHand, type NextTap, nextTap } from './nextTap';

const TILE = Const.SCENE_TILE_WIDTH;
/**
 * Position of the fingertip on a tile, and the angle of the hand. It comes from below, so that it doesn't cover the
 * unit's face.
 */
const CORNER = 0.8;
const FROM_BELOW = 75;
/**
 * Top of the plate. It is below the button for retreating and the hint for the unit, and above an open list of skills.
 */
const PLATE = { top: 172, aboveSkills: 20 };

export class LessonSigns extends Layout {
  private readonly heading = title({ size: 44 });
  private readonly words = label({ color: 'paper', size: 30 });
  private readonly plate = darkPanel({ padding: [14, 34], gap: 4 }, this.heading, this.words);
  private readonly beacon = new Beacon();
  private readonly hand = new Image().at({ anchorX: 0.5, anchorY: 0.5, rotation: FROM_BELOW });

  constructor(private readonly menu: NewBattleMenuLayer) {
    super();
    this.mouseEnabled = false;
    this.compose(this.plate.at({ left: 24, top: PLATE.top }), this.beacon, this.hand);
    this.visible = false;
  }

  override onUpdate(): void {
    const battle = this.menu._battleControler;
    const lesson = lessonAtHand();
    const tap = battle && lesson && !this.isCovered ? nextTap(battle, lesson) : null;
    this.visible = !!tap;
    if (!tap) return;
    this.heading.text = lesson!.title;
    this.words.text = lesson!.words;
    this.plate.top = this.menu._battleMenuNode.SkillAndGoodLayer.visible ? PLATE.aboveSkills : PLATE.top;
    this.pointAt(this.placeFor(tap));
  }

  /** True while a unit speaks or a page covers the field. */
  private get isCovered(): boolean {
    return GameDataManager.gameMessage.isBusy() || this.menu._battleMenuNode.BattleInfoLayer.visible;
  }

  private pointAt(area: Rect): void {
    const frame = Math.floor(host.now() / HAND.lasts) % HAND.frames;
    this.beacon.show(area, frame / HAND.frames);
    this.hand.skin = handPicture(frame + 1);
    this.hand.place(area.x + area.width * CORNER, area.y + area.height * CORNER);
  }

  private placeFor(tap: NextTap): Rect {
    const { ActorLayerBg: bar, SkillAndGoodLayer: choice } = this.menu._battleMenuNode;
    // An open list that the lesson doesn't need covers the field, so the hand shows how to close it.
    if (choice.visible && choice.GoodLayer.visible) return rectOnStage(choice.Button_GoodClose);
    if (choice.visible && (tap === 'standBy' || 'tile' in tap)) return rectOnStage(choice.Button_SkillClose);
    if (tap === 'standBy') return rectOnStage(bar.Button_daiji);
    if ('skill' in tap) {
      if (!choice.visible) return rectOnStage(bar.Button_Strategy);
      const chosen = this.menu.skillListArr.findIndex(({ id }) => id === tap.skill);
      const cell = choice.List_1.getCell(chosen);
      return rectOnStage(!cell || chosen === this.menu.skillSelectId ? choice.Button_click : cell);
    }
    const { x, y } = (this.menu._battleControler!.scr as Scene_SBattle).spriteset.localToStage(
      tap.tile.x * TILE,
      tap.tile.y * TILE,
    );
    return { x, y, width: TILE, height: TILE };
  }
}
