/** A gate, fire or barrier on the battlefield; its ground counts in place of the tile's own. */
export class MapElem {
  /** Ground and kind to go back to, once its rounds are over; -1 for none. */
  lastland_id = -1;
  lastbarrier_id = -1;

  constructor(
    public xx: number,
    public yy: number,
    public barrier_id = 0,
    public land_id = 26,
    /** Rounds left; -1 stays. */
    public landchangeround = -1,
  ) {}
}
