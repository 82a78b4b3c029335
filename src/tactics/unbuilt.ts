/** Stands for operations whose signatures are agreed and whose owner is still writing them. */
export const unbuilt = <Agreed>(): Agreed => ({}) as Agreed;
