using Tutorial;

namespace Halix;

/// <summary>
/// Which blocks a text means. An id means that block alone. A type means the blocks of exactly that type, with or without
/// the library's leading slash; only where there are none does it mean those whose type contains it.
/// </summary>
internal readonly struct BlockMatch
{
    private readonly string text;
    private readonly bool isLoose;

    private BlockMatch(string text, bool isLoose) => (this.text, this.isLoose) = (text, isLoose);

    public static BlockMatch Exactly(string? text) => new(text ?? "", isLoose: false);

    /// <param name="hasExactMatch">Whether any of the blocks in question is meant exactly.</param>
    public static BlockMatch Of(string? text, bool hasExactMatch) => new(text ?? "", isLoose: !hasExactMatch);

    public static BlockMatch Among(List<string> ids, string? text) => Of(text, Exactly(text).IndexIn(ids) >= 0);

    public bool Fits(string id)
    {
        if (text.Length == 0 || text.Contains('#'))
            return id == text;

        var type = TutorialUtility.TypeOf(id);
        return isLoose ? type.Contains(text, StringComparison.Ordinal) : type.TrimStart('/').SequenceEqual(text.AsSpan().TrimStart('/'));
    }

    public int IndexIn(List<string> ids)
    {
        for (var i = 0; i < ids.Count; i++)
        {
            if (Fits(ids[i]))
                return i;
        }

        return -1;
    }

    public string? FirstIn(List<string> ids) => IndexIn(ids) is >= 0 and var index ? ids[index] : null;
}
