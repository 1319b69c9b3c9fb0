/** Whether a text is the address by which a browser knows a file that was taken or picked. It ends with the page. */
export const isOfPage = (text: string) => text.startsWith('blob:http');

/** An address that holds the whole file, for the next page. One that leads nowhere stays as it is. */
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
