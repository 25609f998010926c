// This form of the package also runs in browsers that are a few years old.
import { getDocument, VerbosityLevel } from 'pdfjs-dist/legacy/build/pdf.mjs';
// Without this the package would look for a file of its own beside the page.
import 'pdfjs-dist/legacy/build/pdf.worker.mjs';

export async function openPdf(uri: string) {
  const reply = await fetch(uri, { credentials: 'omit' });
  const task = getDocument({
    data: new Uint8Array(await reply.arrayBuffer()),
    // The page's rules allow no WebAssembly.
    useWasm: false,
    verbosity: VerbosityLevel.ERRORS,
  });
  const close = () => void task.destroy();
  try {
    const pdf = await task.promise;
    const numbers = Array.from({ length: pdf.numPages }, (_, at) => at + 1);
    return { pages: await Promise.all(numbers.map((number) => pdf.getPage(number))), close };
  } catch (error) {
    close();
    throw error;
  }
}
