/** Marks below and above a fighter. They show his side, whose turn it is, and who can be chosen as a target. */
import { DisplayNode } from '../../engine/display/DisplayNode';
import { Image } from '../../engine/widgets/Image';
import { MARK, MARKS, RING, RINGS, type Ring } from '../../plans/battle';

const BEAT = 40;
const RISE = 8;

export function ringPicture(ring: Ring): Image {
  const picture = new Image('image/battle/rings.png').at({ anchorX: 0.5, anchorY: 0.5, mouseEnabled: false });
  picture.states = RINGS.length;
  picture.setSize(RING.width, RING.height);
  picture.state = RINGS.indexOf(ring);
  return picture;
}

export class GroundRings extends DisplayNode {
  private readonly ring: Image;
  private readonly choiceRing: Image;

  constructor(private readonly side: 'ours' | 'theirs') {
    super();
    this.ring = this.addChild(ringPicture(side));
    this.choiceRing = this.addChild(ringPicture(side === 'ours' ? 'help' : 'strike'));
  }

  show(isHisTurn: boolean, isOffered: boolean): void {
    this.ring.state = RINGS.indexOf(isHisTurn ? 'acting' : this.side);
    this.choiceRing.visible = isOffered;
  }
}

/** A mark that moves up and down above a fighter who can be chosen. Its tip is at 0. */
export class ChoiceMark extends DisplayNode {
  private readonly picture = this.addChild(new Image('image/battle/marks.png')).at({ anchorX: 0.5, anchorY: 1 });
  private step = 0;

  constructor(private readonly side: 'ours' | 'theirs') {
    super();
    this.picture.states = MARKS.length;
    this.picture.setSize(MARK.width, MARK.height);
    this.visible = false;
  }

  /** `isForUser` is true for an item whose effect doesn't depend on who is tapped. */
  show(isOffered: boolean, isForUser: boolean): void {
    this.visible = isOffered;
    if (!isOffered) return;
    this.picture.state = MARKS.indexOf(this.side === 'theirs' ? 'strike' : isForUser ? 'use' : 'help');
    this.step = (this.step + 1) % BEAT;
    this.picture.y = -RISE * Math.abs(Math.sin((this.step / BEAT) * Math.PI));
  }
}
