export async function readFile(uri: string): Promise<Blob> {
  const response = await fetch(uri);
  return response.blob();
}

export const measureFile = async (uri: string): Promise<number> => (await readFile(uri)).size;
