using Pivra;

namespace Programming;

/// <summary>Copies strips of blocks.</summary>
public static class StripDuplicator
{
    private static readonly ClassWide<bool> IsUnderWay = new();

    /// <summary>Whether a copy was made that has no place yet.</summary>
    public static bool HasEvent
    {
        get => IsUnderWay.Value;
        set => IsUnderWay.Value = value;
    }
}
