/** Draws the gifts for old friends. */
import { TaskRowsLayer } from './TaskRowsLayer';

export class OldPLBenefitsLayer extends TaskRowsLayer {
  protected readonly texts = { group: 22, claim: '领 取' };
}
