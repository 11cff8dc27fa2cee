using System.Runtime.ExceptionServices;
using Newtonsoft.Json;

namespace Modules.Common.Json;

/// <summary>
/// Keeps deeply nested texts from ending the process. The JSON library catches an error and throws it again at every level
/// on its way out, and each of these throws takes some 16 KB more of the stack.
/// </summary>
internal static class JsonDepth
{
    public const int Max = 512;

    private const int HarmlessOnAnyStack = 8;
    private const int StackPerLevel = 128 * 1024;

    /// <returns>How many objects and arrays stand inside each other.</returns>
    /// <exception cref="JsonException">The text is malformed, or they are more than <see cref="Max"/>.</exception>
    public static int Check(string json)
    {
        using var reader = new JsonTextReader(new StringReader(json)) { MaxDepth = null, DateParseHandling = DateParseHandling.None };
        var deepest = 0;
        while (reader.Read())
        {
            if (reader.TokenType is not (JsonToken.StartObject or JsonToken.StartArray or JsonToken.StartConstructor))
                continue;

            deepest = Math.Max(deepest, reader.Depth + 1);
            if (deepest > Max)
                throw new JsonReaderException($"The text is nested too deeply: more than {Max} levels in line {reader.LineNumber}.");
        }

        return deepest;
    }

    /// <summary>Reads a deep text on a stack that is made for it, while the caller waits.</summary>
    public static T ReadSafely<T>(string json, Func<string, T> read)
    {
        if (Check(json) <= HarmlessOnAnyStack)
            return read(json);

        var result = default(T);
        ExceptionDispatchInfo? failure = null;
        var thread = new Thread(Read, Max * StackPerLevel);
        thread.Start();
        thread.Join();
        failure?.Throw();
        return result!;

        void Read()
        {
            try
            {
                result = read(json);
            }
            catch (Exception error)
            {
                failure = ExceptionDispatchInfo.Capture(error);
            }
        }
    }
}
