import { basename } from 'node:path';
import { type Plugin, parseSync, Visitor } from 'vite';

/**
 * Makes `#kids` of the class `Sprite` a member `$Sprite_kids`. For the oldest browsers the build tool would
 * put each private member into a `WeakMap`, and the engine has many thousands of them on the screen.
 */
export const openPrivates: Plugin = {
  name: 'open-privates',
  enforce: 'pre',
  transform: {
    filter: { id: /\/src\/.*\.ts$/, code: /#\w/ },
    handler: (code, id) => ({ code: withoutPrivates(code, basename(id, '.ts')), map: null }),
  },
};

function withoutPrivates(code: string, owner: string): string {
  const parts: string[] = [];
  let end = 0;
  new Visitor({
    PrivateIdentifier(node) {
      parts.push(code.slice(end, node.start), `$${owner}_${node.name}`);
      end = node.end;
    },
  }).visit(parseSync(`${owner}.ts`, code).program);
  return parts.join('') + code.slice(end);
}
