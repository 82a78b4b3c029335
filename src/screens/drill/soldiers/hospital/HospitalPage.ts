/** Wounded soldiers, and the beds in which they are healed. */
import { SoldierPage } from '../SoldierPage';

export class HospitalPage extends SoldierPage {}
