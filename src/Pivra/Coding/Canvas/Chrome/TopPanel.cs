using Pivra;

namespace Programming;

/// <summary>The strip along the top of the screen.</summary>
public abstract class TopPanel
{
    private static readonly ClassWide<TopPanel?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static TopPanel? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public abstract void SetNormalizedYPosition(float yPosition);
}
