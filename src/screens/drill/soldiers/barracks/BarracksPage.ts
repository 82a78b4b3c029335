/** The soldiers whom the player has. */
import { SoldierPage } from '../SoldierPage';

export class BarracksPage extends SoldierPage {}
