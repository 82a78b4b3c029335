/** Parses formulas and scripts into a syntax tree. They are never run as JavaScript. */

export type Expression =
  | { kind: 'value'; value: number | string | boolean }
  | { kind: 'name'; name: string }
  | { kind: 'this' }
  | { kind: 'list'; items: Expression[] }
  | { kind: 'member'; object: Expression; key: Expression }
  | { kind: 'call'; callee: Expression; args: Expression[] }
  | { kind: 'unary'; operator: string; value: Expression }
  /** Operators of the same precedence, applied from left to right. */
  | { kind: 'chain'; first: Expression; links: { operator: string; value: Expression }[] }
  | { kind: 'choice'; test: Expression; then: Expression; otherwise: Expression };

/**
 * A formula is one expression over numbers. A script is a sequence of expressions, which may also use texts, lists and
 * "this", and call methods.
 */
export type Mode = 'formula' | 'script';

export class ExpressionError extends Error {}

const LONGEST_TEXT = 20_000;
const DEEPEST = 100;
const LONGEST_LIST = 1000;

interface Token {
  kind: 'number' | 'name' | 'text' | 'sign' | 'newline' | 'end';
  text: string;
  value?: number | string;
}

const TOKEN =
  /[^\S\n]+|(\n)|((?:\d+(?:\.\d*)?|\.\d+)(?:[eE][+-]?\d+)?)|([A-Za-z_$][\w$]*)|("(?:[^"\\\n]|\\.)*"|'(?:[^'\\\n]|\\.)*')|(===|!==|==|!=|<=|>=|&&|\|\||[-+*/%<>!?:().,;[\]])/y;

const ESCAPES: Record<string, string> = { n: '\n', t: '\t', r: '\r', f: '\f' };

/** Operators by precedence, the lowest first. */
const LEVELS = [['||'], ['&&'], ['==', '===', '!=', '!=='], ['<', '<=', '>', '>='], ['+', '-'], ['*', '/', '%']];
const PREFIXES = ['!', '-', '+'];
/** Signs that can't begin an expression. A line that begins with one continues the line before. */
const CONTINUING = new Set([
  '?',
  ':',
  ')',
  ']',
  ',',
  '.',
  '*',
  '/',
  '%',
  '||',
  '&&',
  '==',
  '===',
  '!=',
  '!==',
  '<',
  '<=',
  '>',
  '>=',
]);

function tokenize(text: string): Token[] {
  const tokens: Token[] = [];
  TOKEN.lastIndex = 0;
  while (TOKEN.lastIndex < text.length) {
    const start = TOKEN.lastIndex;
    const match = TOKEN.exec(text);
    if (!match) throw new ExpressionError(`unexpected "${text[start]}"`);
    const [all, newline, number, name, quoted, sign] = match;
    if (newline) tokens.push({ kind: 'newline', text: all });
    else if (number) tokens.push({ kind: 'number', text: all, value: Number(number) });
    else if (name) tokens.push({ kind: 'name', text: name });
    else if (sign) tokens.push({ kind: 'sign', text: sign });
    else if (quoted) {
      const value = quoted.slice(1, -1).replace(/\\(.)/g, (_, char: string) => ESCAPES[char] ?? char);
      tokens.push({ kind: 'text', text: quoted, value });
    }
  }
  tokens.push({ kind: 'end', text: 'the end' });
  return tokens;
}

/** Parses all expressions of a text; a formula has exactly one. */
export function parse(text: string, mode: Mode): Expression[] {
  if (text.length > LONGEST_TEXT) throw new ExpressionError('text too long');
  return new Parser(tokenize(text), mode).all();
}

class Parser {
  private position = 0;
  private depth = 0;
  /** Number of open brackets. Inside them a line break does not end an expression. */
  private brackets = 0;

  constructor(
    private readonly tokens: readonly Token[],
    private readonly mode: Mode,
  ) {}

  all(): Expression[] {
    const expressions: Expression[] = [];
    for (;;) {
      while (this.peek().kind === 'newline' || (this.mode === 'script' && this.peek().text === ';')) this.position++;
      if (this.peek().kind === 'end') break;
      expressions.push(this.choice());
      if (!this.ended()) this.fail();
    }
    if (this.mode === 'formula' && expressions.length !== 1) throw new ExpressionError('empty formula');
    return expressions;
  }

