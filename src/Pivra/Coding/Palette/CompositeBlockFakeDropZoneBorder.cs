using Pivra;

namespace Programming;

/// <summary>The frame around the screen while a composite block's canvas is open.</summary>
public abstract class CompositeBlockFakeDropZoneBorder
{
    private static readonly ClassWide<CompositeBlockFakeDropZoneBorder?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static CompositeBlockFakeDropZoneBorder? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public abstract void SetVisibility(bool visible);
}
