namespace Pivra;

/// <summary>Those who keep an input from answering for a while. It answers when there is none.</summary>
/// <param name="changed">Called whenever one has come or gone.</param>
public sealed class InputHolders<T>(Action changed) where T : class
{
    private readonly List<T> all = [];

    public IReadOnlyList<T> All => all;

    public bool Any => all.Count > 0;

    /// <summary>Once counts for good, until <see cref="Remove"/>.</summary>
    public void Add(T holder)
    {
        if (all.Contains(holder))
            return;

        all.Add(holder);
        changed();
    }

    public void Remove(T holder)
    {
        if (all.Remove(holder))
            changed();
    }
}
