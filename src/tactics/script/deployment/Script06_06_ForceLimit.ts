/**
 * Names the heroes who may or must take part. Only the script's editor uses it; the choice before a battle has its own
 * table.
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
