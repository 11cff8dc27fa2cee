using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Pivra.Services.Sync;

/// <summary>
/// One of a project's files in one wording, without what a mere look changes. The first save words a template's program anew:
/// in another order, with 1.0 for 1, and with the members that were left out because they are at their defaults.
/// </summary>
internal static class ProjectWork
{
    public static string Of(JToken json) => json switch
    {
        JObject parts => '{' + string.Join(',', parts.Properties().Where(IsWork).OrderBy(part => part.Name, StringComparer.Ordinal).Select(part => part.Name + ':' + Of(part.Value))) + '}',
        JArray items => '[' + string.Join(',', items.Select(Of)) + ']',
        JValue { Value: double or long } number => number.ToString(CultureInfo.InvariantCulture),
        _ => json.ToString(Formatting.None),
    };

    private static bool IsWork(JProperty part) =>
        part is not ({ Name: "modificationDate" or "viewState" } or { Value: JValue { Value: null or false or 0L or 0.0 or "" } });
}
