/** The heroes that a stage asks for or keeps at home, as its row lists them: ids from 1, joined by "&". */
export const stageHeroes = (list: string | number): number[] =>
  String(list)
    .split('&')
    .map((id) => Number.parseInt(id, 10))
    .filter(Boolean);
