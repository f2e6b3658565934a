// Draws the icon of the program file: node draw-icon.mjs FILE.ico
// It looks like the window's icon, Pictures.AppIcon, which only exists once the program runs.
import { readFile, writeFile } from "node:fs/promises";
import { initWasm, Resvg } from "../../src/game/content/node_modules/@resvg/resvg-wasm/index.mjs";

const sizes = [16, 24, 32, 48, 64, 256];
const side = 512, line = 16, ink = "#141a33", top = "#a0e988", bottom = "#6fca51";

const packages = new URL("../../src/game/content/node_modules/", import.meta.url);
const shapes = JSON.parse(await readFile(new URL("@iconify-json/game-icons/icons.json", packages), "utf8"));
const shape = shapes.icons["raise-zombie"].body.match(/ d="([^"]+)"/)[1];
const svg = `
  <svg xmlns="http://www.w3.org/2000/svg" viewBox="${-line} ${-line} ${side + 2 * line} ${side + 2 * line}">
    <linearGradient id="green" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>
    <path d="${shape}" fill="${ink}" stroke="${ink}" stroke-width="${2 * line}" stroke-linejoin="round"/>
    <path d="${shape}" fill="url(#green)"/>
  </svg>`;

await initWasm(await readFile(new URL("@resvg/resvg-wasm/index_bg.wasm", packages)));
const pictures = sizes.map(size => Buffer.from(new Resvg(svg, { fitTo: { mode: "width", value: size } }).render().asPng()));

// An .ico file: a header, an entry for each size, then the pictures.
const headerLength = 6, entryLength = 16;
const table = Buffer.alloc(headerLength + entryLength * sizes.length);
table.writeUInt16LE(1, 2);
table.writeUInt16LE(sizes.length, 4);
let position = table.length;
sizes.forEach((size, i) => {
  const entry = headerLength + entryLength * i;
  table.writeUInt8(size % 256, entry); // 0 stands for 256
  table.writeUInt8(size % 256, entry + 1);
  table.writeUInt16LE(1, entry + 4);
  table.writeUInt16LE(32, entry + 6); // bits per pixel
  table.writeUInt32LE(pictures[i].length, entry + 8);
  table.writeUInt32LE(position, entry + 12);
  position += pictures[i].length;
});
await writeFile(process.argv[2], Buffer.concat([table, ...pictures]));
