/**
 * Names the heroes who may or must take part. Only the script's editor uses it; the choice before a battle has its own
 * table.
 */
import { Script } from '../Script';

export class Script06_06_ForceLimit extends Script {
  constructor() {
    super(0x06);
  }

  override HandleScript(): number {
    return 0;
  }
}
