/** The tab of the tactics mode for a hero's quality: the present one, the next one with its gains, and its price. */
import { area, column, ground, Image, Layout, label, list, primaryButton, row, title } from '../../../../engine/index';
import { SkinFigure } from '../../../../map/view/figures/SkinFigure';
import { TRIUMPH } from '../../../../plans/scenes';
import { GameDataManager } from '../../../../state/GameDataManager';
import { thingCells } from '../../../../things/ThingCell';
import { PAGE } from '../../page/UI_Hero_infoUI';
import type { Hero } from '../../roster/HeroMainData';
import { gainCells } from '../GainCell';
import { medal, qualityText } from '../medal';
import { arrow, gainText, podium } from './GradePanel';

/** Scale of the best hero in his scene, and the height of his feet above the lower edge of his picture. */
const STAND = { size: 2.3, feet: 26 };
/** Camp of the heroes who serve no lord. */
const WANDERERS = 4;

/** The scene for the best quality: the hero stands before the army of his camp. */
export class Triumph extends Layout {
  private readonly scene = new Image().at({ left: 0, top: 0, ...TRIUMPH });
  private readonly flags = TRIUMPH.flags.map(() => title({ size: 74, color: 'paper' }));
  private readonly hero = new SkinFigure('wins', -STAND.size);
  readonly Text_UpTop = title('已是最高品质', { size: 48 });
  private readonly words = qualityText();

  constructor() {
    super(TRIUMPH);
    const ribbon = row({ padding: [6, 40] }, ground('primaryPlain'), this.Text_UpTop);
    this.compose(
      this.scene,
      ...this.flags.map((name, index) => name.at({ centerX: TRIUMPH.flags[index]! - TRIUMPH.width / 2, top: 176 })),
      this.hero.place(TRIUMPH.x, TRIUMPH.ground + STAND.feet),
      medal(this.words, true).scale(0.72).at({ left: 20, top: 14 }),
      ribbon.at({ centerX: TRIUMPH.x - TRIUMPH.width / 2, bottom: -12 }),
    );
  }

  /** Shows the hero, and his quality in its colour. */
  show(hero: Hero, quality: string, color: string): void {
    const camp = Number(GameDataManager.getActorsData(hero._actorId)?.camp) || WANDERERS;
    this.scene.skin = `image/scenes/triumph${camp}.jpg`;
    for (const flag of this.flags) flag.text = hero.name.slice(0, 1);
    this.hero.wear(hero.battlerImgName());
    this.words.text = quality;
    this.words.color = color;
  }
}

export class QualityPanel extends Layout {
  readonly Text_level_shengPin = qualityText();
  readonly image_Arrow_shengpin = arrow();
  readonly gain = gainText();
  readonly Text_level_shengpin_1 = qualityText();
  readonly steps = podium(
    medal(this.Text_level_shengPin),
    this.image_Arrow_shengpin,
    medal(this.Text_level_shengpin_1, true),
    this.gain,
  );
  readonly triumph = new Triumph();
  readonly List_property_shengpin = gainCells(
    'Text_property',
    'Text_property_number',
    'Image_arrow',
    'Text_property_number_1',
  );
  readonly List_award = list(thingCells({ size: 122, name: false, glow: true }), {
    columns: 4,
    gap: 12,
    sideways: true,
    scroll: 'hidden',
  });
  readonly Text_shengpin_tips = label({ size: 28, color: 'seal', fit: 390 });
  readonly Button_shengpin = primaryButton('升 品', { width: 280, height: 84 });
  readonly price = area(
    { width: PAGE.width, height: 140 },
    this.List_award.at({ left: 0, bottom: 4 }),
    column({ gap: 14, align: 'end' }, this.Text_shengpin_tips, this.Button_shengpin).at({ right: 0, bottom: 0 }),
  );

  constructor() {
    super(PAGE);
    this.name = 'Panel_shengpin';
    this.compose(
      column({ gap: 16, width: PAGE.width }, this.steps, this.triumph, this.List_property_shengpin, this.price).at({
        left: 0,
        top: 0,
      }),
    );
  }
}
