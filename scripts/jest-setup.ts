import '@/foundation/strings/feature-texts';

// jsdom has no media queries; the design canvas is what the sizes are computed from.
window.matchMedia ??= ((query: string) => ({
  matches: false,
  media: query,
  addEventListener() {},
  removeEventListener() {},
  addListener() {},
  removeListener() {},
})) as unknown as typeof window.matchMedia;

for (const [name, value] of Object.entries({ clientWidth: 414, clientHeight: 896 })) {
  Object.defineProperty(document.documentElement, name, { configurable: true, value });
}

// Nothing has a height there, so nothing can scroll.
Element.prototype.scroll ??= () => {};