  /** True at the end of an expression. */
  private ended(): boolean {
    const { kind, text } = this.peek();
    return kind === 'end' || (this.mode === 'script' && (kind === 'newline' || text === ';'));
  }

  /** The next token, after line breaks that mean nothing. They are skipped for good. */
  private peek(): Token {
    this.skipBlanks();
    return this.tokens[this.position]!;
  }

  /** Skips line breaks where the expression continues after them. */
  private skipBlanks(): void {
    let next = this.position;
    while (this.tokens[next]!.kind === 'newline') next++;
    if (next === this.position) return;
    const { kind, text } = this.tokens[next]!;
    const goesOn = kind === 'sign' && CONTINUING.has(text);
    if (this.brackets > 0 || this.mode === 'formula' || goesOn) this.position = next;
  }

  private fail(): never {
    throw new ExpressionError(`unexpected ${this.peek().kind === 'newline' ? 'new line' : `"${this.peek().text}"`}`);
  }

  private take(sign: string): boolean {
    if (this.peek().kind !== 'sign' || this.peek().text !== sign) return false;
    this.position++;
    return true;
  }

  private expect(sign: string): void {
    if (!this.take(sign)) this.fail();
  }

  /** Reads an operand. Line breaks between operator and operand are ignored. */
  private operand<T>(read: () => T): T {
    while (this.tokens[this.position]!.kind === 'newline') this.position++;
    return read();
  }

  private choice(): Expression {
    if (this.depth++ > DEEPEST) throw new ExpressionError('nested too deep');
    let expression = this.chain(0);
    if (this.take('?')) {
      const then = this.operand(() => this.choice());
      this.expect(':');
      expression = { kind: 'choice', test: expression, then, otherwise: this.operand(() => this.choice()) };
    }
    this.depth--;
    return expression;
  }

  private chain(level: number): Expression {
    const operators = LEVELS[level];
    if (!operators) return this.unary();
    const first = this.chain(level + 1);
    const links: { operator: string; value: Expression }[] = [];
    while (this.peek().kind === 'sign' && operators.includes(this.peek().text)) {
      const operator = this.tokens[this.position++]!.text;
      links.push({ operator, value: this.operand(() => this.chain(level + 1)) });
    }
    return links.length ? { kind: 'chain', first, links } : first;
  }

  private unary(): Expression {
    const { kind, text: operator } = this.peek();
    if (kind !== 'sign' || !PREFIXES.includes(operator)) return this.postfix();
    this.position++;
    if (this.depth++ > DEEPEST) throw new ExpressionError('nested too deep');
    const value = this.operand(() => this.unary());
    this.depth--;
    return { kind: 'unary', operator, value };
  }

  private postfix(): Expression {
    let expression = this.atom();
    for (;;) {
      if (this.take('.')) {
        const { kind, text } = this.operand(() => this.peek());
        if (kind !== 'name') this.fail();
        this.position++;
        expression = { kind: 'member', object: expression, key: { kind: 'value', value: text } };
      } else if (this.take('[')) expression = { kind: 'member', object: expression, key: this.enclosed(']') };
      else if (this.take('(')) expression = { kind: 'call', callee: expression, args: this.items(')') };
      else return expression;
    }
  }

  private atom(): Expression {
    const { kind, text, value } = this.peek();
    if (this.take('(')) return this.enclosed(')');
    if (this.mode === 'script' && this.take('[')) return { kind: 'list', items: this.items(']') };
    if (kind === 'number' || (kind === 'text' && this.mode === 'script')) {
      this.position++;
      return { kind: 'value', value: value! };
    }
    if (kind !== 'name') this.fail();
    this.position++;
    if (text === 'true' || text === 'false') return { kind: 'value', value: text === 'true' };
    return text === 'this' && this.mode === 'script' ? { kind: 'this' } : { kind: 'name', name: text };
  }

  private enclosed(end: string): Expression {
    this.brackets++;
    const expression = this.choice();
    this.expect(end);
    this.brackets--;
    return expression;
  }

  private items(end: string): Expression[] {
    this.brackets++;
    const items: Expression[] = [];
    if (!this.take(end)) {
      do items.push(this.choice());
      while (this.take(','));
      this.expect(end);
    }
    this.brackets--;
    if (items.length > LONGEST_LIST) throw new ExpressionError('list too long');
    return items;
  }
}
