/** The app's own icon font as its tool describes it: one glyph, the riyal sign that prices begin with. */
export const currencyIconFont = {
  IcoMoonType: 'selection',
  icons: [
    {
      icon: {
        paths: [
          'M546.4 890.7c-15.7 34.7 -26 72.4 -30 112l331.6 -70.5c15.7 -34.7 26 -72.4 30 -112l-331.6 70.5z',
          'M848 721c15.7 -34.7 26 -72.4 30 -112l-258.3 54.9v-105.6l228.3 -48.5c15.7 -34.7 26 -72.4 30 -112l-258.3 54.9V73c-39.6 22.2 -74.7 51.8 -103.3 86.7v315l-103.3 22V21.4c-39.6 22.2 -74.7 51.8 -103.3 86.7v410.6l-231.1 49.1c-15.7 34.7 -26 72.4 -30 112l261.1 -55.5v133l-279.8 59.5c-15.7 34.7 -26 72.4 -30 112l292.9 -62.2c23.8 -5 44.3 -19.1 57.7 -38.5l53.7 -79.6c5.6 -8.2 8.8 -18.2 8.8 -28.9v-117.1l103.3 -22v211.2l331.6 -70.5z',
        ],
        attrs: [{ fill: 'rgb(41, 112, 255)' }, { fill: 'rgb(41, 112, 255)' }],
        width: 878,
        isMulticolor: false,
        tags: ['sar'],
      },
      properties: { name: 'ryial', ligatures: 'ryial', code: 58181, id: 0, order: 4, prevSize: 32 },
    },
  ],
  height: 1024,
  metadata: { name: 'icomoon' },
  preferences: {
    fontPref: {
      prefix: 'icon-',
      metadata: { fontFamily: 'icomoon', majorVersion: 1, minorVersion: 0 },
      metrics: { emSize: 1024, baseline: 6.25, whitespace: 50 },
    },
  },
};
