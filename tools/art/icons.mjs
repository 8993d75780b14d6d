#!/usr/bin/env node
// Copies the icons that recipes and pictures use as emoji/NAME or glyph/NAME into content/art, and deletes unused icons there.
// It needs the npm packages @iconify-json/fluent-emoji and @iconify-json/game-icons in FOLDER/node_modules:
//
//     tools/art/icons.mjs FOLDER
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

const art = path.join(path.dirname(fileURLToPath(import.meta.url)), '../../content/art');
const read = name => JSON.parse(fs.readFileSync(path.join(process.argv[2], 'node_modules/@iconify-json', name, 'icons.json')));
const sets = { emoji: read('fluent-emoji'), glyph: read('game-icons') };

/**
 * The output folders are skipped so that icons already copied don't count as sources. Requiring an
 * extension leaves out directories, which can't be read as text.
 */
const sources = fs.readdirSync(art, { recursive: true }).filter(file => !/^(emoji|glyph)\b/.test(file) && /\.\w+$/.test(file));
const text = sources.map(file => expand(fs.readFileSync(path.join(art, file), 'utf8'))).join('\n');

for (const [folder, set] of Object.entries(sets)) {
  // An alias is followed one step to its parent. Without one the lookup gives undefined.
  const known = name => set.icons[name] ?? set.icons[set.aliases?.[name]?.parent];
  const used = new Set(Array.from(text.matchAll(new RegExp(`\\b${folder}/([a-z0-9-]+)`, 'g')), match => match[1]));
  fs.mkdirSync(path.join(art, folder), { recursive: true });
  for (const file of fs.readdirSync(path.join(art, folder)))
    if (!used.has(path.parse(file).name)) fs.unlinkSync(path.join(art, folder, file));
  for (const name of used) {
    const icon = known(name);
    // A missing icon doesn't stop the run: the rest are still written, and the exit code becomes
    // 1.
    if (!icon) { console.error(`there is no ${folder}/${name}`); process.exitCode = 1; continue; }
    const side = icon.width ?? set.width ?? set.height;
    const body = icon.body.replaceAll('currentColor', '#fff');
    fs.writeFileSync(path.join(art, folder, name + '.svg'), `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${side} ${side}">${body}</svg>\n`);
  }
}

// Expands the shorthand of recipes, because many names of icons are only complete afterwards ("let sign(name) = glyph/$name").
function expand(recipe) {
  // Includes go in first so that the definitions inside them are collected below.
  recipe = recipe.replace(/^include (.*)$/gm, (_, file) => fs.readFileSync(path.join(art, file), 'utf8'));
  const lets = new Map();
  for (const [, name, parameters, body] of recipe.matchAll(/^let (\w+)(?:\(([^)]*)\))? *= (.*)$/gm))
    lets.set(name, { parameters: (parameters ?? '').split(';').map(word => word.trim()), body });
  const use = (all, constant, macro, values) => {
    const found = lets.get(constant ?? macro);
    if (!found) return '';
    // With "let sign(name) = glyph/$name", sign(sword) becomes glyph/sword. A constant has one
    // empty parameter, which is skipped, so its missing values are never split.
    return found.parameters.reduce((body, parameter, i) => parameter ? body.replaceAll('$' + parameter, values.split(';')[i]?.trim()) : body, found.body);
  };
  // Constants keep their bodies, which may name icons. Definitions with parameters go entirely,
  // since their bodies are incomplete until used.
  let lines = recipe.replace(/^let \w+ *= /gm, '').replace(/^let .*$/gm, '');
  // Arguments can't contain parentheses, so inner calls expand first: a(b(c)) takes two rounds.
  // The limit also ends definitions that refer to themselves.
  for (let round = 0; round < 6; round++) lines = lines.replace(/\$(\w+)|\b(\w+)\(([^()]*)\)/g, use);
  return lines;
}
