/** The heroes of a bond side by side in the orchard. Missing heroes stand grey among them. */
import { area, DisplayNode, ground, Image, Layout, label, theme } from '../../../../engine/index';
import { services } from '../../../../services';
import { Functions } from '../../../../state/Functions';
import { ObjectManager } from '../../../../state/ObjectManager';
import type { BondMember } from './bondMembers';

const GARDEN = { width: 932, height: 464 };
/** Height of a bust for a width of 1. */
const SHAPE = 0.932;
const MOST_NAMES = 3;

interface Size {
  width: number;
  height: number;
  /** Width of one hero's bust. */
  bust: number;
  /** Size of the letters of his name. */
  letters: number;
}

export class BondBand extends Layout {
  private readonly people = new DisplayNode();

  constructor(private readonly size: Size) {
    super(size);
    const { width, height } = size;
    const zoom = Math.max(width / GARDEN.width, height / GARDEN.height);
    const garden = new Image('image/heroes/garden.jpg').at({
      width: GARDEN.width * zoom,
      height: GARDEN.height * zoom,
      centerX: 0,
      bottom: (height - GARDEN.height * zoom) / 2,
    });
    this.people.setSize(width, height).name = 'List_herohead_connection';
    this.compose(
      area({ width, height }, garden, this.people).at({ left: 0, top: 0, clip: true }),
      ground('frameSlim').at({ mouseEnabled: false }),
    );
  }

  /** Shows the members. `between` gives the word behind one of them: "and" if all are needed, else "or". */
  show(members: readonly BondMember[], between: (member: BondMember) => string): void {
    const { width, bust, letters } = this.size;
    const room = members.length > 1 ? (width - bust * 0.72) / (members.length - 1) : 0;
    const step = Math.min(bust * 0.72, room);
    const first = width / 2 - (step * (members.length - 1)) / 2;
    this.people.destroyChildren();
    // Missing heroes stand behind the others.
    const places = members.map((member, index) => ({ member, x: first + index * step }));
    for (const { member, x } of places.toSorted(
      (one, other) => Number(other.member.islack) - Number(one.member.islack),
    ))
      this.people.addChild(this.person(member, x));
    for (const { member, x } of places) this.people.addChild(this.tag(member, x));
    // The words stand higher when there are many names: between these is no room.
    const rise = members.length > MOST_NAMES ? letters * 1.5 : 0;
    for (const { member, x } of places.slice(0, -1))
      this.people.addChild(this.word(between(member), x + step / 2, rise));
  }

  private person({ id, islack, isEnemy }: BondMember, x: number): DisplayNode {
    const { height, bust } = this.size;
    const picture = new Image(Functions.getLargeImage(Number(id), 'soul')).at({
      name: 'Image_hero',
      width: bust,
      height: bust * SHAPE,
      x: x - bust / 2,
      y: height - bust * SHAPE - 6,
      handCursor: true,
    });
    picture.gray = islack && !isEnemy;
    return picture.onClick(null, () => services.EquipItemLayer.getInstance().setItem(Number(id), 'actor'));
  }

  /** The hero's name, with an edge in the colour of his quality. */
  private tag({ id, isEnemy }: BondMember, x: number): DisplayNode {
    const { height, letters } = this.size;
    const name = Functions.getItemName(Number(id), 'actor');
    const words = label(name, { size: letters, color: isEnemy ? '#ff0501' : '#ffffff' });
    const plate = { width: words.width + letters * 0.8, height: letters * 1.36 };
    const edge = new DisplayNode();
    const quality = ObjectManager.$gameActors.actor(Number(id)).getQuality();
    edge.graphics.drawRoundRect(0, 0, plate.width, plate.height, 6, null, theme.quality[quality] ?? null, 3);
    return area(plate, ground('plate'), edge, words.at({ centerX: 0, centerY: 0 })).place(
      x - plate.width / 2,
      height - plate.height - 14,
    );
  }

  private word(text: string, x: number, rise: number): DisplayNode {
    const { height, letters } = this.size;
    const radius = letters * 0.72;
    const disc = new DisplayNode().setSize(2 * radius, 2 * radius);
    disc.graphics.drawCircle(radius, radius, radius, theme.color.seal, theme.color.goldLight, 3);
    disc.addChild(label(text, { size: letters * 0.86, color: 'paper' }).at({ centerX: 0, centerY: 0 }));
    return disc.place(x - radius, height - letters * 0.68 - 14 - radius - rise);
  }
}
