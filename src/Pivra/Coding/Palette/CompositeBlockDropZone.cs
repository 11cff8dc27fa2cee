using Pivra;

namespace Programming;

/// <summary>The place on the screen where blocks are dropped to become one composite block.</summary>
public abstract class CompositeBlockDropZone
{
    private static readonly ClassWide<CompositeBlockDropZone?> Registered = new();

    public static CompositeBlockDropZone? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public abstract void ClosePreview(bool animate, bool forceClose);
}
