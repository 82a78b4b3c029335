/**
 * The camp before the battle, with a mat for each hero who may go. A chosen hero stands on his mat, a free mat asks for
 * one.
 */
import { DisplayNode } from '../../engine/display/DisplayNode';
import { DrawList } from '../../engine/display/DrawList';
import { Button, darkPanel, Image, Layout, label, rich, row, theme } from '../../engine/index';
import { timer } from '../../engine/time/frames';
import { WAR_CAMP } from '../../plans/scenes';
import { UnitFigure } from '../../tactics/UnitFigure';

/** Largest number of mats that have room. For a larger army only the count shows. */
const MOST = 9;
/** Distance of the mats from both edges, where the flags stand. */
const FROM = 110;
const FIGURE = 190;
const MAT = { y: 226, radius: 78, flatness: 0.24 };
const PULSE = { every: 2, step: 0.04, least: 0.35 };
const { ink, paper, gold, goldLight, seal, jadeLight, sealLight } = theme.color;

const TAKEN = new DrawList()
  .drawCircle(0, 8, MAT.radius + 4, `${ink}48`)
  .drawCircle(0, 0, MAT.radius, paper, ink, 4)
  .drawCircle(0, 0, MAT.radius - 13, null, gold, 4);

const DASHES = 18;
/** Draws a free mat as a ring of dashes. */
function freeMat(): DrawList {
  const list = new DrawList().drawCircle(0, 0, MAT.radius, `${goldLight}80`);
  const at = (part: number) => {
    const angle = (part / DASHES) * 2 * Math.PI;
    return [Math.cos(angle) * MAT.radius, Math.sin(angle) * MAT.radius] as const;
  };
  for (let dash = 0; dash < DASHES; dash++) list.drawPath([...at(dash), ...at(dash + 0.55)], null, seal, 6);
  return list;
}
const FREE = freeMat();
const ARROW = new DrawList().drawPath([-7, -40, 7, -40, 7, -24, 18, -24, 0, 0, -18, -24, -7, -24], seal, ink, 3);

class Place extends Layout {
  readonly hero = new UnitFigure(FIGURE);
  /** Button on a free mat. It chooses the next hero who could go. */
  readonly plus = new Button();
  private readonly mat = new DisplayNode().at({ scaleY: MAT.flatness });

  constructor() {
    super({ width: 2 * MAT.radius, height: WAR_CAMP.height });
    const arrow = new DisplayNode().at({ x: MAT.radius, y: MAT.y - 22 });
    arrow.graphics = ARROW;
    this.plus.setSize(2 * MAT.radius, WAR_CAMP.height);
    this.plus.addChild(arrow);
    this.compose(
      this.mat.place(MAT.radius, MAT.y),
      this.hero.place(MAT.radius - FIGURE / 2, MAT.y - FIGURE + 22),
      this.plus,
    );
  }
  stand(picture: number | undefined): void {
    this.hero.show(picture);
    this.mat.graphics = picture === undefined ? FREE : TAKEN;
  }
}

/** Width of a war's conditions, between its name and the number of heroes. */
const CONDITIONS = 780;

export class SortiePlaces extends Layout {
  readonly places = Array.from({ length: MOST }, () => new Place());
  readonly showPeopleText = label('0/0', { size: 36, color: 'goldLight' });
  private readonly war = label('', { size: 30, color: 'goldLight' });
  private readonly conditions = rich('', { size: 23, color: 'paper', fit: CONDITIONS });
  private isFading = true;

  constructor() {
    super(WAR_CAMP);
    const count = row({ gap: 0 }, label('出战人数：', { size: 28, color: 'paper' }), this.showPeopleText);
    this.compose(
      new Image('image/scenes/muster.jpg'),
      ...this.places,
      darkPanel({ padding: [8, 20] }, row({ gap: 14 }, this.war, this.conditions)).at({ left: 20, top: 14 }),
      darkPanel({ padding: [8, 20] }, count).at({ right: 20, top: 14 }),
    );
  }

  /** Tells how the war is won and lost. The player chooses his heroes by that. */
  tell(war: string, aim: string, risk: string): void {
    this.war.text = war;
    this.conditions.setRuns([
      [{ text: '胜 ', color: jadeLight }, { text: `${aim}　` }, { text: '败 ', color: sealLight }, { text: risk }],
    ]);
  }

  /** Shows the chosen heroes by their pictures. `free` more heroes could still be chosen. */
  show(pictures: readonly (number | undefined)[], limit: number, free: number): void {
    const step = (WAR_CAMP.width - 2 * FROM) / limit;
    for (const [index, place] of this.places.entries()) {
      place.visible = index < limit && limit <= MOST;
      place.place(FROM + step * (index + 0.5) - MAT.radius, 0);
      place.stand(pictures[index]);
      place.plus.visible = index >= pictures.length && index < pictures.length + free;
    }
    timer.clear(this, this.pulse);
    for (const { plus } of this.places) plus.alpha = 1;
    if (free && pictures.length < limit) timer.frameLoop(PULSE.every, this, this.pulse);
  }

  private pulse(): void {
    const alpha = this.places[0]!.plus.alpha + (this.isFading ? -PULSE.step : PULSE.step);
    if (alpha <= PULSE.least) this.isFading = false;
    else if (alpha >= 1) this.isFading = true;
    for (const { plus } of this.places) plus.alpha = alpha;
  }

  override onDisable(): void {
    timer.clear(this, this.pulse);
  }
}
