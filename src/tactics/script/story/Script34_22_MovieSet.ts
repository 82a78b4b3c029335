/** Would play a film. It has no effect, because there are no films. */
import { codes } from '../codes';
import { Script } from '../Script';

export class Script34_22_MovieSet extends Script {
  constructor() {
    super(codes.CMD_MOVIE_SET);
  }
  override HandleScript(): number {
    this.need_frame = 1;
    return this.wait();
  }
}
