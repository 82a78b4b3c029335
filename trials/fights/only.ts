/** Chooses the fights or pages that are tried: all of them, or with `ONLY='张宝|赤壁'` those whose names match. */
export const only = process.env['ONLY'] ?? '';
const names = new RegExp(only);

export const isChosen = ({ name }: { name: string }): boolean => names.test(name);
