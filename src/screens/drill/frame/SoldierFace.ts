/** The face of a kind of soldiers in the colour of its rank, with a number where one is asked for. */
import { loadSoldierface } from '../../../app/resources/addresses';
import { caption, headFrame, Image, Layout } from '../../../engine/index';
import { SoliderCfg } from '../data/tables/SoliderCfg';

export class SoldierFace extends Layout {
  readonly picture = new Image();
  readonly count = caption({ color: 'paper' });
  readonly frame: ReturnType<typeof headFrame>;

  constructor(size = 120) {
    super({ width: size, height: size });
    this.frame = headFrame({ icon: this.picture, count: this.count, size });
    this.compose(this.frame);
  }

  /** `kind` is a row of the soldier table. An unknown one shows an empty frame. */
  show(kind: number, count = ''): this {
    const row = SoliderCfg.getInstance().getSoldierCfgById(kind);
    this.picture.skin = row ? loadSoldierface(row.faceName) : '';
    this.frame.quality = row?.quality ?? 0;
    this.count.text = count;
    return this;
  }
}
