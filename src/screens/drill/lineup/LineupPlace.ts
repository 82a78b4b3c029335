/**
 * A place in the line-up: the legion that stands there, or a flag where the next one will. A tap sends the legion back.
 */
import { loadSoldierface } from '../../../app/resources/addresses';
import { ComponentButton, DisplayNode, hint, theme } from '../../../engine/index';
import type { LegionItemData } from '../data/legions/LegionItemData';
import type { Lane } from '../fight/lanes';
import { Squad } from '../fight/Squad';
import { Post } from '../frame/Post';
import { changeLineup, leadersOf } from './changes';
import { NamePlate } from './NamePlate';

/** Feet of the foremost man, measured from the left and the lower edge. */
export const FRONT = { x: 624, bottom: 16 };
/** Height of a lane from which on the flag has its full size. */
const POST_ROOM = 400;
export const flagSize = ({ height }: Lane): number => Math.min(1, height / POST_ROOM);
/** Distance of the flag's foot from the left edge. */
export const POST_AT = 440;
const BLUE = theme.camp.魏;

export class LineupPlace extends ComponentButton {
  static readonly WIDTH = 680;
  private readonly squad = new Squad();
  private readonly plate = new NamePlate(296);
  private readonly post = new Post();
  private readonly ring = new DisplayNode();
  private readonly invitation = hint('待命：点选军团');
  _data: LegionItemData | null = null;

  constructor(private readonly lane: Lane) {
    super({ width: LineupPlace.WIDTH, height: lane.height });
    const feet = lane.height - FRONT.bottom;
    const size = flagSize(lane);
    this.ring.graphics.drawCircle(0, 0, 118, `${BLUE}38`, BLUE, 6);
    this.compose(
      this.squad.at({ x: FRONT.x, y: feet }),
      this.ring.at({ x: POST_AT, y: feet }).scale(size, size * 0.24),
      this.post.at({ x: POST_AT, y: feet }).scale(size),
      this.plate.at({ left: 18, centerY: 0 }),
      this.invitation.at({ left: 18, centerY: 0 }),
    );
  }

  initItem(index: number, data: LegionItemData | null): void {
    this._data = data;
    this.handCursor = !!data;
    for (const part of [this.squad, this.plate]) part.visible = !!data;
    for (const part of [this.post, this.ring, this.invitation]) part.visible = !data;
    if (!data) {
      this.post.number = index;
      return;
    }
    this.squad.muster(data, 'wei', this.lane);
    this.plate.show(
      loadSoldierface(data.getSoliderIcon()),
      data.legionName,
      leadersOf(data).join(' · '),
      String(data.strengthNum),
    );
  }

  itemClick(isUp: boolean): void {
    changeLineup(this._data, isUp);
  }
}
