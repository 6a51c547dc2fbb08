/** A browser fails by itself on a body that is cut short. */
export const readBody = (answer: Response): Promise<string> => answer.text();
