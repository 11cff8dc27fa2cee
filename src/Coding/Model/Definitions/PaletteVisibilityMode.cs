namespace Programming;

public enum PaletteVisibilityMode
{
    Always = 0,

    /// <summary>Only beside the built-in blocks.</summary>
    OnlyAtomic = 1,

    /// <summary>Only while a composite block is edited.</summary>
    OnlyCompositeEdit = 2,
}
