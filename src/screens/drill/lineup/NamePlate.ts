/** The plate of a legion: face, name, general and flag, and strength. */
import { Component, caption, darkPanel, headFrame, Image, label } from '../../../engine/index';

const HEIGHT = 86;
const FACE = 66;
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
      headFrame({ icon: this.face, size: FACE }).at({ left: 10, top: 10 }),
      this.words.at({ left: FACE + 22, top: 11 }),
      this.strength.at({ right: 16, top: 11 }),
      this.leaders.at({ left: FACE + 22, bottom: 11 }),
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
