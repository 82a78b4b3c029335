/** The bar of the selected unit at the lower edge: its portrait, health, effects and commands. */
import {
  area,
  button,
  caption,
  type DisplayNode,
  ground,
  grow,
  headFrame,
  Image,
  Layout,
  label,
  list,
  paper,
  primaryButton,
  progress,
  row,
  stretch,
  title,
} from '../../../engine/index';
import { Button } from '../../../engine/widgets/Button';
import { hudPicture } from './pictures';
import { UnitPopups } from './UnitPopups';

const HEIGHT = 156;
/** Height of the bar's contents. */
const INNER = 118;

/** A part of the bar that opens a window. Its frame is visible while the window is open. */
function section(width: number, frame: DisplayNode, arrow: DisplayNode, ...children: DisplayNode[]): Button {
  const part = new Button();
  part.setSize(width, INNER);
  part.addChildren(frame, ...children, arrow.at({ right: 4, top: 2 }));
  return part;
}
const openMark = () => ground('row', 1).at({ left: -12, right: -6, top: -7, bottom: -7, visible: false });
const arrow = () => new Image(hudPicture('war_hero_bg1_jd')).at({ width: 26, height: 16 });

/** A bar for health or mana with the numbers on it. */
const amount = (color: 'green' | 'blue') => progress(color, { width: 270, height: 40 });

/** A button with a picture above its text. The most common command has the largest button. */
function command(make: typeof button, name: string, words: string, size: { width: number; sign: number }): Button {
  const result = make(words, { width: size.width, height: INNER, plain: true });
  result.labelLook = { ...result.labelLook, lift: -29 };
  const sign = new Image(hudPicture(`command_${name}`));
  result.addChild(sign.at({ centerX: 0, centerY: -20, width: size.sign, height: size.sign }));
  return result;
}
const USUAL = { width: 122, sign: 46 };
const MAIN = { width: 168, sign: 56 };

/** Size of the icons. Seven fit into a row; the player can scroll to the others. */
const SIGN = 38;

/** The icon of an effect or a state. */
export class EffectCell extends Layout {
  readonly image_skill_bg_1 = new Image().at({ width: SIGN, height: SIGN });

  constructor() {
    super({ width: SIGN, height: SIGN });
    this.compose(this.image_skill_bg_1);
  }
}
const signs = () => list(EffectCell, { width: 7 * (SIGN + 4), height: SIGN, gap: 4, sideways: true, scroll: 'hidden' });
const signsOf = (name: string, shown: DisplayNode) => row({ gap: 10 }, caption(name), shown);

export class UnitBar extends Layout {
  // Name, level and portrait.
  readonly select_image1 = openMark();
  readonly up_arrow1 = arrow();
  readonly Image_Actor = new Image();
  readonly Text_Actor = title({ size: 46, color: 'ink' });
  readonly Text_LV = label({ size: 26 });
  readonly Text_Class = label({ size: 26, color: 'seal' });
  readonly Text_dixing = caption({ size: 24 });
  readonly Text_buff = caption({ size: 24, color: 'jade' });
  readonly Button_Actor = section(
    366,
    this.select_image1,
    this.up_arrow1,
    headFrame({ icon: this.Image_Actor, size: INNER }).at({ left: 0, top: 0 }),
    this.Text_Actor.at({ left: INNER + 16, top: -4 }),
    row({ gap: 14 }, this.Text_LV, this.Text_Class).at({ left: INNER + 16, top: 54 }),
    row({ gap: 10 }, this.Text_dixing, this.Text_buff).at({ left: INNER + 16, top: 88 }),
  );

  // Health and mana.
  readonly select_image2 = openMark();
  readonly up_arrow2 = arrow();
  readonly ProgressBar_hp = amount('green');
  readonly ProgressBar_mp = amount('blue');
  readonly Text_number_hp = this.ProgressBar_hp.title;
  readonly Text_number_mp = this.ProgressBar_mp.title;
  readonly Button_progress = section(
    364,
    this.select_image2,
    this.up_arrow2,
    row({ gap: 2 }, label('生命：', { size: 28 }), this.ProgressBar_hp).at({ left: 0, top: 12 }),
    row({ gap: 2 }, label('法力：', { size: 28 }), this.ProgressBar_mp).at({ left: 0, top: 66 }),
  );

  // Effects and states.
  readonly select_image3 = openMark();
  readonly up_arrow3 = arrow();
  readonly List_skill = signs();
  readonly List_status = signs();
  readonly Button_skill = section(
    384,
    this.select_image3,
    this.up_arrow3,
    signsOf('特效', this.List_skill).at({ left: 0, top: 13 }),
    signsOf('状态', this.List_status).at({ left: 0, top: 65 }),
  );

  // Commands.
  readonly Button_Attack = command(primaryButton, 'attack', '攻击', MAIN);
  readonly Button_Strategy = command(button, 'strategy', '策略', USUAL);
  readonly Button_prop = command(button, 'prop', '道具', USUAL);
  readonly Button_daiji = command(button, 'wait', '待机', USUAL);

  readonly popups = new UnitPopups(HEIGHT);

  constructor() {
    super({ height: HEIGHT });
    this.Button_progress.handCursor = false;
    const commands = [this.Button_Attack, this.Button_Strategy, this.Button_prop, this.Button_daiji];
    const content = row(
      { gap: 26, height: INNER },
      this.Button_Actor,
      this.Button_progress,
      this.Button_skill,
      grow(area({ width: 0, height: 1 })),
      row({ gap: 8 }, ...commands),
      // Space for the button that hides the bar.
      area({ width: 56, height: 1 }),
    );
    const board = paper({ padding: [19, 30, 19, 30] }, stretch(content));
    this.compose(board.at({ left: 0, right: 0, top: 0, bottom: 0 }), this.popups.at({ left: 0, right: 0 }));
  }
}
