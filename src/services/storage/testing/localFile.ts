/** The files of a test's phone: the folder of each says how many bytes it has. */
export const measureFile = async (uri: string) => Number(uri.split('/').at(-2));

export const readFile = async (uri: string) => ({ size: await measureFile(uri) });
