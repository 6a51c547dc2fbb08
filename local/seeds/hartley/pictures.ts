/*
 * Draws the firm's logo and photos as SVG text, built once when the module loads. Small helpers
 * make the things that recur, and each photo is a scene whose layers run from the back wall to the
 * nearest object, so moving a line changes what covers what. Pipes often start or end beyond the
 * sheet of 800 by 600 to look as if they carry on. The logo has its own square sheet and uses none
 * of the shared gradients. The keys serve as file names and are the names that the albums and the
 * company refer to, so they must change together.
 */
import {
  box,
  floor,
  line,
  mounted,
  oval,
  pane,
  pipe,
  plant,
  scene,
  shadow,
  shape,
  tiles,
  times,
} from './drawing';

/**
 * The point is the top left corner. Two pale stripes lie near the lower hem, the first 30 above it
 * and the second 9 further down, and a faint fold runs down at 35% of the width, stopping 8 short
 * of both ends. For the towel on the bath, at 352 and 122 high, the stripes are at 444 and 453 and
 * the fold runs from 360 to 466.
 */
const towel = (x: number, y: number, width: number, height: number, colour: string) =>
  mounted(x, y, width, height, colour, 8) +
  times(2, stripe => box(x, y + height - 30 + stripe * 9, width, 4, '#fff', 0, 0.5)) +
  line(`M${x + width * 0.35} ${y + 8}v${height - 16}`, '#000', 7, 0.06);

/**
 * The point is the left end of the base, so y is the height of the surface below: 326 in the
 * shower is the bottom of the niche, which starts at 240 and is 86 high, and 218 at the bath is
 * the window sill. The cap reaches 1 into the body, which leaves no gap between them.
 */
const bottle = (x: number, y: number, colour: string) =>
  box(x, y - 40, 20, 40, colour, 5) +
  box(x + 6, y - 50, 8, 11, '#222', 2) +
  box(x + 3, y - 26, 14, 14, '#f4efe4', 1);

/**
 * The point is the centre of the brass body, which should lie on the pipe's own x. In the boiler
 * picture pipes and valves both use 328 + run * 36, so a change to one needs the same change in
 * the other. The body is 22 wide and covers a pipe of 13 on both sides. The colour is for the
 * handle alone, which hangs from the centre and comes out 15 below the body.
 */
const valve = (x: number, y: number, colour: string) =>
  box(x - 11, y - 15, 22, 30, '#c9a445', 4) +
  oval(x, y, 7, 7, '#7c5f1e') +
  line(`M${x} ${y}v30`, colour, 8);

/**
 * The point is the centre of the dial, with a rim 4 wide around a white face of radius 20. The
 * green arc runs from the upper left to the top, about 15 from the centre. The needle ends 7 left
 * and 12 up, which is about 30 degrees from upright and near the middle of the green, so the
 * pressure reads as normal.
 */
const gauge = (x: number, y: number) =>
  oval(x, y, 24, 24, '#59636c') +
  oval(x, y, 20, 20, '#fff') +
  line(`M${x - 13} ${y - 7}a15 15 0 0 1 13-8`, '#3f9d58', 4) +
  line(`M${x} ${y}l-7-12`, '#c22', 2.5);

/**
 * A finished string and not a function, as it has one place: from 436 down to 470, where floor
 * starts by default. Draw it before the floor, which then covers the shadow that mounted casts
 * below it. With a floor at another height the two would no longer meet.
 */
const skirting = mounted(0, 436, 800, 34, '#f8f7f3', 0) + line('M0 444h800', '#000', 1.5, 0.12);

