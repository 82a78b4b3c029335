/**
 * Names the heroes who can or must take part. Only the script editor uses it, because the choice before a battle has a
 * table of its own.
 */
import { codes } from '../codes';
import { Script } from '../Script';

export class Script06_06_ForceLimit extends Script {
  constructor() {
    super(codes.CMD_FORCE_LIMIT);
  }

  override HandleScript(): number {
    return 0;
  }
}
