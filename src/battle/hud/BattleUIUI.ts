/** The player's commands along the edges of the field, the count of turns, and what is being done right now. */

import { REG } from '../../engine/base/registry';
import { Image, Layout, label, part, row, title } from '../../engine/index';
import { Button } from '../../engine/widgets/Button';

const SIZE = 150;
const GAP = 22;
const [RIGHT, BOTTOM] = [34, 40];
const PLATE = { left: 0, right: 0, top: 0, bottom: 0 };

/** Signs as on the map's menu; some have a second state for "on". */
function command(name: string, states = 1): Button {
  const button = new Button(`image/UI_Public2_PList.Dir/${name}.png`, states);
  return button.setSize(SIZE, SIZE);
}

export class BattleUIUI extends Layout {
  readonly Button_prop = command('icon3_4');
  readonly Button_Strategy = command('icon3_3');
  readonly Button_Attack = command('icon3_2');
  readonly Button_escape = command('icon3_5');
  readonly Button_accelerate = new Button().setSize(110, 110);
  readonly Button_autoBattle = command('icon2_auto1', 2);

  readonly Text_Rounds = title({ size: 42 });
  readonly Image_huihe = row(
    { gap: 12, padding: [16, 100] },
    label('第', { color: 'goldLight', size: 28 }),
    this.Text_Rounds,
    label('回合', { color: 'goldLight', size: 28 }),
  );

  readonly skillIcon = new Image();
  readonly skillName = title({ size: 36 });
  readonly skillBG = row({ gap: 16, padding: [14, 104], justify: 'center' }, this.skillIcon, this.skillName);

  /** What is asked of the player. */
  readonly Text_hint = label({ color: 'paper', size: 30 });
  readonly hint = row({ padding: [10, 100], justify: 'center' }, this.Text_hint);

  constructor() {
    super();
    this.mouseThrough = true;
    this.skillIcon.setSize(50, 50);
    for (const plate of [this.Image_huihe, this.skillBG, this.hint]) {
      plate.mouseThrough = true;
      plate.addChildAt(part('toast').at(PLATE), 0);
    }
    const commands = [this.Button_prop, this.Button_Strategy, this.Button_Attack, this.Button_escape];
    commands.forEach((one, place) => {
      one.at({ right: RIGHT, bottom: BOTTOM + (commands.length - 1 - place) * (SIZE + GAP) });
    });
    this.compose(
      this.Image_huihe.at({ centerX: 0, top: 0 }),
      this.skillBG.at({ centerX: 0, top: 100 }),
      this.hint.at({ centerX: 0, bottom: 30 }),
      this.Button_accelerate.at({ left: RIGHT + (SIZE - 110) / 2, bottom: BOTTOM + SIZE + GAP }),
      this.Button_autoBattle.at({ left: RIGHT, bottom: BOTTOM }),
      ...commands,
    );
  }
}

REG('ui.BattleUIUI', BattleUIUI);
