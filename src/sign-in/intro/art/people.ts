/*
 * Holds figures as pieces of SVG without an svg element, so that they can be wrapped by
 * introDrawing or placed in a scaled group. The figures share one set of coordinates, which is why
 * the same features fit different faces. The strings are put together on import, so features and
 * cheeks have to be defined above the figures that use them.
 */
import { paint } from './paint';

// Heads and shoulders on a square of 120. The face is around (60, 48).
const { ink, deep, sky, skyShade, mist, coral, leaf, hair } = paint;
const light = '#EDBB98';
const lightShade = '#DDA27C';
/**
 * Exported together with its shade for the patient, whose head is drawn elsewhere but takes its
 * features from here.
 */
export const tan = '#D9A07A';
export const tanShade = '#C58A63';

interface Features {
  eyes?: 'open' | 'closed';
  brows?: boolean;
  /** With a beard, the mouth is lighter than the face. */
  beard?: boolean;
}

/**
 * The group sets colour and width, and single paths override them. Nothing here sets a fill, so
 * the curves count on the fill="none" of the surrounding svg; without it they would be filled in
 * black. Open eyes are tiny strokes with round ends, which come out as dots at x 51.8 and 68.2,
 * both 8.2 from the middle at 60.
 */
export const features = ({ eyes = 'open', brows = true, beard = false }: Features = {}) =>
  `<g stroke="${ink}" stroke-width="1.7" stroke-linecap="round">
    ${
      eyes === 'open'
        ? '<path stroke-width="4.2" d="M51.8 48.2v1.2M68.2 48.2v1.2"/>'
        : '<path d="M49 48.5c1.6 1.6 4 1.6 5.6 0M65.4 48.5c1.6 1.6 4 1.6 5.6 0"/>'
    }
    ${brows ? '<path stroke-width="1.5" d="M48.3 42.4c1.9-1.5 4.3-1.7 6.3-.6M65.4 41.8c2-1.1 4.4-.9 6.3.6"/>' : ''}
    <path stroke-width="1.3" opacity=".5" d="M60.3 50.5c-.6 2-1.6 3.4-1.1 4.1.5.6 1.4.5 2.1.3"/>
    ${beard ? '<path stroke="#F3D3BC" stroke-width="2" d="M55 60.8c3 2.6 7 2.6 10 0"/>' : '<path d="M54.5 60.3c3.2 3.1 7.8 3.1 11 0"/>'}
  </g>`;

/**
 * Two circles of radius 3.5. Closing the first returns the pen to x 45, so the step of 23 starts
 * the second at 68; the centres are 48.5 and 71.5, both 11.5 from the middle.
 */
const cheeks = `<path fill="${coral}" opacity=".32" d="M45 55a3.5 3.5 0 1 1 7 0 3.5 3.5 0 0 1-7 0zm23 0a3.5 3.5 0 1 1 7 0 3.5 3.5 0 0 1-7 0z"/>`;

/**
 * Later paths cover earlier ones: shoulders, scarf, face, then the folds that overlap the face.
 * The features come last, or the face would hide them.
 */
export const womanInScarf = `
  <path fill="${deep}" d="M14 122c1-22 17-33 46-33s45 11 46 33z"/>
  <path fill="${sky}" d="M60 15c-17 0-27 13-27 30 0 14 2 22-2 32-3 8-6 11-4 17 7 8 19 12 33 12s27-5 33-13c2-6-1-9-4-16-4-10-2-18-2-32 0-17-10-30-27-30z"/>
  <path fill="${light}" d="M43 46c0-13 7-20 17-20s17 7 17 20v5c0 12-8 21-17 21s-17-9-17-21z"/>
  <path fill="${skyShade}" d="M43 52c1 12 8 20 17 20s16-8 17-20c3 12 0 26-9 33-9 6-24 8-36 4 12-2 19-6 22-11-8-5-12-14-11-26z"/>
  <path fill="${sky}" d="M33 88c14 1 27-3 36-15-1 12-8 23-20 28-8-1-14-4-18-7 0-2 1-4 2-6z"/>
  ${features()}${cheeks}`;

