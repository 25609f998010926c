const addresses = new Set<string>();

/** Gives a file of the page an address, which holds the file in memory until `forgetPageFiles`. */
export function addressOf(data: Blob): string {
  const address = URL.createObjectURL(data);
  addresses.add(address);
  return address;
}

export function forgetPageFile(address: string) {
  if (addresses.delete(address)) URL.revokeObjectURL(address);
}

export const forgetPageFiles = () => addresses.forEach(forgetPageFile);

/** Opens the browser's own dialog, which it allows only while a tap is handled. */
export function chooseFile(accept: string): Promise<File | undefined> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  input.hidden = true;
  // If the input is in no page, some browsers forget it before the patient has chosen.
  document.body.append(input);
  return new Promise<File | undefined>((resolve) => {
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  }).finally(() => input.remove());
}
