/** The plate of a legion: face, name, general and flag, and strength. */
import { Component, caption, darkPanel, headFrame, Image, label } from '../../../engine/index';

const HEIGHT = 78;
const FACE = 62;
const STRENGTH = 90;

export class NamePlate extends Component {
  private readonly room: number;
  private readonly face = new Image();
  private readonly words: ReturnType<typeof label>;
  private readonly leaders: ReturnType<typeof label>;
  private readonly strength = label({ size: 26, color: 'goldLight' });

  constructor(width: number) {
    super({ width, height: HEIGHT });
    this.room = width - FACE - 34;
    this.words = label({ size: 26, color: 'paper' });
    this.leaders = caption({ size: 24, color: 'paperDeep', fit: this.room });
    this.mouseEnabled = false;
    this.compose(
      darkPanel({ width, height: HEIGHT, padding: 0 }).at({ left: 0, top: 0 }),
      headFrame({ icon: this.face, size: FACE }).at({ left: 8, top: 8 }),
      this.words.at({ left: FACE + 20, top: 7 }),
      this.strength.at({ right: 14, top: 7 }),
      this.leaders.at({ left: FACE + 20, bottom: 8 }),
    );
  }

  show(face: string, name: string, leaders: string, strength = ''): void {
    this.face.skin = face;
    this.words.fit = this.room - (strength ? STRENGTH : 0);
    this.words.text = name;
    this.leaders.text = leaders;
    this.strength.text = strength;
  }
}