/**
 * The beard is a dark shape that also covers the place of the mouth, around y 60. That is why the
 * features are called with `beard`, which draws the mouth in a light colour.
 */
export const manInGhutra = `
  <path fill="#FFFFFF" d="M12 122c1-21 15-33 48-33s47 12 48 33z"/>
  <path fill="${mist}" opacity=".6" d="M60 92l-5 6 5 24 5-24z"/>
  <path fill="${tanShade}" d="M50 66h20v20c0 8-20 8-20 0z"/>
  <path fill="${tan}" d="M42 44c0-12 8-18 18-18s18 6 18 18v8c0 12-8 22-18 22S42 64 42 52z"/>
  <path fill="${hair}" d="M41.5 47c1.5 5 3 9.5 5.5 10.5 3.5-2.3 8-3.3 13-3.3s9.5 1 13 3.3c2.5-1 4-5.5 5.5-10.5 1.5 16-6 29-18.5 29S40 63 41.5 47z"/>
  <path fill="#FFFFFF" d="M60 12c-19 0-29 12-29 28 0 20-9 33-15 44 6 9 17 13 27 12 5-13 0-25-1-39-.5-7-1-11 0-17 6-3.5 12-5 18-5s12 1.5 18 5c1 6 .5 10 0 17-1 14-6 26-1 39 10 1 21-3 27-12-6-11-15-24-15-44 0-16-10-28-29-28z"/>
  <path fill="#DCE4FF" d="M33 50c1 15-4 27-11 39 6 5 13 8 21 7 5-13 0-25-1-39-3 10-7 20-13 28 5-11 6-23 4-35zM87 50c-1 15 4 27 11 39-6 5-13 8-21 7-5-13 0-25 1-39 3 10 7 20 13 28-5-11-6-23-4-35z"/>
  <path stroke="${ink}" stroke-width="3" stroke-linecap="round" d="M32.5 33.5c8-6.5 17-9 27.5-9s19.5 2.5 27.5 9M34 28c7.5-6 16-8.5 26-8.5s18.5 2.5 26 8.5"/>
  ${features({ beard: true })}`;

/**
 * The lenses have a radius of 6.3 around 51.8 and 68.2, exactly the places of the eyes, so both
 * have to move together. Their upper rims reach y 42.2, where the brows would run, hence `brows:
 * false`.
 */
export const womanWithGlasses = `
  <path fill="${hair}" d="M60 13c-20 0-30 13-30 32 0 16-6 24-7 36-1 13 8 20 20 20h34c12 0 21-7 20-20-1-12-7-20-7-36 0-19-10-32-30-32z"/>
  <path fill="${lightShade}" d="M51 66h18v20c0 8-18 8-18 0z"/>
  <path fill="#FFFFFF" d="M14 122c1-21 14-31 37-34 2 5 16 5 18 0 23 3 36 13 37 34z"/>
  <path fill="${leaf}" d="M51 88c2 5 16 5 18 0l5 1-14 33-14-33z"/>
  <path fill="${mist}" d="M46 89l14 33h-7L41 91zM74 89l-14 33h7l12-31z"/>
  <path fill="${light}" d="M42 46c0-11 6-18 18-18s18 7 18 18v6c0 12-8 21-18 21S42 64 42 52z"/>
  <path fill="${hair}" d="M41 50c-1-14 6-25 21-25 11 0 18 8 17 25-3-3-4-7-5-11-10 1-19-1-24-7-2 7-5 12-9 18z"/>
  ${features({ brows: false })}${cheeks}
  <path stroke="${ink}" stroke-width="1.4" d="M45.5 48.5a6.3 6.3 0 0 1 12.6 0 6.3 6.3 0 0 1-12.6 0zM61.9 48.5a6.3 6.3 0 0 1 12.6 0 6.3 6.3 0 0 1-12.6 0zM58.1 47.8c1.2-.8 2.6-.8 3.8 0M45.5 47.5l-3-1M74.5 47.5l3-1"/>`;
