/** Figure of a hero in the field that he guards, with his face and his name below him. */
import { loadActor } from '../../../app/resources/addresses';
import { FrameClip } from '../../../engine/clips/FrameClip';
import { ground, headFrame, Image, Layout, label, row } from '../../../engine/index';
import { Functions } from '../../../state/Functions';
import { ObjectManager } from '../../../state/ObjectManager';
import { addGlow } from '../../../things/addGlow';

/** Number of frames in the picture of a fighter, and the scale at which he is shown. */
const SHEET = 12;
const ZOOM = 0.84;
const FACE = 46;

export class FieldGuard extends Layout {
  static readonly SIZE = { width: 162, height: 216 };
  private readonly figure = new FrameClip('', SHEET, 1).at({ anchorX: 0.5, anchorY: 1 }).scale(-ZOOM, ZOOM);
  private readonly image_hero_zy = new Image();
  private readonly image_quality_border_zy = headFrame({ icon: this.image_hero_zy, size: FACE });
  private readonly Text_heroname_zy = label({ size: 25, color: 'paper', fit: 90 });

  constructor() {
    super(FieldGuard.SIZE);
    const { width, height } = FieldGuard.SIZE;
    addGlow(this.image_quality_border_zy, FACE / 2, FACE / 2, FACE / 132);
    const tag = row(
      { gap: 6, padding: [0, 8, 0, 0] },
      ground('plate'),
      this.image_quality_border_zy,
      this.Text_heroname_zy,
    );
    this.compose(this.figure.place(width / 2, height - 20), tag.at({ centerX: 0, bottom: 0 }));
  }

  /** Shows one of the player's own heroes, grey while he is at work. */
  showOwn(id: number, { dim = false } = {}): void {
    const hero = ObjectManager.$gameActors.actor(id);
    this.figure.address = loadActor(hero.battlerImgName());
    this.image_hero_zy.skin = hero.FaceName();
    this.image_hero_zy.gray = dim;
    this.image_quality_border_zy.quality = hero.getQuality();
    this.Text_heroname_zy.text = hero.name;
    Functions.setQualitySKbyQuality(this.image_quality_border_zy, hero.getQuality());
  }
}
