using System.Diagnostics;
using Modules.Common.Util;
using Pivra;

namespace Programming;

public static partial class UrlUtil
{
    private const int MostRequestsAtOnce = 5;

    /// <exception cref="IOException">It can't be read.</exception>
    public static string ReadTextFile(Uri path) => path.IsFile ? File.ReadAllText(path.LocalPath) : Read(path, request => request.Text);

    /// <inheritdoc cref="ReadTextFile"/>
    public static byte[] ReadBinaryFile(Uri path) => path.IsFile ? File.ReadAllBytes(path.LocalPath) : Read(path, request => request.Bytes);

    /// <inheritdoc cref="ReadTextFiles{TKey}"/>
    public static Dictionary<Uri, string?> ReadTextFiles(IEnumerable<Uri> paths, out Dictionary<Uri, string> errors) =>
        ReadTextFiles(paths.ToDictionary(path => path), out errors);

    /// <summary>Reads several files at a time. One that can't be read has no text, but an error.</summary>
    public static Dictionary<TKey, string?> ReadTextFiles<TKey>(IReadOnlyDictionary<TKey, Uri> paths, out Dictionary<TKey, string> errors)
        where TKey : notnull
    {
        var texts = new Dictionary<TKey, string?>();
        errors = [];
        foreach (var batch in paths.Chunk(MostRequestsAtOnce))
        {
            var requests = new List<WebRequest>();
            try
            {
                requests.AddRange(batch.Select(path => Request(path.Value).Send()));
                requests.ForEach(Wait);
                foreach (var ((key, _), request) in batch.Zip(requests))
                {
                    texts[key] = request.Error is null ? request.Text : null;
                    if (request.Error is { } error)
                        errors[key] = error;
                }
            }
            catch (Exception error)
            {
                Logger.Error("Argh read failed: " + error + "/" + error.Message);
                throw;
            }
            finally
            {
                DisposeWWWs(requests);
            }
        }

        return texts;
    }

    /// <summary>Reads the first of several files that exists, and no other when that fails.</summary>
    /// <returns>What the reader makes of it; none when there is nothing to read.</returns>
    public static TResult? ReadAnyOfTheseFiles<TKey, TResult>(IEnumerable<KeyValuePair<TKey, Uri>> paths, Func<TKey, WebRequest, TResult> reader)
    {
        foreach (var (key, path) in paths)
        {
            if (!FileExists(path))
                continue;

            using var request = Request(path).Send();
            Wait(request);
            return request.Error is null ? reader(key, request) : default;
        }

        return default;
    }

    /// <summary>Returns when the request has been answered.</summary>
    public static void Wait(WebRequest request)
    {
        // A small file is there long before the shortest sleep would end, and a library is dozens of them.
        var start = Stopwatch.GetTimestamp();
        while (!request.IsDone && Stopwatch.GetElapsedTime(start).TotalMilliseconds < 0.5)
            Thread.Yield();
        while (!request.IsDone)
            Hack.Wait(1);
    }

    public static void DisposeWWWs(IEnumerable<WebRequest> requests)
    {
        foreach (var request in requests)
            request.Dispose();
    }

    /// <summary>A request that is counted, and still to be sent.</summary>
    internal static WebRequest Request(Uri url)
    {
        BumpWWWCount();
        return App.World.Web.Get(url.AbsoluteUri);
    }

    private static T Read<T>(Uri path, Func<WebRequest, T> result)
    {
        using var request = Request(path).Send();
        Wait(request);
        return request.Error is { } error ? throw new IOException("Failed to read '" + path + "': " + error) : result(request);
    }
}
