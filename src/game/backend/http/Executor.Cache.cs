/*
 * Serves a request from LocalCache where that is allowed, and sends it otherwise. WrapCacheImpl
 * hands requests without CacheEnabled straight to ExecuteRawImpl. For the others, Answer looks up
 * the URL and, on a miss, stores the reply before publishing it.
 */
using System.Reactive.Subjects;

namespace Game.Backend;

public static partial class Executor
{
    /// <summary>Answers from what is kept on the device, for requests that allow it.</summary>
    public static IObservable<ResultWrapper> WrapCacheImpl(BaseHttpRequest request, IProgress<float>? progress = null)
    {
        if (!request.CacheEnabled) return ExecuteRawImpl(request, progress);
        var result = new ReplaySubject<ResultWrapper>(1);
        Answer(request, progress, result).Forget();
        return result;
    }

    static async Task Answer(BaseHttpRequest request, IProgress<float>? progress, ReplaySubject<ResultWrapper> result)
    {
        ResultWrapper reply;
        try
        {
            // Only the cache key and the log need this object; on a miss, ExecuteAsync builds its
            // own.
            var web = request.ToWebRequest(null);
            if (LocalCache.Exists(web.Url))
            {
                LogRequest(web);
                reply = new(await LocalCache.GetAsync(web.Url), null);
            }
            else
            {
                reply = await ExecuteAsync(request, progress);
                await LocalCache.SetAsync(web.Url, reply.Bytes);
            }
        }
        catch (Exception e)
        {
            result.OnError(e);
            return;
        }
        // Outside the try, so that an exception from a subscriber is not reported as a failed
        // request.
        result.OnNext(reply);
        result.OnCompleted();
    }
}
