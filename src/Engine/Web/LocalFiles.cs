/*
 * Opens the file that a "file:" address names as the body of a 200 answer, and refuses verbs other
 * than "GET".
 */
using Engine.Files;

namespace Engine.Web;

/// <summary>Answers for "file:" addresses.</summary>
internal static class LocalFiles
{
    public static Task<WebAnswer> Read(WebCall call)
    {
        if (call.Verb != "GET")
            throw new NotSupportedException("A web request can only read files. Write them with SafeFile.");
        return Task.FromResult(new WebAnswer(200, File.OpenRead(FileUrl.ToPath(call.Url))));
    }
}
