import { File } from 'expo-file-system';

/** Its size in bytes; 0 when there is no such file. */
export const measureFile = async (uri: string): Promise<number> => new File(uri).size;

/** A phone's `fetch` reads no local files. */
export const readFile = (uri: string) =>
  new Promise<Blob>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.responseType = 'blob';
    request.onload = () => resolve(request.response);
    request.onerror = () => reject(new Error('The file cannot be read'));
    request.open('GET', uri);
    request.send();
  });
