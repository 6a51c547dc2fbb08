const scene = (wall: string, floor: string, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 800 600" width="800" height="600">
<rect width="800" height="600" fill="${wall}"/><rect y="470" width="800" height="130" fill="${floor}"/>${content}</svg>`;

const tiles = (colour: string) =>
  `<g stroke="${colour}" stroke-width="3">${[80, 160, 240, 320, 400]
    .map(y => `<path d="M0 ${y}H800"/>`)
    .join(
      '',
    )}${[100, 200, 300, 400, 500, 600, 700].map(x => `<path d="M${x} 0V470"/>`).join('')}</g>`;

/** Drawings that stand in for the firm's photos. */
export const PICTURES: Record<string, string> = {
  logo: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400" width="400" height="400">
<rect width="400" height="400" fill="#12467d"/>
<path d="M200 70c45 65 82 110 82 160a82 82 0 0 1-164 0c0-50 37-95 82-160z" fill="#fff"/>
<path d="M168 190v90M232 190v90M168 235h64" stroke="#e8762c" stroke-width="20" stroke-linecap="round"/></svg>`,
  bath: scene(
    '#dcebea',
    '#a9835d',
    `${tiles('#c6dcda')}<rect x="150" y="300" width="500" height="150" rx="60" fill="#fff"/>
<rect x="125" y="285" width="550" height="32" rx="16" fill="#f7f9fa"/>
<path d="M200 450v30M600 450v30" stroke="#8c969e" stroke-width="18" stroke-linecap="round"/>
<path d="M400 285v-80q0-30 30-30h20v25" fill="none" stroke="#8c969e" stroke-width="14"/>
<rect x="540" y="262" width="90" height="24" rx="8" fill="#e6a04c"/>`,
  ),
  shower: scene(
    '#e5e2ee',
    '#75788a',
    `${tiles('#d2cee0')}<path d="M560 470V130h-110" fill="none" stroke="#59606b" stroke-width="12"/>
<path d="M395 130h110l-18 26h-74z" fill="#59606b"/>
<g stroke="#8ab6dd" stroke-width="5" stroke-dasharray="22 18"><path d="M415 175v270M438 175v270M461 175v270M484 175v270"/></g>
<rect x="200" y="60" width="420" height="410" fill="#bcdcf0" opacity=".35"/><path d="M200 60v410" stroke="#59606b" stroke-width="8"/>
<rect x="180" y="455" width="460" height="24" rx="6" fill="#fff"/>`,
  ),
  basin: scene(
    '#f3e7d6',
    '#b99573',
    `<circle cx="400" cy="170" r="115" fill="#cfe3ee" stroke="#a77b4e" stroke-width="12"/>
<rect x="230" y="350" width="340" height="140" rx="8" fill="#7d5a3a"/><path d="M400 362v116" stroke="#634629" stroke-width="5"/>
<path d="M270 318h260l-26 36H296z" fill="#fff"/><path d="M400 318v-34h32v16" fill="none" stroke="#8c969e" stroke-width="12"/>
<path d="M600 350v-60M600 300q-28-14-30-46M600 300q30-18 32-54" stroke="#57825a" stroke-width="9" fill="none"/><rect x="578" y="330" width="44" height="46" rx="6" fill="#e6a04c"/>`,
  ),
  boiler: scene(
    '#e9eef2',
    '#9aa7b0',
    `<rect x="280" y="70" width="240" height="320" rx="14" fill="#fff" stroke="#ccd5db" stroke-width="4"/>
<rect x="320" y="300" width="160" height="50" rx="8" fill="#1d2c3b"/><text x="400" y="335" font-family="monospace" font-size="28" fill="#7be495" text-anchor="middle">1.5 bar</text>
<path d="M400 70V0" stroke="#ccd5db" stroke-width="44"/>
<g stroke="#c57b48" stroke-width="12" fill="none"><path d="M320 390v90M360 390v210M400 390v110h170v100M440 390v210M480 390v60h190"/></g>`,
  ),
  radiator: scene(
    '#dfe8d8',
    '#b08a62',
    `<rect x="180" y="40" width="440" height="200" fill="#bfe0f2" stroke="#fff" stroke-width="16"/><path d="M400 40v200" stroke="#fff" stroke-width="12"/>
<g fill="#fff" stroke="#d5dcd0" stroke-width="3">${Array.from({ length: 12 }, (_, i) => `<rect x="${190 + i * 35}" y="290" width="33" height="150" rx="8"/>`).join('')}</g>
<path d="M180 425h-20v60" fill="none" stroke="#c57b48" stroke-width="9"/><circle cx="168" cy="415" r="18" fill="#3f6ea3"/>`,
  ),
};
