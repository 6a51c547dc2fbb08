/** A phone's form data takes a file by its address. */
export const toUploadable = async (uri: string): Promise<string | File> => uri;
