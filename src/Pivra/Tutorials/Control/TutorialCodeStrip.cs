/*
 * Keeps one strip as an ordered list of ids and answers questions about it by id or by text. Text
 * goes through BlockMatch, either judged by this strip's own blocks or handed in ready-made by
 * TrackedWork, which judges by all its strips.
 */
namespace Halix;

/// <summary>The ids of blocks that the child has snapped together during a tutorial, from left to right.</summary>
public sealed class TutorialCodeStrip(int stripId, params IEnumerable<string> blockIds)
{
    private readonly List<string> _connectedBlocks = [.. blockIds];

    public int StripId => stripId;

    /// <summary>
    /// A live view: later changes to the strip show in it, so copy it before changing the strip in
    /// a loop.
    /// </summary>
    public IReadOnlyList<string> ConnectedBlocks => _connectedBlocks;

    public int Length => _connectedBlocks.Count;

    public bool Contains(string id) => _connectedBlocks.Contains(id);

    public bool ContainsType(string text) => GetBlockIdByType(text) is not null;

    public bool ContainsSequence(string first, string second) => ContainsSequence(Meaning(first), Meaning(second));

    public int IndexOf(string id) => _connectedBlocks.IndexOf(id);

    public string? GetBlockIdByType(string type) => Find(Meaning(type));

    public void Add(string id)
    {
        if (!Contains(id))
            _connectedBlocks.Add(id);
    }

    /// <summary>Does nothing for a place beyond its end.</summary>
    public void Insert(string id, int index)
    {
        // An index equal to Length appends. Unlike Add, this doesn't look for duplicates.
        if (index <= Length)
            _connectedBlocks.Insert(index, id);
    }

    public void Remove(string id) => _connectedBlocks.Remove(id);

    /// <summary>
    /// The meaning is settled once, before anything goes: if a block fits exactly, those that
    /// merely contain the text stay.
    /// </summary>
    public void RemoveByType(string text) => RemoveAll(Meaning(text));

    internal string? Find(BlockMatch match) => match.FirstIn(_connectedBlocks);

    internal void RemoveAll(BlockMatch match) => _connectedBlocks.RemoveAll(match.Fits);

    internal bool ContainsSequence(BlockMatch first, BlockMatch second)
    {
        // Compares direct neighbours only: in A, B, C the pair A, B is found but A, C is not.
        // Fewer than two blocks give false.
        for (var i = 1; i < Length; i++)
        {
            if (first.Fits(_connectedBlocks[i - 1]) && second.Fits(_connectedBlocks[i]))
                return true;
        }

        return false;
    }

    private BlockMatch Meaning(string text) => BlockMatch.Among(_connectedBlocks, text);
}
