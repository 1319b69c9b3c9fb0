/** Whether a text is a browser's own address of a file that was taken or picked. Such an address ends with the page. */
export const isOfPage = (text: string) => text.startsWith('blob:http');

/** An address that holds the whole file, and so outlives the page. If the file is gone, the address stays as it is. */
export async function lastingAddress(address: string): Promise<string> {
  try {
    const file = await (await fetch(address)).blob();
    return await new Promise((resolve, reject) => {
      const reader = new FileReader();
      reader.onload = () => resolve(reader.result as string);
      reader.onerror = () => reject(reader.error as Error);
      reader.readAsDataURL(file);
    });
  } catch {
    return address;
  }
}
