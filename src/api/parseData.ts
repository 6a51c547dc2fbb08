import type { z } from 'zod';
import type { ApiResponse } from '@/services/http';

/** The response with its data as the schema gives it; fails when the data does not fit. */
export const parseData = <Schema extends z.ZodType>(
  response: ApiResponse,
  schema: Schema,
): ApiResponse<z.infer<Schema>> => ({ ...response, data: schema.parse(response.data) });
