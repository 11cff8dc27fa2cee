/*
 * Fetches JSON from a url and writes it into an existing record. LoadFileFrom reports through this
 * class's own verbose switch, while FileUtility calls Load with its own callbacks. Both are
 * coroutines, so nothing is requested until they are stepped.
 */
using System.Collections;
using Newtonsoft.Json;
using Pivra;

namespace Tovmark.Localization;

public static class EngineWebRequestUtility
{
    private static readonly ClassWide<bool> IsVerbose = new(() => true);

    public static bool verbose
    {
        get => IsVerbose.Value;
        set => IsVerbose.Value = value;
    }

    /// <summary>A request that fails leaves the record as it was.</summary>
    public static IEnumerator LoadFileFrom(object record, string url) => Load(
        record,
        url,
        onRead: text =>
        {
            if (!verbose)
                return;
            App.World.Log.Log(url);
            App.World.Log.Log(text);
        },
        onFailed: error => Warn($"Failed to download <{url}> from remote url\n{error}"));

    public static void Warn(string text)
    {
        if (verbose)
            App.World.Log.Warning(text);
    }

    /// <summary>An answer that isn't the record's JSON counts as a failure like any other.</summary>
    internal static IEnumerator Load(object record, string url, Action<string>? onRead, Action<string> onFailed)
    {
        // The request is disposed when the coroutine ends, so the callbacks have to use its text
        // before that.
        using var request = App.World.Web.Get(url).Send();
        yield return request;

        // The text is parsed only when the request itself had no error. Exactly one of the two
        // callbacks is chosen.
        if ((request.Error ?? ReadInto(record, request.Text)) is { } error)
            onFailed(error);
        else
            onRead?.Invoke(request.Text);
        yield return null;
    }

    /// <summary>
    /// Gives null on success, otherwise the parser's message. Exceptions other than JsonException
    /// pass through to the caller.
    /// </summary>
    private static string? ReadInto(object record, string json)
    {
        try
        {
            EngineJson.FromJsonOverwrite(json, record);
            return null;
        }
        catch (JsonException error)
        {
            return error.Message;
        }
    }
}