/** Drawings that stand in for the firm's photos. */
export const PICTURES: Record<string, string> = {
  logo: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 400 400" width="400" height="400">
<rect width="400" height="400" fill="#12467d"/>
<path d="M200 70c45 65 82 110 82 160a82 82 0 0 1-164 0c0-50 37-95 82-160z" fill="#fff"/>
<path d="M168 190v90M232 190v90M168 235h64" stroke="#e8762c" stroke-width="20" stroke-linecap="round"/></svg>`,
  bath: scene(
    tiles('#2f6b68', '#c9d6d0', 76, 32),
    floor('#bd9668'),
    pane(300, 50, 200, 160),
    shape('M290 470h230l150 130H250z', '#fff6dc', 0.2),
    pipe('M400 350v-70q0-24 24-24t24 22', 'brass', 11),
    shadow(405, 528, 280, 34),
    shape('M158 345h484q-4 150-90 178H248q-86-28-90-178z', 'url(#china)'),
    oval(400, 345, 246, 26, '#fff'),
    oval(400, 346, 228, 17, '#d9e1e6'),
    towel(500, 352, 76, 122, '#d9a441'),
    plant(112, 520, 1.5),
    bottle(460, 218, '#8a4d24'),
  ),
  oldBath: scene(
    box(0, 0, 800, 600, '#d9c9a0'),
    tiles('#d2a98a', '#7d6a50', 48, 48, { top: 240, stagger: 0 }),
    floor('#6f5d46'),
    pane(300, 50, 200, 160),
    oval(170, 70, 150, 110, 'url(#stain)'),
    oval(600, 330, 150, 70, 'url(#stain)'),
    shape('M144 240h96v48h-48v48h-48zM576 240h48v48h-48z', '#94897a'),
    line('M520 242l14 30-10 22 22 40M610 0l-18 60 14 36-22 60', '#4a3f30', 2),
    pipe('M190 360v-34h26v10M232 360v-34h26v10', 'chrome', 9),
    shadow(400, 524, 330, 26),
    box(140, 372, 520, 148, 'url(#avocado)', 4),
    box(172, 404, 456, 90, '#000', 10, 0.1),
    box(128, 354, 544, 26, 'url(#avocado)', 12),
    oval(230, 545, 120, 26, 'url(#stain)'),
  ),
  firstFix: scene(
    tiles('#a2593f', '#b8ab98', 84, 30),
    floor('#a88a60'),
    times(6, stud => mounted(40 + stud * 138, 0, 30, 472, 'url(#oak)', 0)),
    mounted(0, 190, 800, 28, '#cfa873', 0),
    mounted(0, 444, 800, 28, '#cfa873', 0),
    pipe('M-10 370H360V262', 'copper'),
    pipe('M-10 404H440V262', 'copper'),
    pipe('M400 250V70h26', 'copper'),
    mounted(344, 232, 112, 40, '#c9a445', 10),
    oval(372, 252, 11, 11, '#cf4038'),
    oval(428, 252, 11, 11, '#3878c2'),
    pipe('M560 340v84H820', 'white', 28),
    shadow(260, 566, 120, 16),
    pipe('M215 494v-20h80v20', 'black', 9),
    box(165, 492, 180, 72, '#c8372d', 8),
    box(165, 512, 180, 4, '#000', 0, 0.3),
  ),
  shower: scene(
    tiles('#dcdad5', '#bdbab3', 200, 118),
    floor('#6d7075'),
    box(230, 240, 140, 86, '#aaa69d', 2),
    box(230, 240, 140, 26, 'url(#fall)'),
    bottle(252, 326, '#8a4d24'),
    bottle(284, 326, '#3f6f4a'),
    pipe('M560 340V78q0-22-22-22h-80v24', 'black'),
    pipe('M524 340h72', 'black', 22),
    times(11, jet => line(`M${408 + jet * 10} 100L${380 + jet * 16} 490`, '#fff', 2, 0.5)),
    oval(458, 90, 62, 10, '#1b1f23'),
    shadow(410, 540, 330, 22),
    shape('M180 470h470l50 58H130z', 'url(#china)'),
    oval(458, 498, 26, 6, '#8d979f'),
    box(150, 20, 250, 500, '#bfe2e6', 0, 0.25),
    shape('M150 330L340 20h50L150 410z', '#fff', 0.22),
    line('M150 520V20h250v500z', '#1b1f23', 7),
  ),
  basin: scene(
    box(0, 0, 800, 600, '#ece2d3'),
    tiles('#e2b7a4', '#f6efe8', 30, 96, { top: 268, stagger: 0 }),
    floor('#cfc8bd', 540),
    shadow(408, 148, 134, 134),
    oval(400, 136, 112, 112, '#b8923c'),
    oval(400, 136, 106, 106, 'url(#mirror)'),
    mounted(190, 388, 420, 120, 'url(#oak)'),
    line('M194 450h412', '#5f4020', 3),
    pipe('M360 422h80M360 478h80', 'brass', 6),
    box(180, 376, 440, 16, 'url(#china)', 3),
    pipe('M400 330v-44q0-16 16-16t16 18', 'brass', 10),
    shape('M305 322h190q-8 54-56 56h-78q-48-2-56-56z', 'url(#china)'),
    oval(400, 322, 95, 9, '#dde3e7'),
    plant(560, 377, 0.85),
    bottle(240, 377, '#8a4d24'),
  ),
  cloakroom: scene(
    box(0, 0, 800, 600, '#e9e4d8'),
    mounted(0, 210, 800, 262, '#27405e', 0),
    times(20, groove => line(`M${groove * 42} 214v256`, '#000', 2, 0.25)),
    mounted(0, 198, 800, 16, 'url(#oak)', 0),
    floor('#b58d5f'),
    mounted(340, 40, 120, 130, '#2b2b2b', 0),
    box(347, 47, 106, 116, 'url(#sky)'),
    mounted(364, 250, 72, 44, 'url(#steel)'),
    line('M408 254v36', '#59636c', 2),
    shadow(405, 520, 120, 20),
    shape('M316 380h168q0 104-84 108-84-4-84-108z', 'url(#china)'),
    shape('M334 346h132l20 34q-86 34-172 0z', '#fff'),
    line('M315 383q85 34 170 0', '#aeb5ba', 2),
    pipe('M550 330h64', 'chrome', 6),
    mounted(560, 312, 44, 62, 'url(#enamel)', 7),
    plant(210, 198, 0.9),
  ),
  towelRail: scene(
    tiles('#f1f0ec', '#c9c7c0', 76, 32),
    floor('#55595f', 520),
    pipe('M290 470v70M510 470v70', 'chrome', 8),
    times(12, bar => pipe(`M290 ${70 + bar * 28 + Math.floor(bar / 4) * 30}h220`, 'black', 10)),
    pipe('M290 50v420M510 50v420', 'black', 18),
    towel(322, 204, 128, 170, '#7fa39a'),
    plant(630, 560, 1.4),
  ),
  boiler: scene(
    box(0, 0, 800, 600, '#cfd9de'),
    tiles('#f3f3f0', '#cfcfc8', 76, 32, { top: 384 }),
    pipe('M400 70V-20', 'white', 52),
    times(5, run =>
      pipe(`M${328 + run * 36} 370V${run < 2 ? `${490 + run * 34}H-20` : 620}`, 'copper', 13),
    ),
    times(5, run =>
      valve(328 + run * 36, 420, ['#cf4038', '#cf4038', '#e8c21f', '#3878c2', '#3878c2'][run]!),
    ),
    mounted(446, 486, 52, 78, '#1f2428', 14),
    mounted(280, 60, 240, 326, 'url(#enamel)', 14),
    box(280, 300, 240, 62, '#1f2a33'),
    box(362, 314, 76, 34, '#69c3e8', 4),
    line('M374 326h34M374 337h52', '#12384a', 4),
    oval(322, 331, 15, 15, 'url(#steel)'),
    gauge(478, 331),
    mounted(590, 250, 64, 64, '#fff', 32),
    oval(622, 282, 22, 22, '#1f2a33'),
  ),
  radiator: scene(
    box(0, 0, 800, 600, '#b5c2a8'),
    skirting,
    floor('#a97c4d'),
    pane(230, 30, 340, 180),
    shape('M230 480h340l130 120H170z', '#fff6dc', 0.2),
    pipe('M196 494v-64h400v64', 'brass', 10),
    times(14, column => pipe(`M${228 + column * 26} 280v160`, 'black', 21)),
    mounted(185, 392, 22, 36, '#c9a445', 6),
    plant(520, 218, 0.7),
  ),
  underfloor: scene(
    box(0, 0, 800, 600, '#d8c3b0'),
    pane(480, 24, 170, 100),
    box(0, 170, 800, 430, '#c3c9ce'),
    box(0, 160, 800, 12, '#3878c2'),
    times(21, rule => line(`M${rule * 50 - 100} 172L${rule * 110 - 700} 600`, '#7f8a94', 1, 0.6)),
    times(6, loop => {
      // Gives the loops their perspective, as they lie further apart and reach wider towards the
      // viewer. The square makes the steps in y grow, 37, 51, 65, 79 and then 93, so y goes from
      // 190 for the first loop to 515 for the last. Over the same six loops reach grows from 250
      // to 360 and gap from 16 to 51.
      const [y, reach, gap] = [190 + loop * 30 + loop * loop * 7, 250 + loop * 22, 16 + loop * 7];
      // The start of an arc command: the two radii, no rotation and the small arc. The path adds
      // the direction and the end point. A height of gap / 2 makes the bend half an ellipse that
      // joins two runs lying gap apart.
      const turn = `a${gap} ${gap / 2} 0 0`;
      // Goes right, bends down, comes back 22 further than it started and bends down again, to end
      // exactly where the next loop begins. The first starts at 150, 190, turns at 650, returns to
      // 128 and ends at 227, and the second starts at 128, 227. So the six read as one pipe. The
      // 22 is the step of reach, and the 5 makes the two bends add up to the step in y; change
      // these numbers together.
      const path = `M${400 - reach} ${y}h${2 * reach}${turn} 1 0 ${gap}h${-2 * reach - 22}${turn} 0 0 ${gap + 5}`;
      // Nearer loops are thicker, from 6 to 13.5. The first matches the upright pipe of width 6
      // drawn below, which meets it at 150, 190, so the joint does not show.
      return pipe(path, 'red', 6 + loop * 1.5);
    }),
    pipe('M150 190V100', 'red', 6),
    pipe('M136 100h130M136 62h130', 'chrome', 16),
  ),
  cylinder: scene(
    box(0, 0, 800, 600, '#e7e0d2'),
    floor('#b0885a', 520),
    shadow(370, 556, 160, 22),
    pipe('M360 110V56H-20', 'copper', 14),
    pipe('M450 440h150V170', 'copper', 14),
    pipe('M450 330h80V-20', 'copper', 14),
    pipe('M270 470H180V-20', 'copper', 14),
    box(255, 96, 210, 460, 'url(#steel)', 44),
    mounted(325, 380, 72, 84, '#2b3138', 10),
    box(322, 190, 76, 96, '#fff', 3),
    times(4, bar =>
      box(
        330,
        202 + bar * 19,
        26 + bar * 10,
        12,
        ['#3f9d58', '#a8c93c', '#e8c21f', '#cf4038'][bar]!,
      ),
    ),
    mounted(556, 70, 90, 124, '#c8372d', 38),
    valve(530, 250, '#cf4038'),
    gauge(600, 300),
  ),
  kitchenSink: scene(
    tiles('#f4f1ea', '#d3cec2', 76, 32),
    pane(270, 20, 260, 130),
    pipe('M400 290v-74q0-36 36-36t36 44', 'chrome', 13),
    box(0, 300, 800, 300, '#55707f'),
    box(240, 420, 320, 180, '#2a2622'),
    pipe('M400 410v100a30 30 0 0 0 60 0v-30h90', 'white', 24),
    pipe('M290 420v200M326 420v200', 'copper', 10),
    valve(290, 500, '#cf4038'),
    valve(326, 500, '#3878c2'),
    times(2, door => box(24 + door * 560, 340, 192, 280, '#000', 3, 0.12)),
    pipe('M200 380v50M600 380v50', 'brass', 7),
    mounted(0, 280, 800, 28, 'url(#oak)', 0),
    mounted(250, 284, 300, 140, 'url(#china)', 14),
    plant(170, 281),
  ),
  manifold: scene(
    box(0, 0, 800, 600, '#d7b98a'),
    times(14, grain =>
      line(`M0 ${grain * 46}q260 ${(grain % 3) * 22 - 20} 800 8`, '#a5814c', 2, 0.35),
    ),
    times(6, port => pipe(`M${276 + port * 62} 190V620`, 'red', 14)),
    times(6, port => pipe(`M${304 + port * 62} 340V620`, 'blue', 14)),
    times(
      6,
      port =>
        mounted(267 + port * 62, 124, 18, 50, '#f3d5d0') +
        mounted(289 + port * 62, 284, 30, 42, '#fff', 7),
    ),
    pipe('M170 190V620', 'copper', 20),
    pipe('M170 190h470M170 340h470', 'chrome', 36),
    mounted(126, 224, 88, 84, '#b52f28', 20),
    oval(170, 266, 26, 26, '#1f2428'),
    gauge(206, 136),
  ),
  outsideTap: scene(
    tiles('#ac5c40', '#cfc4b2', 150, 54),
    pipe('M400 300V-20', 'copper', 22),
    mounted(366, 236, 68, 84, '#a98632', 14),
    pipe('M400 284h70q44 0 44 60', 'brass', 34),
    pipe('M456 270v-52M420 214h72', 'brass', 14),
    line('M514 380c0 190-260 120-340 240', '#2f7a45', 24),
    mounted(494, 352, 40, 54, '#e8a21f', 8),
  ),
};
