/**
 * Keeps records under keys such as "Client:abc", so that equal ids of different models don't
 * collide. The outer call makes the map, and each call with a model gives a view of that same map.
 */
type Row = Record<string, unknown> & { grantId?: string; kind?: string; uid?: string };

/** The identity server's storage: one map for all its kinds of records. */
export function memoryAdapter() {
  const rows = new Map<string, Row>();
  return (model: string) => {
    const find = async (id: string) => rows.get(`${model}:${id}`);
    return {
      find,
      findByUid: async (uid: string) =>
        [...rows.values()].find(row => row.kind === model && row.uid === uid),
      upsert: async (id: string, row: Row) => {
        rows.set(`${model}:${id}`, row);
      },
      consume: async (id: string) => {
        const row = await find(id);
        // Marks the stored row itself, in whole seconds; an unknown id is passed over.
        if (row) row.consumed = Math.floor(Date.now() / 1000);
      },
      destroy: async (id: string) => {
        rows.delete(`${model}:${id}`);
      },
      revokeByGrantId: async (grantId: string) => {
        // Looks at the rows of all models, since one grant can have several kinds of tokens. A Map
        // allows deletion while it is being walked.
        for (const [key, row] of rows) if (row.grantId === grantId) rows.delete(key);
      },
    };
  };
}
