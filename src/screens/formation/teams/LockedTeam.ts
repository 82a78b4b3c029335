/** Teams that are not unlocked yet: the next one with the shadows of its heroes, the later ones as plain rows. */
import { Button, ground, Image, Layout, label, part, primaryButton, theme, title } from '../../../engine/index';
import { showPart } from '../../../engine/widgets/pictures';
import type { UnlockRow } from '../../../state/rows';
import { getDesString } from './conditions';

/** The team that can be unlocked now. The player's first one gets more room. */
export class NextTeam extends Layout {
  readonly Text_3: ReturnType<typeof title>;
  readonly Button_2 = primaryButton('解 锁', { width: 270, height: 100 });

  constructor({ type, number }: UnlockRow, isFirst: boolean, unlock: () => void) {
    super({ width: 1384, height: isFirst ? 296 : 180 });
    this.Text_3 = title(getDesString(type, number), { size: isFirst ? 72 : 56, color: 'paper', fit: 306 });
    this.compose(
      new Image(`image/formation/${isFirst ? 'firstTeam' : 'nextTeam'}.png`),
      part('ring').at({ left: -4, right: -4, top: -4, bottom: -4, mouseEnabled: false }),
      this.Text_3.at({ left: 34, centerY: 0 }),
      this.Button_2.at({ right: 26, centerY: 0 }),
    );
    this.Button_2.onClick(null, unlock);
  }
}

export class LaterTeam extends Layout {
  readonly Text_3: ReturnType<typeof label>;
  readonly Button_2 = showPart(new Button(), 'row').setSize(190, 60);

  constructor({ type, number }: UnlockRow, unlock: () => void) {
    super({ width: 1384, height: 76 });
    this.Text_3 = label(getDesString(type, number), { size: 32, color: 'inkSoft', fit: 440 });
    this.Button_2.labelLook = { colors: [theme.color.inkSoft], font: theme.font.strong, fontSize: 30 };
    this.Button_2.label = '解 锁';
    this.compose(
      ground('row'),
      new Image('image/formation/padlock.png').at({ left: 28, centerY: 0 }),
      this.Text_3.at({ left: 88, centerY: 0 }),
      new Image('image/formation/laterTeam.png').at({ left: 620, bottom: 3 }),
      this.Button_2.at({ right: 18, centerY: 0 }),
    );
    this.Button_2.onClick(null, unlock);
  }
}
