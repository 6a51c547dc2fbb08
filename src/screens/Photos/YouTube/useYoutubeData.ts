import { skipToken, useQuery } from '@tanstack/react-query';
import { fetchChannelById, fetchVideoById, transformChannelData, transformVideoData } from '@/api';

/** What the preview card shows of a video. */
export function useYoutubeData(id?: string) {
  const videoQuery = useQuery({
    queryKey: ['youtube', 'video', id],
    queryFn: id ? () => fetchVideoById(id) : skipToken,
    select: transformVideoData,
  });
  // When a transform fails, `data` is still that of the video before.
  const video = videoQuery.isSuccess ? videoQuery.data : undefined;

  const channelQuery = useQuery({
    queryKey: ['youtube', 'channel', video?.channelId],
    queryFn: video ? () => fetchChannelById(video.channelId) : skipToken,
    select: transformChannelData,
  });
  const channel = channelQuery.isSuccess ? channelQuery.data : undefined;

  const states = { pending: 'loading', error: 'broken', success: 'default' } as const;
  return { video, channel, state: id ? states[videoQuery.status] : states.success };
}
