using System.Security.Cryptography;
using System.Text;

namespace Pivra.Services.Sync;

/// <summary>
/// The states in which a project has gone to the cloud, from whichever device, by their names. Each name is made of the
/// child's work and of the name before. So of two copies the one that knows the other's last name goes on from it, whatever
/// clocks say and in whichever order uploads arrive; and where neither does, both hold work of their own.
/// </summary>
internal static class ProjectHistory
{
    private const int Longest = 200;

    /// <param name="work">Whatever stands for the present work.</param>
    /// <returns>The record's names if the last one is that of the present work, else one more.</returns>
    public static string[] Continue(PivraProjectMetaData record, string work) =>
        record is { history: [_, ..] names, work: var known } && known == work
            ? names
            : [.. (record.history ?? []).TakeLast(Longest), NameOf(work, before: record.history?.LastOrDefault())];

    /// <summary>All names that the work may have got: the first ever, or one after any of those states.</summary>
    public static IEnumerable<string> NamesOf(string work, string[] after) => after.Prepend(null).Select(before => NameOf(work, before));

    private static string NameOf(string work, string? before) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(before + '\0' + work)), 0, 8);
}
