namespace Halix;

/// <summary>
/// A tutorial's picture of the child's work: what it has put into the palette, what the child has dragged out of that, and
/// the strips made of it. The blocks of the starting program aren't in it. <see cref="BlockMatch"/> tells what a text means.
/// </summary>
/// <param name="isOnCanvas">Whether a block of that id really is there.</param>
public sealed class TrackedWork(Func<string, bool> isOnCanvas)
{
    private readonly List<string> _paletteBlocks = [];
    private readonly List<string> _addedBlocks = [];
    private readonly List<TutorialCodeStrip> _strips = [];

    public IReadOnlyList<string> CanvasBlocks => _addedBlocks;

    public IReadOnlyList<TutorialCodeStrip> Strips => _strips;

    public void ClearPaletteBlocks() => _paletteBlocks.Clear();

    public void AddToPaletteBlocks(string? name) => AddOnce(_paletteBlocks, name);

    public void RemoveFromPaletteBlocks(string name) => _paletteBlocks.Remove(name);

    public bool PaletteBlocksContains(string name) => _paletteBlocks.Contains(name);

    public void AddToCanvasBlocks(string? id) => AddOnce(_addedBlocks, id);

    public void RemoveFromCanvasBlocks(string id) => _addedBlocks.Remove(id);

    /// <summary>Only the first that it means.</summary>
    public void RemoveFromCanvasBlocksByType(string text)
    {
        if (FindOnCanvasBlocksByType(text) is { } id)
            _addedBlocks.Remove(id);
    }

    public string? FindOnCanvasBlocksByType(string type) => BlockMatch.Among(_addedBlocks, type).FirstIn(_addedBlocks);

    /// <summary>Another strip may have the same id: a block that isn't snapped yet stands alone under the id of its strip.</summary>
    public void AddNewCodeStrip(int stripId, string blockId) => _strips.Add(new TutorialCodeStrip(stripId, blockId));

    /// <summary>The smallest that is free.</summary>
    public int GetStripId() => Enumerable.Range(0, _strips.Count + 1).First(id => !StripIdExists(id));

    public bool StripIdExists(int stripId) => GetStrip(stripId) is not null;

    public TutorialCodeStrip? GetStrip(int stripId) => _strips.Find(strip => strip.StripId == stripId);

    public int GetStripIdFromBlockId(string id) => StripOf(id)?.StripId ?? TutorialBlock.NoStrip;

    public bool ExistsOnCanvas(string id) => StripOf(id) is not null;

    /// <summary>Whether any strip has a block of the second type right behind one of the first.</summary>
    public bool IsTypesConnected(string firstType, string secondType)
    {
        var (first, second) = (Meaning(firstType), Meaning(secondType));
        foreach (var strip in _strips)
        {
            if (strip.ContainsSequence(first, second))
                return true;
        }

        return false;
    }

    /// <summary>Whether some strip has a block of exactly this type.</summary>
    public bool HasType(string type)
    {
        foreach (var strip in _strips)
        {
            if (strip.Find(BlockMatch.Exactly(type)) is not null)
                return true;
        }

        return false;
    }

    public string? GetBlockIdFromTypeAndStripId(string type, int stripId)
    {
        List<string> ids = [.. _strips.Where(strip => strip.StripId == stripId).SelectMany(strip => strip.ConnectedBlocks)];
        return BlockMatch.Among(ids, type).FirstIn(ids);
    }

    /// <summary>An id leaves the strips. A type leaves each strip whose first block of that type is gone from the canvas.</summary>
    public void DeleteFromStrips(string text)
    {
        var match = Meaning(text);
        foreach (var strip in _strips)
        {
            if (strip.Find(match) is { } id && (id == text || !isOnCanvas(id)))
                strip.RemoveAll(match);
        }

        DropEmptyStrips();
    }

    public void DeleteFromStripsById(string id)
    {
        _strips.ForEach(strip => strip.Remove(id));
        DropEmptyStrips();
    }

    /// <summary>It has left the canvas.</summary>
    public void Forget(string id)
    {
        RemoveFromCanvasBlocks(id);
        DeleteFromStripsById(id);
    }

    /// <summary>Moves a block right behind another; with no other, into a strip of its own.</summary>
    public void ConnectBlocks(string? blockConnectedTo, string connectingBlock)
    {
        if (blockConnectedTo is null)
        {
            _strips.ForEach(strip => strip.Remove(connectingBlock));
            AddNewCodeStrip(_strips.Count + 1, connectingBlock);
            return;
        }

        DeleteFromStripsById(connectingBlock);
        if (StripOf(blockConnectedTo) is { } home)
            home.Insert(connectingBlock, home.IndexOf(blockConnectedTo) + 1);
        else
            _strips.Add(new TutorialCodeStrip(GetStripId(), new[] { blockConnectedTo, connectingBlock }.Where(id => id.Length > 0)));
    }

    /// <summary>The same block goes by another id now.</summary>
    public void Rename(string oldId, string newId)
    {
        if (_addedBlocks.IndexOf(oldId) is >= 0 and var index)
            _addedBlocks[index] = newId;
        if (StripOf(oldId) is not { } strip)
            return;

        strip.Insert(newId, strip.IndexOf(oldId));
        strip.Remove(oldId);
    }

    private static void AddOnce(List<string> names, string? name)
    {
        if (!string.IsNullOrEmpty(name) && !names.Contains(name))
            names.Add(name);
    }

    private BlockMatch Meaning(string text) => BlockMatch.Of(text, HasType(text));

    private TutorialCodeStrip? StripOf(string id) => _strips.Find(strip => strip.Contains(id));

    private void DropEmptyStrips() => _strips.RemoveAll(strip => strip.Length == 0);
}
