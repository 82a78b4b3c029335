/** Draws the gifts for players who have been here for long, or are back. */
import { TaskRowsLayer } from './TaskRowsLayer';

export class OldPLBenefitsLayer extends TaskRowsLayer {
  protected readonly texts = { group: 22, claim: '领 取' };
}
