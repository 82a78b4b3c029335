/** An object on the battlefield: a gate, a fire or a barrier. Its ground replaces that of the tile. */
export class MapElem {
  /** Ground and type of the object that come back when this one disappears, or -1. */
  lastland_id = -1;
  lastbarrier_id = -1;

  constructor(
    public xx: number,
    public yy: number,
    public barrier_id = 0,
    public land_id = 26,
    /** Remaining rounds, or -1 if the object is permanent. */
    public landchangeround = -1,
  ) {}
}
