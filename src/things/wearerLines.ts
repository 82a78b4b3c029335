/** Lists who can wear a piece, with a few names on each line, so that no line breaks within a name. */
const TO_A_LINE = 4;

export const wearerLines = (names: readonly string[]): string =>
  Array.from({ length: Math.ceil(names.length / TO_A_LINE) }, (_, line) =>
    names.slice(line * TO_A_LINE, (line + 1) * TO_A_LINE).join('  '),
  ).join('<br/>');
