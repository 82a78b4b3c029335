/** Soldiers on a task, and the time that they still need. A red ground shows that they are done. */
import {
  area,
  Box,
  ComponentButton,
  darkPanel,
  ground,
  label,
  list,
  shownOn,
  theme,
  title,
} from '../../../engine/index';
import { SoldierFace } from '../frame/SoldierFace';

export const OUT = { width: 456, height: 152 };
const FACES = 252;
const [AWAY, DONE] = [0, 1];

export class AcceptedTask extends ComponentButton {
  readonly words = title({ size: 50 }).at({ name: 'title' });
  readonly countDown = label({ size: 33, color: 'paper' });
  readonly list = list(() => new SoldierFace(78), {
    gap: 6,
    height: 78,
    scroll: 'hidden',
    sideways: true,
    fit: true,
    columns: 3,
  });
  private readonly glory = new Box().at({ left: 6, right: 6, top: 6, bottom: 6 });
  private readonly ring = ground('ring').at({ left: -7, right: -7, top: -7, bottom: -7 });
  readonly isDone = this.controller('isDone', 2, shownOn(DONE, this.glory, this.ring));

  constructor() {
    super(OUT);
    this.glory.fill = theme.color.seal;
    this.compose(
      darkPanel(OUT).at({ left: 0, top: 0 }),
      this.ring,
      this.glory,
      this.words.at({ left: 28, top: 22 }),
      this.countDown.at({ left: 28, top: 84 }),
      area({ width: FACES, height: 78 }, this.list.at({ right: 0, top: 0 })).at({ right: 22, top: 37 }),
    );
  }

  set done(isDone: boolean) {
    this.isDone.selectedIndex = isDone ? DONE : AWAY;
  }
}
