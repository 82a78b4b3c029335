/** The buttons for commands at the edges of the field, the number of the turn, and the name of the running action. */
import { REG } from '../../engine/base/registry';
import { stageSize } from '../../engine/display/stageSize';
import { area, Image, Layout, label, part, row, title } from '../../engine/index';
import { Button } from '../../engine/widgets/Button';
import { SIGN, STROKE } from '../../plans/battle';

const PLATE = { left: 0, right: 0, top: 0, bottom: 0 };
/** Distance between the top of the stage and the plate with the number of the turn. */
const BELOW_EDGE = 14;
/**
 * Distances between the buttons and the lower edge of the stage, from bottom to top. `SIDE` is the distance to the left
 * or right edge.
 */
const COMMANDS = [12, 136, 292, 416];
const OWN_WAY = { auto: 24, speed: 168 };
const SIDE = 17;
/** Picture of the hero who uses a strong skill, beside the skill's name. */
const BUST = { width: 236, height: 220, left: 6, bottom: 20 };

/**
 * Layout for wide windows, such as those of phones: minimum width of the stage, scales of the skill's name and of the
 * buttons, and top of the hints.
 */
const WIDE = { from: 2100, stroke: 0.72, sign: 1.2, top: 92 };

/** Creates a button. The one for the automatic attack has a second state for "on". */
function sign(name: string, states = 1): Button {
  const button = new Button(`image/battle/${name}.png`, states);
  return button.setSize(SIGN.width, name === 'attack' ? SIGN.main : SIGN.height);
}

export class BattleUIUI extends Layout {
  readonly Button_Attack = sign('attack');
  readonly Button_Strategy = sign('strategy');
  readonly Button_prop = sign('things');
  readonly Button_escape = sign('retreat');
  readonly Text_speed = label({ size: 26, color: 'goldLight' }).at({ mouseEnabled: false });
  readonly Image_speed = new Image().at({ mouseEnabled: false });
  readonly Button_accelerate = sign('speed');
  readonly Button_autoBattle = sign('auto', 2);

  readonly Text_Rounds = title({ size: 42 });
  readonly Image_huihe = row(
    { gap: 14, padding: [BELOW_EDGE + 14, 88, 14, 88] },
    title('第', { size: 42 }),
    this.Text_Rounds,
    title('回合', { size: 42 }),
  );

  readonly skillIcon = new Image();
  readonly skillName = title({ size: 36 });
  readonly skillBG = row({ gap: 16, padding: [14, 104], justify: 'center' }, this.skillIcon, this.skillName);

  /** Icon and name of a strong skill, on a brush stroke. */
  readonly strongIcon = new Image();
  readonly strongName = title({ size: 76, fit: 420 });
  readonly bust = new Image();
  readonly strongBG = area(
    { width: STROKE.width, height: STROKE.height },
    new Image('image/battle/stroke.png').setSize(STROKE.width, STROKE.height),
    this.bust.at({ left: BUST.left, bottom: BUST.bottom }),
    this.strongIcon.at({ ...STROKE.icon }),
    this.strongName.at({ left: STROKE.name, centerY: 0 }),
  );

  /** Hint that tells the player what to do now. */
  readonly Text_hint = label({ color: 'paper', size: 30 });
  readonly hint = row({ padding: [10, 100], justify: 'center' }, this.Text_hint);

  constructor() {
    super();
    const isWide = stageSize.width > WIDE.from;
    const size = isWide ? WIDE.sign : 1;
    this.mouseThrough = true;
    this.skillIcon.setSize(50, 50);
    this.bust.setSize(BUST.width, BUST.height);
    this.Image_huihe.addChildAt(part('toast').at({ ...PLATE, top: BELOW_EDGE }), 0);
    for (const plate of [this.skillBG, this.hint]) plate.addChildAt(part('toast').at(PLATE), 0);
    for (const plate of [this.Image_huihe, this.skillBG, this.strongBG, this.hint]) plate.mouseThrough = true;
    this.Button_accelerate.addChildren(
      this.Image_speed.at({ centerX: 0, top: 2 }),
      this.Text_speed.at({ centerX: 0, top: 85 }),
    );
    const commands = [this.Button_escape, this.Button_Attack, this.Button_Strategy, this.Button_prop];
    for (const button of [...commands, this.Button_accelerate, this.Button_autoBattle]) button.scale(size);
    commands.forEach((button, index) => button.at({ right: SIDE, bottom: COMMANDS[index]! * size }));
    this.compose(
      this.Image_huihe.at({ centerX: 0, top: 0 }),
      this.skillBG.at({ centerX: 0, top: 112 }),
      this.strongBG.scale(isWide ? WIDE.stroke : 1).at({ centerX: 0, top: isWide ? WIDE.top : 104 }),
      this.hint.at({ centerX: 0, ...(isWide ? { top: WIDE.top } : { bottom: 30 }) }),
      this.Button_accelerate.at({ left: SIDE, bottom: OWN_WAY.speed * size }),
      this.Button_autoBattle.at({ left: SIDE, bottom: OWN_WAY.auto }),
      ...commands,
    );
  }
}

REG('ui.BattleUIUI', BattleUIUI);
