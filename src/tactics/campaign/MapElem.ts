/** An object on the battlefield: a gate, a fire or a barrier. Its ground replaces that of the tile. */
export class MapElem {
  /** Ground and kind of object that return when the rounds of this one are over; -1 for none. */
  lastland_id = -1;
  lastbarrier_id = -1;

  constructor(
    public xx: number,
    public yy: number,
    public barrier_id = 0,
    public land_id = 26,
    /** Rounds left; -1 means that the object stays. */
    public landchangeround = -1,
  ) {}
}
